/*
 * Draws the kit's icons in titled rows, so that a changed drawing can be checked against its
 * neighbours. Icons picked by a type are mapped from the name lists below, and those with a
 * component of their own are written out one by one, some of them again at a larger size or in a
 * checked state. Nothing here holds state or reacts to a press.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import { CheckIcon } from "../icons/CheckIcon";
import { Circle } from "../icons/Circle";
import { DefaultIcon, type DefaultIconType } from "../icons/DefaultIcon";
import {
  BackArrow,
  Bell,
  Chats,
  Chevron,
  CircledCross,
  Logo,
  PointShop,
  SearchMark,
  SelectArrow,
  SignIn,
  ToTopArrow,
} from "../icons/drawings";
import { EmptyIcon } from "../icons/EmptyIcon";
import { SmallIcon, type SmallIconType } from "../icons/SmallIcon";
import { SocialBadge } from "../icons/SocialBadge";
import { TabIcon } from "../icons/tabs";
import { TooltipIcon } from "../icons/TooltipIcon";

/**
 * The wrapping line lets a long list of icons run over several rows, with the same gap between
 * rows as between icons.
 */
function Row({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={classes("gap-16")}>
      <Base isBold>{title}</Base>
      <View style={classes("flex-row flex-wrap items-center gap-24")}>{children}</View>
    </View>
  );
}

/**
 * The annotation makes the compiler refuse a name that DefaultIcon doesn't know. It doesn't notice
 * one left out, so a new icon has to be added here by hand to be shown. Names are React keys as
 * well, so each may stand here once.
 */
const general: DefaultIconType[] = [
  "back",
  "bell",
  "filled-bell",
  "no-bell",
  "share",
  "times",
  "setting",
  "search",
  "pencil",
  "load",
  "dots",
  "comment",
  "heart",
  "fill-heart",
  "camera",
  "manager",
  "rounded-check",
  "fill-rounded-check",
  "user",
  "tel",
  "circle-dots",
  "chat",
  "clear",
];
/**
 * Checked against SmallIcon's own type, as some names, such as "times" and "heart", are in both
 * lists and go to a different component here.
 */
const small: SmallIconType[] = [
  "location1",
  "location2",
  "time",
  "plus",
  "times",
  "rounded-times",
  "tel",
  "clock",
  "cost",
  "shoes",
  "people",
  "arrow-down",
  "arrow-right",
  "arrow-left",
  "check",
  "user",
  "notice",
  "ball",
  "users",
  "thunder",
  "practice",
  "comment",
  "eye",
  "reporter",
  "heart",
];
/**
 * as const keeps the exact names; without it they would widen to string and no longer fit a prop
 * that takes a fixed set.
 */
const empty = ["location", "print", "pins", "ball", "logo"] as const;

/**
 * Plain strings, so the compiler can't catch a misspelt tab name here.
 */
const tabs = ["Home", "Dashboard", "RankingIndex", "Mission", "CentersIndex"];

/**
 * The tab row is drawn twice from one list, unfocused first and then focused. String(focused)
 * gives the two groups the keys "false" and "true". BackArrow alone sits on a dark-blue patch.
 */
export default function Section() {
  return (
    <>
      <Row title="로고">
        <Logo />
        <Logo width={250} />
      </Row>
      <Row title="소셜 로그인">
        {["G", "F", "N", "K", "A"].map((type) => (
          <SocialBadge key={type} type={type} />
        ))}
      </Row>
      <Row title="하단 탭">
        {[false, true].map((focused) => (
          <View key={String(focused)} style={classes("flex-row gap-24")}>
            {tabs.map((name) => (
              <TabIcon key={name} name={name} focused={focused} />
            ))}
          </View>
        ))}
      </Row>
      <Row title="머리글">
        <PointShop />
        <Chats />
        <Bell />
        <SignIn />
        <SearchMark />
        <CircledCross />
        <Chevron />
        <SelectArrow />
        <ToTopArrow />
        <View style={[classes("p-10 rounded-20"), { backgroundColor: palette["dark-blue"] }]}>
          <BackArrow />
        </View>
        <PointShop size={vw(120)} />
        <Chats size={vw(120)} />
        <Bell size={vw(120)} />
      </Row>
      <Row title="DefaultIcon">
        {general.map((type) => (
          <DefaultIcon key={type} type={type} />
        ))}
      </Row>
      <Row title="SmallIcon">
        {small.map((type) => (
          <SmallIcon key={type} type={type} />
        ))}
      </Row>
      <Row title="EmptyIcon">
        {empty.map((type) => (
          <EmptyIcon key={type} type={type} fill={palette.gray200} />
        ))}
      </Row>
      <Row title="체크">
        <CheckIcon name="default" />
        <CheckIcon name="default" isChecked />
        <CheckIcon name="check-circle" />
        <CheckIcon name="check-circle" isChecked />
        <TooltipIcon name="default" />
        <TooltipIcon name="info" color={palette.blue} />
        <Circle />
        <Circle value />
        <Circle value size="lg" color={palette.red} />
      </Row>
    </>
  );
}
