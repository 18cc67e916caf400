/*
 * Draws one row of the inquiry list, with a badge that tells whether an answer has come. Pressing
 * the row opens the detail screen for its id, passed as a string because the route parameter is
 * parsed again there.
 */
import dayjs from "dayjs";
import { Pressable, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import type { Inquiry } from "./types";

export function QaCard({ inquiry }: { inquiry: Inquiry }) {
  // The flag is a string, so "F" would count as true without the comparison. Whatever is not "T"
  // shows as waiting.
  const isAnswered = inquiry.isAnswer === "T";
  return (
    <Pressable
      role="button"
      style={classes("flex-row align-center gap-30 p-30")}
      onPress={() => navigate(["QaNavigation", "Show"], { qa_idx: String(inquiry.id) })}
    >
      <View style={classes("flex gap-10")}>
        <Base isBold color={palette.green}>
          {inquiry.category}
        </Base>
        <Base size={28} numberOfLines={2} style={classes("lh-40")}>
          {inquiry.title}
        </Base>
        <Base color={palette.gray200}>{dayjs(inquiry.regdate).format("YYYY. MM. DD")}</Base>
      </View>
      <View
        style={classes(
          `w-130 h-56 rounded-28 flex-center ${isAnswered ? "bg-navy300" : "bg-gray100"}`,
        )}
      >
        <Base size={22} isBold color={isAnswered ? palette.white : palette.stone700}>
          {isAnswered ? "답변완료" : "대기중"}
        </Base>
      </View>
    </Pressable>
  );
}
