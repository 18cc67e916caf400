/*
 * Draws one centre of a list as a button and decides where a tap leads: back to the waiting form
 * in the picker, or else to the centre's page. The card takes a summary and leaves out the parts
 * that have no data, so only the name is certain to appear. Whether a distance or an average is
 * worth showing is decided in `figures`, and the card only formats the result.
 */
import { View, type StyleProp, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import type { CenterSummary } from "../types";
import { returnCenter } from "./centerPicker";
import type { CenterTo } from "./centerTo";
import { shownDistance, visibleAverage } from "./figures";
import { PartnerBadge } from "./PartnerBadge";

const lpsMark: number = require("@/assets/icons/lps-primary.png");

interface CenterCardProps {
  center: CenterSummary;
  /** In the picker: a tap hands the centre to this form. Otherwise it opens the centre's page. */
  centerTo?: CenterTo;
  /**
   * Comes last in the style array, so it overrides the row's own classes.
   */
  style?: StyleProp<ViewStyle>;
}

export function CenterCard({ center, centerTo, style }: CenterCardProps) {
  // A missing list and an empty one both leave this undefined, and the picture is then left out.
  const photo = center.centerFile?.[0];
  // A text cut to one decimal, or undefined when no distance is given. "12.3" has four characters
  // and keeps the larger size, while "123.4" has five and gets the smaller one.
  const distance = shownDistance(center.my_distance);

  function redirect() {
    // `returnCenter` navigates by itself when it returns true, so nothing else may open after it.
    // It returns false without a `centerTo`, and also when the form lacks an id that it needs; the
    // tap then opens the centre's page.
    if (returnCenter(centerTo, center)) return;
    navigate("CentersNavigation", { center_idx: center.center_idx });
  }

  return (
    <ScaleButton
      scale={0.97}
      pressedStyle={classes("bg-slate50 px-20 mx-n20 rounded-20")}
      style={[classes("py-28 flex-row align-center gap-20"), style]}
      onPress={redirect}
    >
      {photo && (
        <Picture
          source={asset(photo.file_path, { w: 480 })}
          style={classes("w-140 h-140 rounded-20")}
        />
      )}
      <View style={classes("flex gap-4")}>
        <View style={classes("flex-row align-center gap-10")}>
          <Base size={30} isBold wordBreak numberOfLines={1}>
            {center.center_name}
          </Base>
          {Number(center.lane_cnt) > 0 && <Base color={palette.green}>{center.lane_cnt}레인</Base>}
          {center.is_auth === "T" && <PartnerBadge />}
        </View>
        {center.addr1 ? <Base numberOfLines={1}>{center.addr1}</Base> : null}
        {center.open_time ? (
          <Base numberOfLines={1} color={palette.gray200}>
            {center.open_time}
          </Base>
        ) : null}
        <Scores center={center} />
      </View>
      {distance !== undefined && (
        <View style={classes("w-100 h-100 rounded-50 border-2 border-gray100 flex-center gap-2")}>
          <SmallIcon type="location1" fill={palette.blue} />
          <Base size={distance.length > 4 ? 20 : 24} color={palette.blue} numberOfLines={1}>
            {distance}
            <Base size={20} color={palette.blue}>
              {center.distance_unit}
            </Base>
          </Base>
        </View>
      )}
    </ScaleButton>
  );
}

/**
 * Gives no view at all when there is neither an average nor automatic recording, so that the row's
 * top margin leaves no gap in the card.
 */
function Scores({ center }: { center: CenterSummary }) {
  // The average may come as text, and `toFixed` needs a number. A missing value gives 0 or NaN
  // here, but it is drawn only behind `hasAverage`, which rules out both.
  const average = Number(center.center_avr);
  const hasAverage = visibleAverage(center);
  if (!hasAverage && center.is_lps !== "T") return null;

  return (
    <View style={classes("flex-row flex-wrap align-center gap-8 mt-6")}>
      {hasAverage && (
        <View style={classes("flex-row align-center h-44 px-12 rounded-8 bg-light-sky")}>
          <Base size={22} isBold color={scoreColor(average)}>
            {average.toFixed(1)}
          </Base>
          <Base size={22}>avg / {center.center_game_number_summary}</Base>
        </View>
      )}
      {center.is_lps === "T" && (
        <View style={classes("flex-row align-center gap-4")}>
          <Picture source={lpsMark} color="transparent" style={classes("w-34 h-34")} />
          <Base size={22} color={palette.blue}>
            자동기록
          </Base>
        </View>
      )}
    </View>
  );
}
