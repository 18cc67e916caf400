/*
 * Stacks an icon on a round disc, a bold sentence that begins with the keyword, and a fixed hint
 * to check the spelling. The keyword is a text nested in the sentence, so it has its own colour
 * and still wraps with the words after it.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";
import { EmptyIcon } from "../icons/EmptyIcon";

interface NoSearchResultProps {
  /**
   * Drawn as it is passed, neither trimmed nor shortened.
   */
  keyword: string;
  /** What was searched: "게시판", "볼링장", "클럽", "주소". */
  noun: string;
  icon?: "print" | "location";
  /** Of the keyword. */
  color?: string;
}

/** Stands in for the rows of a search that found nothing. */
export function NoSearchResult({
  keyword,
  noun,
  icon = "print",
  color = palette.red,
}: NoSearchResultProps) {
  return (
    <View style={classes("align-center py-120 px-30")}>
      <View style={classes("w-180 h-180 rounded-90 flex-center bg-slate50")}>
        <EmptyIcon type={icon} fill={palette.gray200} />
      </View>
      <Base size={28} isBold color={palette.stone700} style={classes("mt-40 xw-660 text-center")}>
        <Base size={28} isBold color={color}>
          {keyword}
        </Base>
        에 대한 {noun} 결과가 없습니다.
      </Base>
      <Base color={palette.gray200} style={classes("mt-20 text-center lh-38")}>
        {"검색어의 철자가 정확한지 확인해 주세요.\n다른 검색어로 검색해 보세요."}
      </Base>
    </View>
  );
}
