/*
 * Shows the club's name with a toggle for its introduction and, at the end of the row, the
 * membership buttons of ClubPermission. One piece of state, `collapsed`, drives the arrow, the
 * accessibility label's expanded flag and the Collapsible together. The folded part holds the
 * categories as hash tags and the introduction text.
 */
import { useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Collapsible } from "@/ui/Collapsible";
import { BrowserLinker } from "@/ui/content/BrowserLinker";
import { Drawing } from "@/ui/icons/Drawing";
import { Touch } from "@/ui/Touch";

import { ClubPermission } from "../join/ClubPermission";
import type { Club } from "../types";

/**
 * Membership only picks the starting state: a visitor without a `my` record starts with the text
 * open. Joining while the panel is mounted does not fold it, since useState ignores later initial
 * values. The arrow points down while folded and up while open.
 */
export function ClubIntroPanel({ club }: { club: Club }) {
  // Members know the introduction already.
  const [collapsed, setCollapsed] = useState(Boolean(club.my?.isMyClub));

  return (
    <View>
      <View style={classes("h-100 px-30 flex-row align-center bg-white")}>
        <Base size={30} isBold numberOfLines={1} wordBreak>
          {club.clubName}
        </Base>
        <Touch
          aria-label="클럽 소개"
          aria-expanded={!collapsed}
          hitSlop={vw(10)}
          style={classes("w-60 h-80 mr-auto flex-center")}
          onPress={() => setCollapsed(!collapsed)}
        >
          <Drawing
            shapes={[{ area: collapsed ? "M0 0H20L10 13Z" : "M0 13H20L10 0Z" }]}
            grid={[20, 13]}
            width={vw(20)}
            height={vw(13)}
            color={palette.black}
          />
        </Touch>
        <ClubPermission club={club} />
      </View>
      <Collapsible collapsed={collapsed}>
        <View style={classes("p-30 gap-20 bg-slate50 border-bottom-2 border-slate100")}>
          <Categories categories={club.categories} />
          <BrowserLinker value={club.intro} fontSize={26} style={classes("lh-40")} />
        </View>
      </Collapsible>
    </View>
  );
}

function Categories({ categories }: { categories: string[] }) {
  // Without this the parent's gap would still be kept for an empty text. Two categories "a" and
  // "b" become "#a #b ".
  if (categories.length === 0) return null;
  return (
    <Base isBold color={palette.blue}>
      {categories.map((category) => `#${category} `).join("")}
    </Base>
  );
}
