/*
 * Lays out the parts from which the special pages are stacked: a cover, a poster of panels and
 * closing notes. The caller fixes the height of these parts in design units, and the pictures take
 * what the words leave, up to a limit. Panels are plain tuples that name a scene, which `Art`
 * draws.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { palette, type PaletteColor } from "@/core/palette";
import { classes } from "@/core/styles";
import { twoDigits } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";

import { Art, type Scene } from "./Art";

/**
 * Title and text may contain line breaks. `Poster` also uses the title as React key.
 */
export type Panel = readonly [scene: Scene, title: string, text: string];

/** A long picture, drawn on the phone so that it weighs nothing and its words can be read aloud. */
export interface Guide {
  /** In design units; the panels share it evenly. */
  height: number;
  /**
   * Titles must differ within one guide, since they are the keys of the panels.
   */
  panels: readonly Panel[];
}

/**
 * Backgrounds and discs alternate, starting with white. The running number appears only where
 * there is more than one panel.
 */
export function Poster({ guide: { height, panels } }: { guide: Guide }) {
  // 330 units of a panel's share are kept from the picture. Three panels in a height of 2100 get
  // 700 each and a picture of 370; a share of 770 or more gives the full 440. A share must exceed
  // 330 for a picture to have any size.
  const artSize = Math.min(440, height / panels.length - 330);
  return (
    <View style={classes(`h-${height}`)}>
      {panels.map(([scene, title, text], index) => (
        <View
          key={title}
          style={classes(`flex flex-center px-24 bg-${index % 2 ? "sky100" : "white"}`)}
        >
          {panels.length > 1 && (
            <Base size={26} isBold color={palette.red} style={classes("mb-12")}>
              {twoDigits(index + 1)}
            </Base>
          )}
          <Base role="heading" size={42} isBold color={palette["deep-blue"]}>
            {title}
          </Base>
          <Base size={27} color={palette.dark100} style={classes("mt-16 mb-40 lh-42 text-center")}>
            {text}
          </Base>
          <Art
            scene={scene}
            size={artSize}
            disc={index % 2 ? palette.pink : palette["light-sky"]}
          />
        </View>
      ))}
    </View>
  );
}

interface CoverProps {
  /**
   * Includes the room for `children`, so buttons do not lengthen the cover.
   */
  height: number;
  panel: Panel;
  color?: PaletteColor;
  /** Buttons, which place themselves in the room that is left at the bottom. */
  children?: ReactNode;
}

/** The picture at the top of a page. */
export function Cover({ height, panel, color = "deep-blue", children }: CoverProps) {
  const [scene, title, text] = panel;
  // Becomes bottom padding, which moves the centred content up, while absolutely placed buttons
  // may sit inside it. It also counts against the picture: a height of 870 without buttons gives
  // 450, and 1248 with buttons would give 608 but is capped at 460.
  const room = children ? 220 : 0;
  return (
    <View style={classes(`h-${height} pb-${room} flex-center bg-${color}`)}>
      <Logo color={palette.white} />
      <Base
        role="heading"
        size={56}
        isBold
        color={palette.white}
        style={classes("mt-28 lh-74 text-center")}
      >
        {title}
      </Base>
      <Base size={28} color={palette.sky300} style={classes("mt-16 mb-40 lh-42 text-center")}>
        {text}
      </Base>
      <Art scene={scene} size={Math.min(460, height - room - 420)} disc={palette["light-sky"]} />
      {children}
    </View>
  );
}

/** The small print that ends a page. */
export function Notes({ height, notes }: { height: number; notes: readonly string[] }) {
  // The height does not follow from the number of notes, so adding one may call for a larger
  // `height`. The notes are their own keys and must differ.
  return (
    <View style={classes(`h-${height} px-56 gap-16 justify-center bg-slate50`)}>
      <Base role="heading" size={32} isBold color={palette["deep-blue"]} style={classes("mb-8")}>
        꼭 확인해주세요
      </Base>
      {notes.map((note) => (
        <Base key={note} size={25} color={palette.dark100} style={classes("lh-38")}>
          {`· ${note}`}
        </Base>
      ))}
    </View>
  );
}
