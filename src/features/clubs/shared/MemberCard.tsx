/*
 * Draws one row of a member list: picture, names, level title and two figures, the handicap and
 * the average. Both figures are worked out in `memberFigures`, from what is set on the member and
 * what the club's policy gives. Each has two looks, plain text or, with its focus prop, a box
 * whose colour tells which of the two sources holds. The row keeps no state of its own and leaves
 * what a press does to the caller.
 */
import { Pressable, StyleSheet, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { Picture } from "@/ui/media/Picture";
import { Touch } from "@/ui/Touch";

import type { ClubMember } from "../types";
import { LEVEL } from "./levels";
import { averageOf, averageText, handicapPoints, handicapText } from "./memberFigures";
import { MemberName } from "./MemberName";

interface MemberCardProps {
  member: ClubMember;
  /** On the user's own row. */
  showEditPencil?: boolean;
  onPress?: () => void;
  /**
   * Called by the pencil alone, so it has no effect on a row that does not show one.
   */
  onPressPencil?: () => void;
  /** The handicap looks like a field. */
  focusHandi?: boolean;
  /** The base average looks like a field. */
  focusAver?: boolean;
}

/** A row of a club's member lists, with its own margins. */
export function MemberCard({
  member,
  showEditPencil = false,
  onPress,
  onPressPencil,
  focusHandi = false,
  focusAver = false,
}: MemberCardProps) {
  // Both conditions are needed: a list can pass `showEditPencil` to all its rows, and `isMe` still
  // limits the pencil to the user's own.
  const hasPencil = showEditPencil && member.isMe;
  // A button cannot hold another, so a row with the pencil is a link.
  return (
    <Pressable
      role={hasPencil ? "link" : "button"}
      onPress={onPress}
      style={({ pressed }) => [
        classes("flex-row align-center px-30 py-15"),
        pressed && classes("bg-gray800"),
      ]}
    >
      <Avatar member={member} />
      <View style={classes("flex ml-20 gap-2")}>
        <View style={classes("flex-row align-center gap-12")}>
          <MemberName member={member} />
          {hasPencil && (
            <Touch aria-label="클럽닉네임 변경" hitSlop={vw(24)} onPress={onPressPencil}>
              <DefaultIcon type="pencil" size={vw(36)} fill={palette.blue} />
            </Touch>
          )}
        </View>
        <Base size={22} color={palette.red}>
          {member.levelCodeTitle}
        </Base>
      </View>
      {focusHandi ? (
        <FocusedFigure
          value={handicapPoints(member)}
          isOwn={Boolean(Number(member.memberHandicap))}
        />
      ) : (
        <Figure text={handicapText(member)} />
      )}
      {focusAver ? (
        <FocusedFigure value={averageOf(member)} isOwn={Boolean(Number(member.memberAverage))} />
      ) : (
        <Figure text={averageText(member)} color={scoreColor(averageOf(member))} />
      )}
    </Pressable>
  );
}

/**
 * The ring and the icon depend on the exact level 99, so a manager at 95 gets the plain picture.
 * The ring is laid over the picture and takes no space, which keeps the names of all rows in line.
 */
function Avatar({ member }: { member: ClubMember }) {
  const isMaster = member.levelCode === LEVEL.master;
  return (
    <View>
      <Picture source={picture(member.user ?? undefined)} style={classes("w-80 h-80 rounded-40")} />
      {isMaster && (
        <>
          <View style={[StyleSheet.absoluteFill, classes("rounded-40 border-2 border-red")]} />
          <DefaultIcon
            type="manager"
            size={vw(30)}
            fill={palette.red}
            style={classes("position-absolute top-n24 left-25")}
          />
        </>
      )}
    </View>
  );
}

/**
 * The fixed width holds the column even when the text is empty, as it is for an average of 0.
 */
function Figure({ text, color }: { text: string; color?: string }) {
  return (
    <Base size={30} isBold color={color} style={classes("w-100 text-center")}>
      {text}
    </Base>
  );
}

/** Grey while the value comes from the club's policy. */
function FocusedFigure({ value, isOwn }: { value: number; isOwn: boolean }) {
  // A 0 is shown as "-". Other numbers are printed as they are, without the rounding of
  // `averageText`: 182.46 stays "182.46" here and is "182.5" in the plain look. The callers work
  // out `isOwn` through `Number`, so 0, null and undefined all count as not set and turn the
  // figure grey.
  return (
    <View style={classes("h-64 rounded-12 justify-center bg-light-sky")}>
      <Figure text={String(value || "-")} color={isOwn ? palette.black : palette.gray200} />
    </View>
  );
}
