/*
 * Shows a draw mission and leads a member from the button at the bottom through buying entries to
 * the result. The button opens the entry sheet through the `applyDraw` slice, or fetches the
 * winners once the draw is closed. A finished purchase comes back through `updateApplyInfo`, which
 * moves the shown count and picks the next dialog; an advertisement watched to its end comes back
 * through `handleAdClosed`. A single `dialog` state drives the three entry dialogs, so no two of
 * them are open together.
 */
import { useState } from "react";
import { ScrollView } from "react-native";

import { palette } from "@/core/palette";
import { useCertifications } from "@/core/prompts/useCertifications";
import { modalShow } from "@/core/store/slices/applyDraw";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { DrawResultModal, useDrawWinners } from "@/features/rewards/shared/DrawResultModal";
import { DrawTooltip } from "@/features/rewards/shared/DrawTooltip";
import { Base } from "@/ui/Base";
import { FloatingFooter } from "@/ui/lists/FloatingFooter";
import { useFloatingFooter } from "@/ui/lists/useScrollActions";
import { ScaleButton } from "@/ui/ScaleButton";

import { MissionCarousel } from "../shared/MissionCarousel";
import type { MissionInfo } from "../types";
import { DrawApplyAdModal } from "./DrawApplyAdModal";
import { DrawApplyModal } from "./DrawApplyModal";
import { DrawContents } from "./DrawContents";
import { DrawApplyAdSuccessModal, DrawApplySuccessModal } from "./successModals";
import type { ApplyInfo } from "./types";

/** The page of a mission in which members buy entries for a prize draw. */
export function DrawShow({ mission }: { mission: MissionInfo }) {
  // A mission without `progress` is treated as closed: it offers the winners and takes no entries.
  const {
    id,
    title,
    needBluepin,
    registLimit,
    registLimitCount,
    draw,
    progress = "close",
  } = mission;
  const dispatch = useAppDispatch();
  const certification = useCertifications();
  const { footer, onScroll } = useFloatingFooter();
  const { getWinners, resultModal } = useDrawWinners();
  // Kept apart from `dialog`, so the numbers stay in place after a dialog is told to close.
  const [lastEntry, setLastEntry] = useState({ userApplyCount: 0, userApplyBluepin: 0 });
  const [dialog, setDialog] = useState<"offer" | "entered" | "rewarded">();

  // Entries made here move the count on, until the record is loaded again.
  const [applyCount, setApplyCount] = useState(draw?.applyCount ?? 0);
  const [countedDraw, setCountedDraw] = useState(draw);
  // Compared by identity, so a newly loaded record resets the count even if its numbers are the
  // same. Entries added here are then not counted twice. Setting state in render ends after one
  // extra pass, since both are equal by then.
  if (draw && draw !== countedDraw) {
    setCountedDraw(draw);
    setApplyCount(draw.applyCount);
  }

  const isClosed = progress === "close";

  // The order of the checks matters: winners can be seen without certification, but entering needs
  // it. A member who lacks it is sent to certify, and must press again afterwards.
  function drawAction() {
    if (isClosed) return getWinners(id);
    if (!certification.check()) return certification.open();
    dispatch(
      modalShow({ applyDrawItem: { id, title, needBluepin, registLimit, registLimitCount } }),
    );
  }

  // A total from the server wins; 0 means that none was told, and the new entries are added
  // instead. With 120 shown and 3 bought, a total of 125 gives 125, and 0 gives 123.
  function updateApplyInfo({ applyCount, memberisAd, ...entry }: ApplyInfo) {
    setApplyCount((count) => applyCount || count + entry.userApplyCount);
    setLastEntry(entry);
    // The extra entry is offered only if the draw has advertisements and `memberisAd` is not set
    // for this member; otherwise the plain confirmation appears.
    setDialog(draw?.isAd && !memberisAd ? "offer" : "entered");
  }

  // An advertisement brings exactly one entry, and no total comes with it, so the count moves on
  // by 1. The offer has been closed just before, which lets "rewarded" stand as the last value.
  function handleAdClosed() {
    setApplyCount((count) => count + 1);
    setDialog("rewarded");
  }

  // Shared by the three entry dialogs: closing any of them clears the one state.
  const entryModal = { itemName: title, close: () => setDialog(undefined) };

  // The bottom padding leaves room for the floating footer, which is absent while `progress` is
  // "yet", hence 120 there and 300 otherwise. The entry sheet stays mounted in each stage and
  // waits for the slice to open it.
  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={classes(progress === "yet" ? "pb-120" : "pb-300")}
        onScroll={onScroll}
      >
        <MissionCarousel mission={mission} />
        <DrawContents mission={mission} />
      </ScrollView>

      {progress !== "yet" && (
        <FloatingFooter shown={footer} style={classes("h-290 pt-70 align-center")}>
          <ScaleButton
            style={classes(
              `w-300 h-100 rounded-50 flex-center ${isClosed ? "bg-dark-blue" : "bg-red"}`,
            )}
            onPress={drawAction}
          >
            <Base size={30} isBold color={palette.white}>
              {isClosed ? "당첨자 확인하기" : "응모하기"}
            </Base>
          </ScaleButton>
          {!isClosed && (
            <DrawTooltip
              top={0}
              right={20}
              bgColor="dark-blue"
              text={`${KrCurrency(applyCount)}회 응모중`}
            />
          )}
          {isClosed && Boolean(draw?.isShowWinnerTip) && (
            <DrawTooltip top={0} right={20} bgColor="red" text="당첨자가 발표되었어요~" />
          )}
        </FloatingFooter>
      )}

      <DrawApplyModal updateApplyInfo={updateApplyInfo} />
      <DrawApplySuccessModal {...entryModal} {...lastEntry} isVisible={dialog === "entered"} />
      <DrawApplyAdModal
        {...entryModal}
        {...lastEntry}
        isVisible={dialog === "offer"}
        mission={mission}
        onAdClosed={handleAdClosed}
      />
      <DrawApplyAdSuccessModal
        {...entryModal}
        userApplyCount={1}
        isVisible={dialog === "rewarded"}
      />
      <DrawResultModal {...resultModal} />
    </>
  );
}
