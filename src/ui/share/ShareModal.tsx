/*
 * Offers one page of the app to four share services, each with an address or message built from
 * the same props. Owners drive it through a ref, whose handle passes visibility on to the inner
 * Modal and adds a direct KakaoTalk send and the page's path. Each service function hides the
 * sheet first, then hands what the builders in `messages` return to the platform's `share` or
 * `links`. KakaoTalk goes through a mutation, which waits for the picture's size and sorts the
 * errors.
 */
import { useImperativeHandle, useRef, type Ref } from "react";
import { TouchableOpacity, useWindowDimensions, View } from "react-native";

import { now } from "@/core/clock";
import { config } from "@/core/config";
import { useMutation } from "@/core/mutation";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { getSize } from "@/core/utils/images";
import { links } from "@/platform/links";
import { ServiceOff } from "@/platform/ServiceOff";
import { share } from "@/platform/share";

import { Base } from "../Base";
import { Modal } from "../modals/Modal";
import type { ModalHandle, SwitchingModalHandle } from "../modals/types";
import { ShareLogo, type ShareService } from "./logos";
import {
  bandAddresses,
  kakaoMessage,
  lineAddress,
  naverCafeAddress,
  sharePath,
  type SharedPage,
} from "./messages";

export interface ShareHandle extends ModalHandle {
  /** Sends the KakaoTalk message, also when the sheet was never opened. */
  shareByKakao(): void;
  /**
   * The page's path without a host, such as `/club/detail?club_idx=12`.
   */
  shareURI(): string;
}

const settings = {
  appHost: config.app.host.replace(/\/$/, ""),
  webSite: `https://${config.links.webHost}`,
  naverCafeToken: config.services.naver.cafeShareToken,
};

/** The share sheet: one page of the app, four services to send it with. */
export function ShareModal({ ref, ...page }: SharedPage & { ref?: Ref<ShareHandle> }) {
  const { width } = useWindowDimensions();
  const sheet = useRef<SwitchingModalHandle>(null);
  const hide = () => sheet.current?.setVisible(false);

  const kakao = useMutation({
    async mutationFn() {
      const size = page.imageURL ? await getSize({ file_path: page.imageURL }) : undefined;
      // `getSize` may return an Error instead of throwing it. Then, as without a picture,
      // undefined is passed and `kakaoMessage` uses its default of 800 by 400, so an unreadable
      // picture size doesn't stop the message.
      await share.kakao(kakaoMessage(page, settings, size instanceof Error ? undefined : size));
    },
    // Closing KakaoTalk is no failure; only a service that is not configured shows a toast.
    errorMessage: (error) => (error instanceof ServiceOff ? error.message : undefined),
  });

  function shareByKakao() {
    hide();
    kakao.mutate();
  }

  async function shareByBand() {
    hide();
    const { app, web } = bandAddresses(page, settings);
    // The web page carries the same text and is opened only when opening the app's address yields
    // a falsy result.
    if (!(await links.open(app))) await links.open(web);
  }

  function shareByLine() {
    hide();
    void links.open(lineAddress(page, settings));
  }

  function shareByNaverCafe() {
    hide();
    // Without a token no address is built; the toast appears after the sheet has been told to
    // hide.
    if (settings.naverCafeToken === "") return flash(new ServiceOff("네이버카페 공유").message);
    void links.open(naverCafeAddress(page, settings, now()));
  }

  // There is no dependency list, so the handle is renewed whenever this component renders and its
  // functions work with the current `page`.
  useImperativeHandle(ref, () => ({
    setVisible: (visible) => sheet.current?.setVisible(visible),
    setOnModalShow: (callback) => sheet.current?.setOnModalShow(callback),
    shareByKakao,
    shareURI: () => sharePath(page),
  }));

  return (
    <Modal ref={sheet} label="공유하기" bodyStyles={{ width: width * 0.83 }}>
      <View style={classes("pt-56 px-30 pb-64 gap-30")}>
        <View style={classes("flex-row justify-center gap-18")}>
          <ShareButton service="kakao" name="카카오톡" onPress={shareByKakao} />
          <ShareButton service="band" name="밴드" onPress={shareByBand} />
        </View>
        <View style={classes("flex-row justify-center gap-18")}>
          <ShareButton service="line" name="라인" onPress={shareByLine} />
          <ShareButton service="cafe" name="네이버카페" onPress={shareByNaverCafe} />
        </View>
      </View>
    </Modal>
  );
}

/** The share sheet for a place that has an app link of its own: `redirect` is like "mission/7". */
export function ShareModalLink(
  props: Omit<SharedPage, "redirectParams" | "isAppLink"> & { ref?: Ref<ShareHandle> },
) {
  // The flag stands after the spread so that it wins. With it `sharePath` leaves out the query,
  // and "mission/7" reaches KakaoTalk as the key `mission` with the value `7`.
  return <ShareModal {...props} isAppLink />;
}

interface ShareButtonProps {
  service: ShareService;
  name: string;
  onPress: () => void;
}

function ShareButton({ service, name, onPress }: ShareButtonProps) {
  return (
    <TouchableOpacity role="button" style={classes("w-140 align-center gap-15")} onPress={onPress}>
      <ShareLogo service={service} />
      <Base size={24} color={palette.gray200}>
        {name}
      </Base>
    </TouchableOpacity>
  );
}
