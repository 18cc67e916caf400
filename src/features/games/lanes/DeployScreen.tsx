/*
 * Runs the first placement of a game's bowlers in two steps: pick lanes, then edit the plan. The
 * ticked lanes are kept here, and a press on one of the three ways starts a mutation that hands
 * the editor either those lanes or seats dealt by the server. The editor is rendered from the
 * start as the second page, so its ref can take the data before that page slides in. The page
 * turns to 2 only when the mutation succeeds; going back sets it to 1 and leaves the lanes ticked.
 */
import { useRef, useState } from "react";
import { ActivityIndicator, ScrollView, View } from "react-native";

import { haptics } from "@/core/haptics";
import { useMutation } from "@/core/mutation";
import { returnTo } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { gameIds } from "@/features/meetups/queries";
import { Base } from "@/ui/Base";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { ScaleButton } from "@/ui/ScaleButton";

import { Deploy, type DeployHandle } from "./Deploy";
import { DeployHelp } from "./DeployHelp";
import { LaneGrid } from "./LaneGrid";
import { toggleLane, typeText } from "./plan";
import { dealLanes } from "./queries";
import { TwoPages } from "./TwoPages";
import type { DeployType } from "./types";

/**
 * The const assertion keeps each type a literal. Widened to string, it could not index typeText or
 * be passed to deploy.
 */
const ways = [
  { type: "S", color: "red" },
  { type: "A", color: "green" },
  { type: "SELF", color: "black" },
] as const;

/** Picks the lanes of a regular game and makes its first plan, which the editor then takes over. */
export default function DeployScreen() {
  const ids = { clubId: useStackId("clubId"), gameId: useStackId("gameId") };
  const inset = useBottomInset();
  const editor = useRef<DeployHandle>(null);
  const reminder = useRef<SwitchingModalHandle>(null);
  const [page, setPage] = useState<1 | 2>(1);
  const [lanes, setLanes] = useState<number[]>([]);
  const deployment = useMutation({
    async mutationFn(type: DeployType) {
      // By hand there is nothing to ask the server: the bare lane numbers go to the editor, where
      // the other two ways give it seats. The type goes along because planOf tells the two kinds
      // of list apart by it.
      if (type === "SELF") return editor.current?.setData(lanes, type);
      const seats = await dealLanes(ids, type, lanes);
      return editor.current?.setData(seats, type);
    },
  });

  function select(lane: number) {
    void haptics.impact("light");
    // The updater form works on the latest list, so two quick taps both count.
    setLanes((present) => toggleLane(present, lane));
  }

  function deploy(type: DeployType) {
    void haptics.impact("light");
    // With no lane ticked, no request starts and the page stays where it is.
    if (lanes.length === 0) reminder.current?.setVisible(true);
    else deployment.mutate(type, { onSuccess: () => setPage(2) });
  }

  const deployed = () =>
    returnTo(["GamesNavigation", "Show"], { ...gameIds(ids.clubId, ids.gameId), deployed: true });

  // The three buttons share one mutation, so while it is pending all of them are disabled and show
  // a spinner. A second deal cannot start before the first has reached the editor.
  const picker = (
    <>
      <ScrollView contentContainerStyle={classes("p-30")}>
        <LaneGrid selected={lanes} onPress={select} />
      </ScrollView>
      <DeployHelp />
      <View style={[classes("flex-row gap-14 px-30 pt-10"), { paddingBottom: inset + vw(30) }]}>
        {ways.map(({ type, color }) => (
          <ScaleButton
            key={type}
            aria-label={typeText[type]}
            disabled={deployment.isPending}
            style={classes(`flex h-100 rounded-20 flex-center bg-${color}`)}
            onPress={() => deploy(type)}
          >
            {deployment.isPending ? (
              <ActivityIndicator color={palette.white} />
            ) : (
              <Base size={28} isBold color={palette.white}>
                {typeText[type]}
              </Base>
            )}
          </ScaleButton>
        ))}
      </View>
      <AcceptModal ref={reminder} cancelable={false} withLogoMessage="사용레인을 선택해주세요." />
    </>
  );

  return (
    <TwoPages
      page={page}
      previous={() => setPage(1)}
      first={picker}
      second={<Deploy {...ids} ref={editor} deployed={deployed} />}
    />
  );
}
