/*
 * Shows a row with status and price for posts on the market board, and nothing for others.
 * `saleBadgeOf` turns the status into a label and a colour. Readers get a filled badge with white
 * text; the author gets an outlined one with a pale fill and an arrow, which calls
 * `openChangeModal`. The change itself happens elsewhere.
 */
import { View } from "react-native";

import { BOARD_ID } from "@/core/boards";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import type { BoardPost } from "../types";
import { priceOf, saleBadgeOf } from "./sale";

/** Behind the author's badge, by sale status. */
const FILLS = ["#E8F6F3", "#FDECEF", "#ECECFC"];

interface MarketSellInfoProps {
  post: Pick<BoardPost, "board_idx" | "status" | "price">;
  isAuthor: boolean;
  openChangeModal: () => void;
}

/** The sale status and the price on top of an offer. For its author the status is a button. */
export function MarketSellInfo({ post, isAuthor, openChangeModal }: MarketSellInfoProps) {
  const { status } = post;
  // Status 0 is a real status, so the test is for null and undefined and not for a falsy value.
  if (post.board_idx !== BOARD_ID.MARKET || status === null || status === undefined) {
    return null;
  }

  const { bg, label } = saleBadgeOf(status);
  // Shared by both variants, so that the badge has the same size for author and reader.
  const badge = classes("w-170 h-60 rounded-10 flex-row flex-center gap-8");

  return (
    <View style={classes("flex-row align-center justify-space-between mx-30 mt-48")}>
      {isAuthor ? (
        <ScaleButton
          hitSlop={vw(14)}
          style={[
            badge,
            classes("border-3"),
            { borderColor: bg, backgroundColor: FILLS[Number(status)] ?? FILLS[0] },
          ]}
          onPress={openChangeModal}
        >
          <Base size={28} color={bg}>
            {label}
          </Base>
          <SmallIcon type="arrow-down" size={vw(20)} fill={bg} />
        </ScaleButton>
      ) : (
        <View style={[badge, { backgroundColor: bg }]}>
          <Base size={28} color={palette.white}>
            {label}
          </Base>
        </View>
      )}
      <Base size={36} isBold>
        {KrCurrency(priceOf(post))}원
      </Base>
    </View>
  );
}
