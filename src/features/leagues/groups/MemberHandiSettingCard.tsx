/*
 * Lets an entrant's side and final be set with two checkboxes. A tap hands the entry and the
 * changed field to useChangeEntry. The boxes show the member from the list with that hook's
 * pending changes for the same id laid over it in order, so a later change to a field wins over an
 * earlier one. The row keeps no state of its own.
 */
import { Pressable, View } from "react-native";

import { palette, type PaletteColor } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { CheckIcon } from "@/ui/icons/CheckIcon";

import { EntryRow, type RowPlace } from "./entryPieces";
import { formatBirth } from "./format";
import { useChangeEntry } from "./queries";
import type { LeagueGroupMember } from "./types";

interface MemberHandiSettingCardProps extends RowPlace {
  member: LeagueGroupMember;
  leagueId: number;
}

/**
 * No entry for null or undefined: both fall back to slate50 at the call, the same fill as confirm.
 * The two are told apart by the tick, which is red once confirmed.
 */
const finalColors = { join: "green", drop: "stone700", confirm: "slate50" } as const;

export function MemberHandiSettingCard(props: MemberHandiSettingCardProps) {
  const { member, leagueId, ...place } = props;
  // With side false in the list and { side: true } and { final: "join" } pending, the row shows a
  // red side box and a green final box.
  const { mutate, pending } = useChangeEntry(leagueId);
  // A list that arrives between two taps does not know of the second yet.
  const { side, final } = pending
    .filter(({ entry }) => entry.id === member.id)
    .reduce<LeagueGroupMember>((shown, { change }) => ({ ...shown, ...change }), member);

  return (
    <EntryRow {...place} isCompact>
      <View style={classes("flex gap-4")}>
        <View style={classes("flex-row align-center gap-6")}>
          <Base size={30} isBold numberOfLines={1} wordBreak>
            {member.name}
          </Base>
          <Base>({member.gender === "male" ? "남" : "여"})</Base>
        </View>
        <Base color={palette.stone700}>{formatBirth(member.birth)}</Base>
      </View>
      <View style={classes("flex-row gap-16")}>
        <Box
          label={`${member.name} 사이드`}
          isChecked={!!side}
          color={side ? "red" : "slate50"}
          onPress={() => mutate({ entry: member, change: { side: !side } })}
        />
        <Box
          label={`${member.name} 결선${final === "drop" ? " 포기" : ""}`}
          isChecked={final === "join" || final === "confirm"}
          isLocked={final === "confirm"}
          color={final ? finalColors[final] : "slate50"}
          onPress={() =>
            mutate({ entry: member, change: { final: final === "join" ? null : "join" } })
          }
        />
      </View>
    </EntryRow>
  );
}

interface BoxProps {
  label: string;
  /**
   * A palette name and not a colour value, since it becomes part of a class name such as bg-red.
   */
  color: PaletteColor;
  isChecked: boolean;
  /**
   * Set for a confirmed final. Without the lock, a tap there would send "join", as anything but
   * "join" toggles to it.
   */
  isLocked?: boolean;
  onPress: () => void;
}

/**
 * The tick follows isLocked, not isChecked: a checked box that can still be changed has a white
 * tick on a coloured fill.
 */
function Box({ label, color, isChecked, isLocked = false, onPress }: BoxProps) {
  return (
    <Pressable
      role="checkbox"
      aria-label={label}
      aria-checked={isChecked}
      disabled={isLocked}
      style={classes("w-75 h-80 flex-center")}
      onPress={onPress}
    >
      <View
        style={[
          classes(`w-50 h-50 rounded-12 flex-center bg-${color}`),
          color === "slate50" && classes("border-2 border-slate100"),
        ]}
      >
        <CheckIcon
          name="default"
          width={vw(32)}
          height={vw(32)}
          isChecked={isLocked}
          activeColor={palette.red}
          inactiveColor={palette.white}
        />
      </View>
    </Pressable>
  );
}
