/*
 * Offers a button that opens a dialog about targeted push advertisements, and leads from there to
 * the post that presents them. The dialog's visibility is local state. The post's ids are not
 * known beforehand: confirming fetches them, and the answer supplies the parameters for the
 * navigation.
 */
import { useState } from "react";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { TooltipIcon } from "@/ui/icons/TooltipIcon";
import { TitledConfirmModal } from "@/ui/modals/TitledConfirmModal";
import { ScaleButton } from "@/ui/ScaleButton";

import { useFetchNoticePost } from "./queries";

/** In the header of the competition board: explains the push advertisements. */
export default function PushServiceButton() {
  const [isOpen, setIsOpen] = useState(false);
  const noticePost = useFetchNoticePost();

  // The dialog closes before the request starts, so it does not lie over the page that opens, and
  // it stays closed if the request fails. The answer's `boardId` and `postId` are renamed to the
  // route's `board_idx` and `post_idx`.
  function onNoticePost() {
    setIsOpen(false);
    noticePost.mutate(undefined, {
      onSuccess: ({ boardId, postId }) =>
        navigate("PostsNavigation", { board_idx: boardId, post_idx: postId }),
    });
  }

  return (
    <>
      <ScaleButton
        hitSlop={12}
        style={classes("flex-row align-center gap-6")}
        onPress={() => setIsOpen(true)}
      >
        <TooltipIcon name="default" width={vw(24)} height={vw(24)} color={palette.red} />
        <Base size={24} color={palette.red}>
          타겟팅 푸시 서비스
        </Base>
      </ScaleButton>
      <TitledConfirmModal
        isVisible={isOpen}
        title="🤔 타겟팅 푸시 서비스란?"
        content={() => (
          <Base size={28} color={palette.stone700} style={classes("mt-14 lh-42")}>
            {
              "볼링장을 다녀갔거나,\n관심지역으로 설정한 볼러들에게 제공되는\n맞춤형 광고 서비스입니다."
            }
          </Base>
        )}
        cancel={{ text: "닫기", style: "w-170", onPress: () => setIsOpen(false) }}
        confirm={{ text: "푸시 서비스 더보기", style: "flex", onPress: onNoticePost }}
      />
    </>
  );
}
