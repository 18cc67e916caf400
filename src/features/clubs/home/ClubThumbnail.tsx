/*
 * Shows the club's emblem across the full width, with a dark gradient at its foot and a row of
 * labels on top. The area and centre come with the club, while the head count is loaded separately
 * and joins the row once it is there. The order of the elements matters: later ones are painted
 * over earlier ones, so the labels must follow the gradient.
 */
import { useQuery } from "@tanstack/react-query";
import { LinearGradient } from "expo-linear-gradient";
import { useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { asset, dummy } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";

import { memberSummaryQuery } from "../queries";
import type { Club } from "../types";

/**
 * Common shape of the text labels and the head count, so that they line up in one row. The border
 * colour is left out because each sets its own.
 */
const box = "h-56 px-16 rounded-8 border-2 justify-center";

/** The emblem, with the club's area, centre and head count on it. */
export function ClubThumbnail({ club }: { club: Club }) {
  // The initializer runs once per mount, so the fallback picture stays the same across renders.
  const [placeholder] = useState(() => dummy("club"));

  return (
    <View>
      <Picture
        source={club.symbol && asset(club.symbol)}
        fallback={placeholder}
        isUrgent
        style={classes("w-full h-380")}
      />
      <LinearGradient
        colors={["rgba(0, 0, 0, 0)", palette.black]}
        style={classes("absolute bottom-0 w-full h-120")}
      />
      <View style={classes("absolute bottom-30 left-30 right-30 flex-row gap-10")}>
        <ClubThumbnailBoxLabel text={club.address} />
        <ClubThumbnailBoxLabel text={club.centerName} />
        <MemberCountInfo clubId={club.id} />
      </View>
    </View>
  );
}

/** Keeps the labels readable on a light emblem. */
const shade = { backgroundColor: "rgba(0, 0, 0, 0.45)" };

function ClubThumbnailBoxLabel({ text }: { text: string }) {
  // A club without an address or centre gets no empty frame.
  if (!text) return null;
  return (
    <View
      style={[classes(`${box} flex-shrink`), shade, { borderColor: "rgba(255, 255, 255, 0.5)" }]}
    >
      <Base size={22} color={palette.white} numberOfLines={1}>
        {text}
      </Base>
    </View>
  );
}

function MemberCountInfo({ clubId }: { clubId: number }) {
  const { data: summary } = useQuery(memberSummaryQuery(clubId));
  // Covers both loading and failure: the count is simply absent. With a total of 20 and 3
  // unregistered it reads "20명 / 미가입3명"; with none unregistered the second part is dropped.
  if (!summary) return null;
  return (
    <View style={[classes(`${box} border-green`), shade]}>
      <Base size={22} isBold color={palette.green}>
        {`${summary.total}명 ${summary.unregister > 0 ? `/ 미가입${summary.unregister}명` : ""}`}
      </Base>
    </View>
  );
}
