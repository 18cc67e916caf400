/*
 * Tries the platform modules from a row of buttons: alert, photo picker, advertisement, share,
 * sign-in and screen capture. Results end in two states shown below the buttons: status for text,
 * and picture for an image address, which photo picking and capturing share.
 */
import { useRef, useState } from "react";
import { Image, Pressable, View } from "react-native";

import { classes } from "@/core/styles";
import { advertisements, Banner } from "@/platform/advertisements";
import { alert } from "@/platform/alert";
import { captures } from "@/platform/captures";
import { photos } from "@/platform/photos";
import { share } from "@/platform/share";
import { signin } from "@/platform/signin";

import { Base } from "../Base";

/**
 * Goes into a share twice, once for the content and once for its button.
 */
const link = {
  androidExecutionParams: [{ key: "url", value: "/club/detail?club_idx=5" }],
  iosExecutionParams: [],
  mobileWebUrl: "https://tovrin.kr",
  webUrl: "https://tovrin.kr",
};

function Try({ name, onPress }: { name: string; onPress: () => unknown }) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={classes("px-30 h-88 justify-center rounded-24 bg-white shadow")}
    >
      <Base isBold>{name}</Base>
    </Pressable>
  );
}

function askForPosition(onSettings: () => void) {
  alert({
    title: "위치사용이 꺼져있습니다",
    message: "위치사용을 허용해주세요.",
    buttons: [
      { text: "설정", style: "destructive", onPress: onSettings },
      { text: "취소", style: "cancel" },
    ],
  });
}

function shareClub() {
  const content = {
    title: "스트라이크 클럽",
    description: "매주 수요일 저녁 정기전이 있습니다.",
    imageUrl: "",
    imageWidth: 800,
    imageHeight: 400,
    link,
  };
  return share.kakao({ content, buttons: [{ title: "앱으로 보기", link }] });
}

/** What a phone or an outside company draws over the app. */
export default function Section() {
  const [picture, setPicture] = useState<string>();
  const [status, setStatus] = useState("");
  // Marks the row of buttons as what captures.take gets; the status, banner and picture lie
  // outside it.
  const view = useRef<View>(null);

  async function pickPhoto() {
    const [photo] = await photos.pick({ width: 1280, height: 1024, cropping: true });
    // An empty result leaves photo undefined, which also removes the picture shown before.
    setPicture(photo?.path);
    setStatus(JSON.stringify(photo));
  }

  function watchAdvertisement() {
    const ad = advertisements.rewardedInterstitial("unit", {});
    // Handlers are registered before load, so none of the events it causes can be missed; the ad
    // is shown only once loaded has arrived.
    ad.on("loaded", () => ad.show());
    ad.on("earned", () => setStatus("적립"));
    // Adds to the current text instead of replacing it: after earned, 적립 becomes 적립 닫힘. The
    // updater form is needed because `status` in this closure is still that of the render in which
    // the button was pressed.
    ad.on("closed", () => setStatus((before) => `${before} 닫힘`));
    ad.load();
  }

  return (
    <View style={classes("gap-30")}>
      <View ref={view} style={classes("flex-row flex-wrap gap-16 p-20 rounded-24 bg-slate50")}>
        <Try name="알림" onPress={() => askForPosition(() => setStatus("설정"))} />
        <Try name="사진 자르기" onPress={pickPhoto} />
        <Try name="광고" onPress={watchAdvertisement} />
        <Try name="카카오톡" onPress={shareClub} />
        <Try name="로그인" onPress={async () => setStatus(JSON.stringify(await signin.kakao()))} />
        <Try
          name="화면 저장"
          onPress={async () => setPicture(await captures.take(view, { format: "png" }))}
        />
      </View>
      <Base>{status}</Base>
      <Banner unitId="unit" size="358x72" />
      {picture && (
        <Image source={{ uri: picture }} resizeMode="contain" style={classes("h-600")} alt="결과" />
      )}
    </View>
  );
}
