/*
 * Holds three tabs of the festival built to one pattern: pictures above, one or two buttons,
 * pictures below, with each tab asking for its own picture type. The attendance and records tabs
 * send their buttons through a shared gate that checks the member before it navigates. The mystery
 * box has no gate and opens a web address that it loads from the server.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { useCertifications } from "@/core/prompts/useCertifications";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { links } from "@/platform/links";

import { FestivalButton } from "./FestivalButton";
import { FestivalImages, useFestivalImages } from "./FestivalImages";
import { mysteryBoxQuery } from "./queries";
import { useBalanceRefresh } from "./useBalanceRefresh";

/** Opens a route for members who are signed in and certified; others are asked to be. */
function useGatedRoute() {
  const asMember = useMemberAction();
  const certification = useCertifications();
  // The certification check sits inside the callback given to `asMember`, so it is made after the
  // sign-in step and at the time of the press, not when the tab renders.
  return (route: "Attendance" | "MyRecordSummary") =>
    asMember(() => (certification.check() ? navigate(route) : certification.open()));
}

export function FestivalAttendanceTab() {
  const { top, bottom } = useFestivalImages("attendance");
  const open = useGatedRoute();
  return (
    <View>
      <FestivalImages images={top} />
      <View style={classes("my-40")}>
        <FestivalButton text="출석하러가기" color="blue" onPress={() => open("Attendance")} />
      </View>
      <FestivalImages images={bottom} />
    </View>
  );
}

export function FestivalRecordsTab() {
  const { top, bottom } = useFestivalImages("records");
  const open = useGatedRoute();
  // Runs when this tab mounts and again when the member's id changes; a guest causes no request.
  useBalanceRefresh();
  return (
    <View>
      <FestivalImages images={top} />
      <View style={classes("my-40 gap-20")}>
        <FestivalButton text="출석하러가기" color="blue" onPress={() => open("Attendance")} />
        <FestivalButton text="나의 기록보기" onPress={() => open("MyRecordSummary")} />
      </View>
      <FestivalImages images={bottom} />
    </View>
  );
}

export function MysteryBox() {
  const { top, bottom } = useFestivalImages("tessavo");
  const { data: address } = useQuery(mysteryBoxQuery());
  // One element placed twice, above and below the lower pictures; React mounts a separate button
  // for each place. Until the address has loaded, or if the server has none, a press does nothing.
  const buy = <FestivalButton text="구매하러가기" onPress={() => address && links.open(address)} />;
  return (
    <View>
      <FestivalImages images={top} />
      <View style={classes("my-40")}>{buy}</View>
      <View style={classes("mb-40")}>
        <FestivalImages images={bottom} />
      </View>
      {buy}
    </View>
  );
}
