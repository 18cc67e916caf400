/*
 * Turns a press on one practice game into a run of games and passes that run to the entry sheet.
 * `chosenIds` is the single source of the choice: the highlighted cards, the state of the bar at
 * the bottom and the records in the sheet are all derived from it and the loaded rows. A completed
 * entry clears the choice and brings up the completion dialog. On return to the screen the games
 * and the handicap are loaded again.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { FloatingFooter } from "@/ui/lists/FloatingFooter";
import { PagedList } from "@/ui/lists/PagedList";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";
import { useFloatingFooter } from "@/ui/lists/useScrollActions";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { ScaleButton } from "@/ui/ScaleButton";
import { Touch } from "@/ui/Touch";

import { EmptyBox } from "../shared/EmptyBox";
import { reloadQuietly } from "../shared/reloadQuietly";
import type { MissionInfo } from "../types";
import { CompletionDialog } from "./CompletionDialog";
import { handicapQuery, soloGames } from "./queries";
import { GAMES_PER_ENTRY, runAt, shortageOf, UNAVAILABLE } from "./rules";
import { SoloRecordCard } from "./SoloRecordCard";
import { SoloRegistModal } from "./SoloRegistModal";
import type { SoloRegistResult } from "./types";
import { useOnReturn } from "./useOnReturn";

const INVITATION = "기록을 등록해보세요!";

/** The member chooses three practice games in a row, and enters them in a solo contest. */
export default function Regist({ route }: RootScreenProps<"MissionSoloRegist">) {
  const mission = route.params?.mission;
  // The `key` starts over with an empty choice, a closed sheet and no result when the route brings
  // another mission.
  return mission ? <GameChoice key={mission.id} mission={mission} /> : null;
}

function GameChoice({ mission }: { mission: MissionInfo }) {
  const list = useInfiniteList(soloGames(mission.id));
  // Counts as 0 until the query has answered, so the cards can be drawn at once.
  const { data: handicap = 0, refetch: getHandicap } = useQuery(handicapQuery(mission.id));
  // Holds ids and not rows, because a reload can bring new objects for the same games.
  const [chosenIds, setChosenIds] = useState<number[]>([]);
  const [isSheetOpen, setSheetOpen] = useState(false);
  // Stays set after its dialog has closed. The `recordIds` of the answer serve as the dialog's
  // `key`, so an entry with other games mounts a new dialog, which opens by its own timer.
  const [result, setResult] = useState<SoloRegistResult>();
  const floating = useFloatingFooter();

  // The button in the footer leads to the screen where games are registered, so the list may have
  // grown by the time the member returns.
  useOnReturn(() => {
    reloadQuietly(soloGames(mission.id));
    void getHandicap();
  });

  const games = list.rows;
  // Looks the ids up in the current rows, so a game that has left the list or has been entered
  // since drops out of the choice. If 7, 8 and 9 are chosen and 8 comes back as recorded, two are
  // left and the bar turns off. The rows themselves are kept, not copies, as
  // `chosen.includes(item)` compares by identity.
  const chosen = games.filter((game) => chosenIds.includes(game.id) && !game.isRecorded);
  // An empty list has its own box, so zero is left out here. While another page is loading the
  // number of games is not final, and the hint waits.
  const hasTooFew = games.length > 0 && games.length < GAMES_PER_ENTRY && list.next !== "loading";

  // `index` is the place in the whole loaded list, the same array that `runAt` searches. A new run
  // replaces the old choice; if there is none around this game, the old choice is cleared as well
  // and a message says why.
  function onSelectRecord(index: number) {
    const run = runAt(games, index);
    setChosenIds(run?.map(({ id }) => id) ?? []);
    if (!run) flash(UNAVAILABLE);
  }

  // With the choice empty the bar is off until the member picks again, so the same games are not
  // offered for a second entry.
  function onComplete(answer: SoloRegistResult) {
    setChosenIds([]);
    setResult(answer);
  }

  return (
    <View style={classes("flex bg-slate50")}>
      <View style={classes("flex")}>
        <PagedList
          list={list}
          onScroll={floating.onScroll}
          ListHeaderComponent={<Instructions shortage={shortageOf(games)} />}
          renderItem={({ item, index }) => (
            <>
              <SoloRecordCard
                record={item}
                handicap={handicap}
                selected={chosen.includes(item)}
                onSelectRecord={() => onSelectRecord(index)}
              />
              {hasTooFew && index === games.length - 1 && (
                <EmptyBox
                  text={"연속된 3개의 기록으로\n참가가 가능합니다.(자동선택)"}
                  invitation={INVITATION}
                />
              )}
            </>
          )}
          empty={<EmptyBox text="등록된 기록이 없습니다." invitation={INVITATION} />}
        />
        <FloatingFooter shown={floating.footer} style={classes("bottom-30")}>
          <ScaleButton
            style={classes("align-self-center px-50 h-88 rounded-44 flex-center bg-blue")}
            onPress={() => navigate("PracticesCreate", { from: "soloRegist" })}
          >
            <Base size={28} isBold color={palette.white}>
              연습기록 등록하러가기
            </Base>
          </ScaleButton>
        </FloatingFooter>
      </View>
      <NextBar isOn={chosen.length === GAMES_PER_ENTRY} onPress={() => setSheetOpen(true)} />
      <SoloRegistModal
        mission={mission}
        records={chosen}
        isVisible={isSheetOpen}
        onCancel={() => setSheetOpen(false)}
        onComplete={onComplete}
      />
      {result && <CompletionDialog key={result.recordIds} remaining={result.remaining} />}
    </View>
  );
}

/**
 * Title and advice for each value that `shortageOf` can report; the keys must match those values.
 */
const shortages = {
  tooFew: ["등록된 기록이 부족합니다.", "연속된 3개의 기록으로 참가가 가능합니다"],
  notAdjacent: [
    "참가가능한 기록이 부족합니다.",
    `선택 가능한 연속된 3개의 기록이 없습니다.\n${INVITATION}`,
  ],
};

function Instructions({ shortage }: { shortage?: keyof typeof shortages }) {
  // Without a shortage both are undefined, and the pink box that uses them is not drawn.
  const [title, advice] = shortage ? shortages[shortage] : [];
  return (
    <View style={classes("mx-28 pt-10 pb-30")}>
      <View style={classes("mx-10 gap-4")}>
        <Base role="heading" size={44} isBold style={classes("mb-12")}>
          기록을 선택해주세요.
        </Base>
        <Base color={palette.stone700}>대회 기간내 등록한 본인의 연습기록만 노출됩니다.</Base>
        <Base color={palette.stone700}>클릭시 연속된 3개의 기록이 자동 선택됩니다.</Base>
      </View>
      {shortage && (
        <View style={classes("mt-30 p-30 gap-6 rounded-32 bg-pink")}>
          <Base size={28} isBold color={palette.red}>
            {title}
          </Base>
          <Base>{advice}</Base>
        </View>
      )}
    </View>
  );
}

/**
 * The bottom inset is padding inside the touchable, so its colour and its touch area reach the
 * edge of the screen while the label stays centred in the 120 above. The bar takes presses only
 * when a full run is chosen.
 */
function NextBar({ isOn, onPress }: { isOn: boolean; onPress: () => void }) {
  const inset = useBottomInset();
  return (
    <Touch
      disabled={!isOn}
      style={[classes(isOn ? "bg-red" : "bg-gray600"), { paddingBottom: inset }]}
      onPress={onPress}
    >
      <View style={classes("h-120 flex-center")}>
        <Base size={32} isBold color={palette.white}>
          다음
        </Base>
      </View>
    </Touch>
  );
}
