/*
 * Draws the push advertisement controls of a competition post: the offer with its dialogs, and the
 * two marks shown once the request has moved on. Both exported components read the request through
 * one hook, so they share one cache entry per post and draw nothing until a fetch has ended since
 * they were mounted. In the offer a single state value names the open dialog, and the floating
 * button and the offer's confirm button run the same checks before the form is opened.
 */
import { useIsFocused } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { Fading } from "@/ui/lists/Fading";
import type { Visibility } from "@/ui/lists/scrollActions";
import { TitledBottomModal } from "@/ui/modals/TitledBottomModal";

import { Megaphone, Target } from "../pushAd/drawings";
import { RequestComplete, RequestRejectAuth, RequestRejectManager } from "../pushAd/notices";
import type { PushApplyParams } from "../types";
import { pushAdRequestQuery } from "./queries";
import { StatusPill } from "./StatusPill";

/** Nothing until the server has been asked: what an earlier visit left may be out of date. */
function usePushAdRequest(postId: Id) {
  const { data, isFetchedAfterMount } = useQuery(pushAdRequestQuery(postId));
  // A failed fetch counts as well, and then data is whatever the cache still holds.
  return isFetchedAfterMount ? data : undefined;
}

interface PushAdOfferProps extends PushApplyParams {
  /** The post has just been created. */
  isNew: boolean;
  /** Whether the floating button is to be seen. */
  shown: Visibility;
}

/** Offers the author of a competition post a push advertisement, and follows the request. */
export function PushAdOffer({ isNew, shown, center, title, postId }: PushAdOfferProps) {
  const request = usePushAdRequest(postId);
  const isFocused = useIsFocused();
  // isNew is read at mounting only, so a later change of the prop opens nothing. The hooks stand
  // above the early return because React needs the same ones on each render.
  const [dialog, setDialog] = useState<"offer" | "auth" | "manager" | null>(isNew ? "offer" : null);
  // Stops both on undefined, not asked yet, and on null, the server's answer without a request.
  if (!request) return null;

  const close = () => setDialog(null);
  const apply = () => {
    // The flags come from the server's request.center, while the center from the props goes on to
    // the form. A center that fails both checks sees the "auth" dialog only. Setting the dialog
    // also replaces the offer, so the two are not open together.
    if (!request.center.isAuth) return setDialog("auth");
    if (!request.center.isManager) return setDialog("manager");
    // If this component stays mounted beneath the form, the offer would otherwise still be open on
    // the way back.
    close();
    navigate(["LeagueNavigation", "PushApplyForm"], { center, title, postId });
  };

  // Closing the offer brings the floating button back as long as the request has no id.
  // RequestComplete follows the focus instead of the dialog state, so it is hidden while another
  // screen is in front.
  return (
    <>
      {!request.id && dialog !== "offer" && (
        <Fading shown={shown}>
          <StatusPill text="푸시광고 신청하기" look="w-310 h-100 bg-red" onPress={apply} />
        </Fading>
      )}
      <TitledBottomModal
        isVisible={dialog === "offer"}
        title="대회소식을 더 적극적으로 홍보해보세요!"
        content={() => <Offer centerName={center.center_name} />}
        confirm={{ text: "푸시 서비스 신청하기", style: "w-520", onPress: apply }}
        close={close}
      />
      {request.progress === "request" && <RequestComplete visible={isFocused} />}
      <RequestRejectAuth visible={dialog === "auth"} center={request.center} close={close} />
      <RequestRejectManager visible={dialog === "manager"} center={request.center} close={close} />
    </>
  );
}

function Offer({ centerName }: { centerName: string }) {
  return (
    <Base size={28} style={classes("lh-44")}>
      <Base size={28} color={palette.blue}>
        {centerName}
      </Base>
      {"의 대회를\n토브린에서 제공하는 "}
      <Base size={28} color={palette.red}>
        타겟팅된 푸시광고
      </Base>
      {"를 이용해\n참가자를 모집해보세요!\n"}
      <Base size={28} color={palette.red}>
        tip. 근처 볼러를 쉽게 끌어모으고 싶다면 👇
      </Base>
    </Base>
  );
}

/** Marks a post whose advertisement has been approved. */
export function PushAdMarks({ postId }: { postId: Id }) {
  const progress = usePushAdRequest(postId)?.progress;
  // A missing request and one still at "request" both end here without marks.
  if (progress !== "wait" && progress !== "complete") return null;
  return (
    <View accessible role="img" aria-label="푸시 광고" style={classes("flex-row gap-8 ml-12")}>
      <Megaphone />
      <Target />
    </View>
  );
}
