/*
 * Builds the contest page as one paged ranking, with the mission, the member's own state, the
 * leaders by number of entries and the filters in the list header. The prize switch and the search
 * word are part of the ranking's query, so changing either one selects another list. Taps on rows
 * and in the member's own state put a record into one shared sheet state, which the modal draws. A
 * floating button leads to the screen where an entry is made.
 */
import { useState } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useCertifications } from "@/core/prompts/useCertifications";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { FormFrame, FormScrollView } from "@/ui/fields/FormPage";
import { InputSearch as SoloSearchInput } from "@/ui/fields/InputSearch";
import { ToggleSwitch } from "@/ui/fields/ToggleSwitch";
import { FloatingFooter } from "@/ui/lists/FloatingFooter";
import { PagedList } from "@/ui/lists/PagedList";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";
import { useFloatingFooter } from "@/ui/lists/useScrollActions";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { ScaleButton } from "@/ui/ScaleButton";

import { EmptyBox } from "../shared/EmptyBox";
import { MissionCarousel } from "../shared/MissionCarousel";
import { MissionContents } from "../shared/MissionContents";
import { reloadQuietly } from "../shared/reloadQuietly";
import { useMissionSocket } from "../shared/useMissionSocket";
import type { MissionInfo } from "../types";
import { soloRanking } from "./queries";
import { SoloMaximumRegister, SoloRankingCard } from "./rankingCards";
import { SoloMyState } from "./SoloMyState";
import { SoloRecordModal, type SheetRecord } from "./SoloRecordModal";
import { useOnReturn } from "./useOnReturn";

/** The page of a contest that members enter with three of their practice games. */
export function SoloShow({
  mission,
  getMission,
}: {
  mission: MissionInfo;
  getMission: () => void;
}) {
  const [giftOnly, setGiftOnly] = useState(false);
  // Also picks the words for an empty list: a search without a match says that there is no record,
  // while a list without a search word invites the visitor to be the first.
  const [keyword, setKeyword] = useState("");
  // Closing changes only isVisible and keeps the record. If the record went too, SoloRecordModal
  // would return null at once instead of letting its modal close with the card still in it.
  const [sheet, setSheet] = useState<{ isVisible: boolean; record?: SheetRecord }>({
    isVisible: false,
  });
  // Built anew on each render, so it carries the current filters in its key.
  const ranking = soloRanking(mission.id, giftOnly, keyword);
  const list = useInfiniteList(ranking);
  const floating = useFloatingFooter();
  const inset = useBottomInset();
  useMissionSocket(mission.id);

  // Reloads the ranking with the filters in use at that moment. SoloMyState gets the same
  // function, so a refresh from there reaches this list too.
  const resetRanks = () => reloadQuietly(ranking);
  const openSheet = (record: SheetRecord) => setSheet({ isVisible: true, record });

  // On coming back there may be a new entry, and one fewer remaining.
  useOnReturn(() => {
    // The callback runs as an effect event, so it sees the filters of the latest render although
    // the focus listeners are registered just once. The first focus of the page does not count as
    // a return, which avoids loading twice at the start.
    resetRanks();
    getMission();
  });

  return (
    <FormFrame clearance={300}>
      <PagedList
        list={list}
        renderScrollComponent={FormScrollView}
        onEndReachedThreshold={0.4}
        onScroll={floating.onScroll}
        ListHeaderComponent={
          <>
            <MissionCarousel mission={mission} />
            <MissionContents mission={mission} />
            <SoloMyState mission={mission} recordRefresh={resetRanks} onOpen={openSheet} />
            <Base role="heading" size={36} isBold style={classes("mx-38 mt-40 mb-20")}>
              랭킹
            </Base>
            <SoloMaximumRegister missionId={mission.id} onOpen={openSheet} />
            <GiftFilter active={giftOnly} onToggle={() => setGiftOnly(!giftOnly)} />
            <View style={classes("mx-28 mb-20")}>
              <SoloSearchInput
                keyword={keyword}
                setKeyword={setKeyword}
                placeholder="이름을 검색해주세요."
              />
            </View>
          </>
        }
        renderItem={({ item }) => <SoloRankingCard solo={item} onPress={() => openSheet(item)} />}
        empty={
          <View style={classes("pb-240")}>
            <EmptyBox
              text={keyword ? "참가기록이 없습니다." : "참가자가 없습니다."}
              invitation={!keyword && "최초로 도전해보세요!"}
            />
          </View>
        }
      />
      <FloatingFooter shown={floating.footer} style={{ bottom: inset + vw(40) }}>
        <StartButton mission={mission} />
      </FloatingFooter>
      <SoloRecordModal {...sheet} onCancel={() => setSheet({ ...sheet, isVisible: false })} />
    </FormFrame>
  );
}

/**
 * The props are spread into ToggleSwitch as they are, so their names have to match what it
 * expects. The label is both the visible text and the name that a screen reader gives the switch.
 */
function GiftFilter(toggle: { active: boolean; onToggle: () => void }) {
  const label = "경품해당순위만 보기";
  return (
    <View style={classes("flex-row align-center justify-flex-end gap-16 mx-38 h-90")}>
      <Base>{label}</Base>
      <ToggleSwitch
        {...toggle}
        aria-label={label}
        width={vw(90)}
        height={vw(44)}
        circleSize={vw(34)}
        activeBackgroundColor={palette.sky300}
        activeBorderColor={palette.sky300}
        inactiveBackgroundColor={palette.slate150}
        inactiveBorderColor={palette.slate150}
        inactiveColor={palette.white}
      />
    </View>
  );
}

function StartButton({ mission }: { mission: MissionInfo }) {
  const certification = useCertifications();
  // A mission without a progress value counts as closed, so the button is locked rather than open
  // by mistake. Besides "close" and "yet", each value means that entries are accepted.
  const { progress = "close", remaining } = mission;
  const isEnded = progress === "close";

  // Certification is checked first, so a member without it is asked for it even when no entries
  // remain.
  function goToMissionSoloRegist() {
    // A missing number of remaining entries is read as 1 and lets the member through; 0 stops at
    // the toast. The mission travels along as a route parameter.
    if (!certification.check()) certification.open();
    else if ((remaining ?? 1) < 1) flash("남은조가 없습니다.");
    else navigate("MissionSoloRegist", { mission });
  }

  // Before the contest starts there is no button at all, unlike after its end, when a grey one
  // stays. The return has to come after useCertifications, because a hook may not be skipped when
  // progress changes.
  if (progress === "yet") return null;
  return (
    <ScaleButton
      disabled={isEnded}
      style={classes(
        `align-self-center w-400 h-100 rounded-50 flex-center ${isEnded ? "bg-gray700" : "bg-red"}`,
      )}
      onPress={goToMissionSoloRegist}
    >
      <Base size={32} isBold color={palette.white}>
        {isEnded ? "종료" : "참가하기"}
      </Base>
    </ScaleButton>
  );
}
