/*
 * Draws one member of the block list with a button that blocks or releases. The button changes
 * nothing by itself: it opens one of two questions, and only accepting that question reaches
 * `resolve`, which starts the mutation.
 */
import { useRef } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import { ChatQuestion } from "../member/ChatQuestion";
import { NameLine } from "../member/NameLine";
import { bothNames } from "../member/popupMember";
import type { ChatMember } from "../types";
import { useSetBlocked } from "./queries";

/**
 * The prop is renamed to `member` because `block` below is the handle of a question.
 */
export function BlockCard({ block: member }: { block: ChatMember }) {
  const { mutate } = useSetBlocked(member.member_idx);
  const release = useRef<SwitchingModalHandle>(null);
  const block = useRef<SwitchingModalHandle>(null);
  // Any value but "T", a missing one included, counts as not blocked, and the button then offers
  // to block.
  const isBlocked = member.is_blocked === "T";
  const name = bothNames(member);

  // `next` is the state wanted: true closes the `block` question and blocks, false closes
  // `release` and unblocks. The question closes before the request starts, so it does not stay
  // open while the server answers.
  function resolve(next: boolean) {
    (next ? block : release).current?.setVisible(false);
    mutate(next);
  }

  return (
    <View style={classes("h-80 mt-30 flex-row align-center gap-20")}>
      <Picture source={picture(member)} style={classes("w-80 h-80 rounded-40")} />
      <NameLine member={member} style={classes("flex")} />
      <ScaleButton
        onPress={() => (isBlocked ? release : block).current?.setVisible(true)}
        hitSlop={8}
        style={classes(
          `w-150 h-70 rounded-30 flex-center ${isBlocked ? "bg-light-pink" : "bg-white border-2 border-red"}`,
        )}
      >
        <Base size={22} color={palette.red}>
          {isBlocked ? "차단해제" : "차단하기"}
        </Base>
      </ScaleButton>

      <ChatQuestion
        ref={block}
        title={["1:1채팅을", "차단하시겠습니까?"]}
        name={name}
        accept={() => resolve(true)}
      >
        <Base style={classes("mt-30 text-center lh-36")}>
          {"차단하면 상대방의 1:1채팅을\n받을 수 없으며,\n채팅 목록에서 삭제됩니다."}
        </Base>
      </ChatQuestion>
      <ChatQuestion
        ref={release}
        title={["1:1채팅 차단을", "해제하시겠습니까?"]}
        name={name}
        accept={() => resolve(false)}
      />
    </View>
  );
}
