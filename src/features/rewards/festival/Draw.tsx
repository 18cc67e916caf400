/*
 * Shows the draw rounds in a carousel with one button that acts on the round in view. The round's
 * progress picks the button's look and, once pressed, what happens: a closed round loads its
 * winners, a running one goes through the certification and pin checks before the entry is sent.
 * The parent owns the queries, the mutation and the dialogs, while the carousel part keeps only
 * its position. A successful entry opens the notice through local state.
 */
import { useQuery } from "@tanstack/react-query";
import dayjs from "dayjs";
import { useState } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { palette } from "@/core/palette";
import { useCertifications } from "@/core/prompts/useCertifications";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { LoopCarousel } from "@/ui/LoopCarousel";
import { ScaleButton } from "@/ui/ScaleButton";

import { DrawNotice, NoticeLine } from "../shared/DrawNotice";
import { DrawResultModal, useDrawWinners } from "../shared/DrawResultModal";
import { DrawTooltip } from "../shared/DrawTooltip";
import { useChargePin } from "../shared/useChargePin";
import { FestivalImages, useFestivalImages } from "./FestivalImages";
import { drawRoundsQuery, useEnterRound } from "./queries";
import { RoundCard } from "./RoundCard";
import type { DrawRound } from "./types";
import { useBalanceRefresh } from "./useBalanceRefresh";

/** The festival's draw: members enter the running round, and look at the winners of closed ones. */
export function Draw() {
  const images = useFestivalImages("draw");
  const { data: rounds = [] } = useQuery(drawRoundsQuery());
  const entry = useEnterRound();
  const { getWinners, isLoading, resultModal } = useDrawWinners();
  const asMember = useMemberAction();
  const certification = useCertifications();
  const chargePin = useChargePin();
  // Drives the confirmation notice only; it is not a record of which rounds were entered.
  const [hasEntered, setEntered] = useState(false);

  useBalanceRefresh();

  // The gates run in order and the first that stops the member opens its own dialog. Winners come
  // first because looking at them needs neither certification nor pins.
  function drawAction(round: DrawRound) {
    if (round.progress === "close") return getWinners(round.id);
    if (!certification.check()) return certification.open();
    // A true result means the balance does not cover the round's price.
    if (chargePin.check(round.needBluepin)) return chargePin.open();
    // The request can succeed and still answer "short", so a balance that passed the check above
    // may be turned down here. That answer opens the same charge dialog instead of the
    // confirmation.
    entry.mutate(round, {
      onSuccess: (answer) => (answer === "short" ? chargePin.open() : setEntered(true)),
    });
  }

  return (
    <View>
      <FestivalImages images={images.top} />
      {rounds.length > 0 && (
        <Rounds
          rounds={rounds}
          isBusy={isLoading || entry.isPending}
          onPress={(round) => asMember(() => drawAction(round))}
        />
      )}
      <FestivalImages images={images.bottom} />

      <DrawNotice
        isVisible={hasEntered}
        close={() => setEntered(false)}
        title="🎳 응모가 완료되었습니다."
      >
        <NoticeLine>행운을 빌어요🍀</NoticeLine>
      </DrawNotice>
      <DrawResultModal {...resultModal} />
    </View>
  );
}

/**
 * Finds the first round whose start is before now and whose end is after it; both bounds are
 * exclusive.
 */
function currentRound(rounds: DrawRound[]): number {
  const time = now();
  const index = rounds.findIndex(
    ({ startedAt, endedAt }) => dayjs(startedAt).isBefore(time) && dayjs(endedAt).isAfter(time),
  );
  // When no round is running, findIndex gives -1 and the carousel starts at the first round.
  return Math.max(index, 0);
}

/**
 * Keyed by the button state worked out in Rounds, so a new state needs an entry here.
 */
const buttons = {
  yet: { text: "오픈예정입니다.", look: "bg-sky500" },
  close: { text: "당첨자 확인하기", look: "bg-dark-blue" },
  running: { text: "응모하기", look: "bg-blue" },
};

interface RoundsProps {
  rounds: DrawRound[];
  /**
   * True while winners load or an entry is on its way, which keeps a second press from starting
   * another request.
   */
  isBusy: boolean;
  onPress: (round: DrawRound) => void;
}

/**
 * Must be mounted with a filled list, since the starting round is picked on the first render. The
 * parent waits for the rounds for this reason.
 */
function Rounds({ rounds, isBusy, onPress }: RoundsProps) {
  // Computed once, so the carousel's starting item stays the same when the rounds are fetched
  // again or the clock passes a boundary.
  const [first] = useState(() => currentRound(rounds));
  // Follows the carousel before it settles, so the button already matches the round that is
  // sliding in.
  const [shown, setShown] = useState(first);
  const round = rounds[shown];
  // A newly fetched list may be shorter than the position shown.
  if (!round) return null;
  // Any progress other than "yet" or "close" counts as running.
  const state = round.progress === "yet" || round.progress === "close" ? round.progress : "running";

  return (
    <View style={classes("py-50 bg-slate50")}>
      <LoopCarousel
        data={rounds}
        width={vw(720)}
        itemWidth={Math.round(vw(550))}
        firstItem={first}
        onBeforeSnapToItem={setShown}
        renderItem={({ item, index }) => <RoundCard round={item} number={index + 1} />}
      />
      <View style={classes("mt-n50")}>
        <ScaleButton
          disabled={state === "yet" || isBusy}
          style={classes(`h-110 mx-110 rounded-100 flex-center ${buttons[state].look}`)}
          onPress={() => onPress(round)}
        >
          <Base size={30} isBold color={palette.white}>
            {buttons[state].text}
          </Base>
        </ScaleButton>
        {state === "running" && (
          <DrawTooltip
            top="n70"
            right={40}
            width={280}
            bgColor="dark-blue"
            text={`${KrCurrency(round.applyCount)}명 참가중`}
          />
        )}
      </View>
    </View>
  );
}
