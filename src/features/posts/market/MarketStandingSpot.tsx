/*
 * Puts two facts about an author side by side: on the left the months of use and the club standing
 * from `benefit`, on the right the region from the post. Without a region a drawing fills the
 * right side.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import type { BoardPost } from "../types";
import { BallAndPins } from "./BallAndPins";
import { clubText, monthsText } from "./standing";
import type { Benefit } from "./types";

interface MarketStandingSpotProps {
  benefit: Benefit;
  /**
   * `sido` alone decides whether a region is shown. It is followed by `gugun`, or by `dong` where
   * `gugun` is empty.
   */
  post: Pick<BoardPost, "nick_name" | "sido" | "gugun" | "dong">;
}

/** Tells a buyer how established the author of an offer is. */
export function MarketStandingSpot({ benefit, post }: MarketStandingSpotProps) {
  // The text comes in two parts because only the first is stressed.
  const [club, clubRest] = clubText(benefit);

  return (
    <View style={classes("flex-row align-center gap-20 mt-36")}>
      <View style={classes("flex gap-6")}>
        <Base size={30} isBold color={palette.green} style={classes("mb-4")}>
          장터 스탠딩 스팟
        </Base>
        <Base size={24} color={palette.stone700}>
          <Stressed>{post.nick_name}</Stressed>님은 <Stressed>{monthsText(benefit)}</Stressed>{" "}
          토브린 이용 중이며,
        </Base>
        <Base size={24} color={palette.stone700}>
          <Stressed>{club}</Stressed>
          {clubRest}
        </Base>
      </View>
      <View style={classes("align-flex-end gap-6 mr-20")}>
        {post.sido ? (
          <>
            <Base size={28} isBold color={palette.blue}>
              주 활동지역
            </Base>
            <Base size={24} isBold style={classes("text-right xw-200")}>
              {post.sido} {post.gugun || post.dong}
            </Base>
          </>
        ) : (
          <BallAndPins width={70} height={30} />
        )}
      </View>
    </View>
  );
}

/**
 * Nested inside a line of text, with the size repeated to match it. A null name renders as
 * nothing.
 */
function Stressed({ children }: { children?: string | null }) {
  return (
    <Base size={24} isBold color={palette.green}>
      {children}
    </Base>
  );
}
