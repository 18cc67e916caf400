/*
 * Provides the shortcuts to the club list and to the friends list, along with the line drawing
 * that the second uses as its icon. The drawing is put together once, when the module loads.
 */
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { Drawing } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";
import { ScaleButton } from "@/ui/ScaleButton";

/** These two stand at the end of the tab row, each beside its own tab. */
export function SearchLink() {
  return (
    <ScaleButton
      hitSlop={12}
      style={classes("flex-row align-center gap-8")}
      onPress={() => navigate("ClubsIndex")}
    >
      <Base size={26}>클럽찾기</Base>
      <DefaultIcon type="search" size={vw(30)} />
    </ScaleButton>
  );
}

/**
 * There is no visible text, so the label is what a screen reader has to go by.
 */
export function FriendsLink() {
  return (
    <ScaleButton hitSlop={12} aria-label="친구 관리" onPress={() => navigate("FriendsIndex")}>
      <Drawing
        shapes={personWithCog}
        grid={[46, 47]}
        width={vw(46)}
        height={vw(47)}
        stroke={3}
        color={palette.black}
      />
    </ScaleButton>
  );
}

/**
 * Eight strokes around the point 34, 34, one every 45 degrees, each running from radius 7 out to
 * 10. Index 0 has angle 0 and gives "M41 34L44 34".
 */
const teeth = Array.from({ length: 8 }, (_, index) => {
  const angle = (index * Math.PI) / 4;
  const [x, y] = [Math.cos(angle), Math.sin(angle)];
  const at = (radius: number) => `${34 + radius * x} ${34 + radius * y}`;
  return `M${at(7)}L${at(10)}`;
}).join("");

/**
 * The ring of the cog takes the same 34, 34 as the teeth; move one and the other must follow. The
 * teeth reach 44 at most, which stays inside the grid of 46 by 47.
 */
const personWithCog = [
  { line: `${ring(19, 12, 8.5)}M3 42C3 32 9.5 27 18 27` },
  { line: ring(34, 34, 6.5) + teeth },
];
