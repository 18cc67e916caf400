/*
 * Maps a login letter to a mark and a background, and draws the mark centred on a rounded tile.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { Drawing } from "./Drawing";
import { AppleSvg, GoogleSvg, KakaoSvg, NaverSvg } from "./socialMarks";

const letterF = [{ line: "M18 35V14A6 6 0 0 1 24 8H27M12 19H26" }];

/**
 * Takes `size` as the other marks do, so that the badge can treat them all alike.
 */
function FacebookSvg({ size }: { size: number }) {
  // The F spans 27 of its 40 grid units, hence the enlargement: 22 becomes 30.8, and the letter
  // about 20.8 high before its stroke.
  const side = vw(size * 1.4);
  return (
    <Drawing
      shapes={letterF}
      grid={[40, 40]}
      stroke={5}
      width={side}
      height={side}
      color={palette.white}
    />
  );
}

const badges = {
  G: { Mark: GoogleSvg, look: "h-40 bg-google" },
  F: { Mark: FacebookSvg, look: "h-40 bg-facebook" },
  N: { Mark: NaverSvg, look: "h-40 bg-naver" },
  K: { Mark: KakaoSvg, look: "h-40 bg-kakao" },
  A: { Mark: AppleSvg, look: "h-47 bg-apple" },
};

/** The mark of a social login by its letter; nothing for other values. */
export function SocialBadge({ type }: { type?: string }) {
  // Compares own keys only, so "toString" finds nothing. Case counts: "g" has no badge.
  const badge = Object.entries(badges).find(([letter]) => letter === type)?.[1];
  if (!badge) return null;
  return (
    <View style={classes(`w-40 rounded-10 flex-center ${badge.look}`)}>
      <badge.Mark size={22} />
    </View>
  );
}
