/*
 * Draws the voting certificate as a gradient card with the date, the member and three figures:
 * rank, own votes and pins. Votes for items and for clubs share it, so callers bring the record's
 * values as props while the member's names and picture come from the session. Figure lays out the
 * three columns, and the medal is laid over the card's corner at the end.
 */
import dayjs from "dayjs";
import { LinearGradient } from "expo-linear-gradient";
import type { ReactNode } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { picture } from "@/core/utils/images";
import { Base, type BaseProps } from "@/ui/Base";
import { drawing } from "@/ui/icons/drawings";
import { holes, ring } from "@/ui/icons/shapes";
import { Picture } from "@/ui/media/Picture";

import { PinMark, VoteMark } from "../shared/drawings";

/**
 * Callers spread a whole record into these props, so the names have to match the record's fields
 * or be given separately after the spread.
 */
interface CertificateProps {
  title: string;
  name: string;
  rank: number;
  votes: number;
  /**
   * Must be a number already: an item's row may hold its own count as text, which the caller
   * converts first.
   */
  myVotes: number;
  /**
   * Comes ready-made with its unit, whereas `votes` is formatted in the card.
   */
  pinsText: string;
}

/**
 * The two ribbons come first so that the disc hides their upper ends: they begin at y 42, and the
 * disc around 30,28 with radius 27 reaches down to 55.
 */
const Medal = drawing(130, [60, 80], 2, [
  { area: "M16 42L8 76L20 70L27 79L33 46Z", color: palette.white },
  { area: "M44 42L52 76L40 70L33 79L27 46Z", color: palette.pink100 },
  { area: ring(30, 28, 27), color: palette.yellow },
  { line: ring(30, 28, 21), color: "#f5a800" },
  { area: ring(30, 28, 14) + holes(30, 28, 14), color: palette.blue },
]);

/**
 * The props are spread after the colour, so a caller that passes its own `color` overrides the
 * white.
 */
const White = (props: BaseProps) => <Base color={palette.white} {...props} />;

/** The card that shows a member's votes for an item or a club. */
export function Certificate({ title, name, rank, votes, myVotes, pinsText }: CertificateProps) {
  // The date is that of the rendering, not of the vote. Without a user there is no name or picture
  // to certify, so nothing is drawn.
  const user = useUser();
  if (!user) return null;

  // The outer padding leaves a margin for the medal, which is placed against this view and not
  // against the gradient. Inside, the picture is 160 high and pulled up by 80, so half of it
  // stands above the dark panel; the panel's top margin of 120 makes room for that half.
  return (
    <View style={classes("py-40 px-20")}>
      <LinearGradient
        colors={[palette.blue, palette.red]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={classes("w-600 p-36 pt-48 rounded-40")}
      >
        <White>{dayjs(now()).format("YYYY. MM. DD")}</White>
        <White size={60} isBold>
          투표인증서
        </White>
        <White size={28} numberOfLines={1}>
          {title}
        </White>
        <View
          style={[
            classes("align-center mt-120 px-24 pb-30 rounded-30"),
            { backgroundColor: "rgba(3, 8, 33, 0.45)" },
          ]}
        >
          <Picture source={picture(user)} style={classes("w-160 h-160 mt-n80 mb-20 rounded-80")} />
          <White size={32} isBold style={classes("text-center")}>
            {user.member_name}({user.nick_name})
          </White>
          <White size={28} style={classes("mt-6 text-center")}>
            {name}
          </White>
          <View style={classes("w-full h-2 my-28 bg-white opacity-0.25")} />
          <View style={classes("flex-row w-full")}>
            <Figure caption={KrCurrency(votes)}>
              <White>
                <White size={44} isBold>
                  {rank}
                </White>
                위
              </White>
            </Figure>
            <Figure caption={`${myVotes}회`}>
              <VoteMark size={vw(50)} />
            </Figure>
            <Figure caption={pinsText}>
              <PinMark size={vw(52)} />
            </Figure>
          </View>
        </View>
      </LinearGradient>
      <View style={classes("absolute top-6 right-8")}>
        <Medal />
      </View>
    </View>
  );
}

/**
 * The fixed height of 66 around the content keeps the three captions on one line, although the
 * rank's text and the two marks differ in size. `flex` gives each column an equal share of the
 * width.
 */
function Figure({ caption, children }: { caption: string; children: ReactNode }) {
  return (
    <View style={classes("flex align-center gap-6")}>
      <View style={classes("h-66 justify-center")}>{children}</View>
      <White size={26}>{caption}</White>
    </View>
  );
}
