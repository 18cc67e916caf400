/*
 * Shows one section of the kit at a time under a row of tabs that wraps. The keys of a single
 * table of lazily imported sections serve as tab labels, as the section type and as the accepted
 * values of the route's section param, so a new entry there brings its own tab. Pressing a tab
 * changes local state and leaves the route as it was.
 */
import { useState } from "react";
import { Pressable, ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";
import { lazyComponent } from "../lazyScreen";

/** Every piece of the kit in its states. Each section is a file beside this one. */
const sections = {
  buttons: lazyComponent(() => import("./buttons")),
  icons: lazyComponent(() => import("./icons")),
  fields: lazyComponent(() => import("./fields")),
  keyboard: lazyComponent(() => import("./keyboard")),
  modals: lazyComponent(() => import("./modals")),
  lists: lazyComponent(() => import("./lists")),
  cards: lazyComponent(() => import("./cards")),
  media: lazyComponent(() => import("./media")),
  content: lazyComponent(() => import("./content")),
  platform: lazyComponent(() => import("./platform")),
  steps: lazyComponent(() => import("./steps")),
  speed: lazyComponent(() => import("./speed")),
};

type Section = keyof typeof sections;
const names = Object.keys(sections) as Section[];

export default function Gallery({ route }: { route: { params?: { section?: string } } }) {
  // The route param only picks the first section shown. A missing or unknown name falls back to
  // buttons.
  const [section, setSection] = useState(
    names.find((name) => name === route.params?.section) ?? "buttons",
  );
  const Shown = sections[section];

  // The ScrollView is keyed by section, so each tab starts at the top instead of keeping the
  // offset of the one before.
  return (
    <View style={classes("flex bg-white")}>
      <View
        role="tablist"
        style={classes("flex-row flex-wrap px-10 border-bottom-1 border-gray100")}
      >
        {names.map((name) => (
          <Pressable
            key={name}
            role="tab"
            aria-selected={name === section}
            style={classes("w-116 h-88 flex-center")}
            onPress={() => setSection(name)}
          >
            <Base isBold={name === section} color={name === section ? palette.blue : palette.black}>
              {name}
            </Base>
          </Pressable>
        ))}
      </View>
      {section === "keyboard" ? (
        <Shown />
      ) : (
        <ScrollView key={section} contentContainerStyle={classes("p-30 gap-30")}>
          <Shown />
        </ScrollView>
      )}
    </View>
  );
}
