/*
 * Draws one coloured dot with its label for each kind of handicap that is switched on in the
 * club's policy. Colours and order come from handicapKinds, which RecordMemberCard uses for its
 * dots as well, so legend and rows agree.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { handicapPolicyQuery } from "@/features/clubs/queries";
import { Base } from "@/ui/Base";

import { handicapKinds } from "./handicapKinds";

/** The legend of the dots beside the bowlers: the kinds of handicap that the club gives. */
export function ClubHandicapInfo({ clubId }: { clubId: number }) {
  const { data: policy } = useQuery(handicapPolicyQuery(clubId));
  // Until the policy has arrived, it is undefined and no kind passes. The legend then takes no
  // room, just as for a club without handicaps.
  const kinds = handicapKinds.filter(({ kind }) => policy?.[kind]);
  if (kinds.length === 0) return null;
  return (
    <View style={classes("flex-row justify-flex-end gap-24 px-30 py-16")}>
      {kinds.map(({ label, color }) => (
        <View key={label} style={classes("flex-row align-center gap-8")}>
          <View style={classes(`w-16 h-16 rounded-4 bg-${color}`)} />
          <Base size={22} color={palette.dark100}>
            {label}
          </Base>
        </View>
      ))}
    </View>
  );
}
