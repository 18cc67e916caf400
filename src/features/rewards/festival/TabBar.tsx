/*
 * Shows the five tabs of the festival as a row and reports a press by the tab's position. It keeps
 * no selection of its own: the parent passes `chosen`, gets an index back through `onChoose`, and
 * has to pass that index in again before the row changes. The order of `tabs` is therefore a
 * contract with the parent, and moving an entry changes what its number means there. Just the
 * chosen tab draws its picture.
 */
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { ring, sparkle } from "@/ui/icons/shapes";

import { amber, bowlingPin, fill, gold, rays, star } from "../daily/motifs";

/**
 * Short names for colours that the pictures and the captions share.
 */
const { white, red, green } = palette;
/**
 * Fills the whole calendar sheet, from y 16 to 92; the red shape after it has the same top edge
 * and ends at y 38, which makes the calendar's head.
 */
const paper = palette.sky600;

/** The pictures are drawn on a grid of 100; `size` and `place` are in design units. */
const tabs = [
  {
    caption: "매일\n출첵",
    size: 80,
    place: "right-n20 bottom-n24",
    picture: [
      fill("M22 16H78Q90 16 90 28V80Q90 92 78 92H22Q10 92 10 80V28Q10 16 22 16Z", paper),
      fill("M22 16H78Q90 16 90 28V38H10V28Q10 16 22 16Z", red),
      { line: "M32 10V24M68 10V24", color: gold },
      { line: "M34 64L46 76L67 53", color: green },
    ],
  },
  {
    caption: "2023\n나의기록",
    size: 140,
    place: "left-n54 top-n76",
    picture: [
      fill(ring(50, 50, 27), gold),
      fill(ring(50, 50, 22), palette.blue300),
      ...bowlingPin(50, 33, 34),
      fill(sparkle(84, 34, 9) + sparkle(20, 26, 6), gold),
    ],
  },
  {
    caption: "행운\n룰렛",
    size: 90,
    place: "left-n30 bottom-n34",
    picture: [
      fill(ring(50, 54, 42), gold),
      fill(ring(50, 54, 35), white),
      fill(rays(50, 54, 35, 4), red),
      fill(ring(50, 54, 9), palette["dark-blue"]),
      fill("M40 6H60L50 28Z", amber),
    ],
  },
  {
    caption: "연말\n미박",
    size: 75,
    place: "right-n18 bottom-n22",
    picture: [
      fill("M16 46H84V88Q84 94 78 94H22Q16 94 16 88Z", palette.red400),
      fill("M14 30H86Q92 30 92 36V52H8V36Q8 30 14 30Z", palette["orange-red"]),
      fill(
        "M50 30C42 0 16 6 24 22C27 29 38 30 50 30C62 30 73 29 76 22C84 6 58 0 50 30ZM42 30H58V94H42Z",
        gold,
      ),
    ],
  },
  {
    caption: "토브린\n드로우",
    size: 90,
    place: "right-0 bottom-n40",
    picture: [
      fill(
        "M12 24H88Q96 24 96 32V42A9 9 0 0 0 96 60V70Q96 78 88 78H12Q4 78 4 70V60A9 9 0 0 0 4 42V32Q4 24 12 24Z",
        gold,
      ),
      fill(star(42, 52, 18), red),
      fill([33, 45, 57, 69].map((y) => ring(72, y, 2.5)).join(""), amber),
    ],
  },
];

/**
 * An index outside 0 to 4 leaves every tab unselected. Pressing the chosen tab calls `onChoose`
 * again, so the parent must cope with repeats. The caption doubles as the React key and has to
 * stay unique; its one line break becomes a space in the label that is read aloud.
 */
export function TabBar({ chosen, onChoose }: { chosen: number; onChoose: (tab: number) => void }) {
  return (
    <View
      role="tablist"
      style={classes("flex-row z-index-1 border-top-2 border-bottom-2 border-black")}
    >
      {tabs.map(({ caption, size, place, picture }, index) => {
        // Drives the background, the caption's colour, the selected state and the picture
        // together. With `chosen` 2, the third tab turns dark blue and draws its wheel 90 units
        // wide. Pictures reach past the edge of their tab, which is why the chosen tab is raised
        // above its neighbours and why its picture lets presses through to what lies beneath.
        const isChosen = index === chosen;
        return (
          <Pressable
            key={caption}
            role="tab"
            aria-label={caption.replace("\n", " ")}
            aria-selected={isChosen}
            style={classes(
              `flex h-180 flex-center ${isChosen ? "bg-dark-blue z-index-1" : "bg-white"}`,
            )}
            onPress={() => onChoose(index)}
          >
            <Base
              size={30}
              isBold
              color={isChosen ? white : palette.stone700}
              style={classes("text-center lh-36")}
            >
              {caption}
            </Base>
            {isChosen && (
              <View style={[classes(`absolute ${place}`), { pointerEvents: "none" }]}>
                <Drawing
                  shapes={picture}
                  grid={[100, 100]}
                  stroke={8}
                  width={vw(size)}
                  height={vw(size)}
                  color={white}
                />
              </View>
            )}
          </Pressable>
        );
      })}
    </View>
  );
}
