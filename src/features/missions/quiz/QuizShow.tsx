/*
 * Shows a quiz mission with its searchable list of winners and a button for answering. QuizShow
 * loads the quiz and the winners; QuizAction leads the member from the answer box through the
 * animation to the reward. When that path ends after a claim, or the product page is opened,
 * QuizAction calls reFetch, which renews the mission, the quiz and the winners together.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { useCertifications } from "@/core/prompts/useCertifications";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { asset, picture } from "@/core/utils/images";
import { links } from "@/platform/links";
import { Base } from "@/ui/Base";
import { FormFrame, FormScrollView } from "@/ui/fields/FormPage";
import { InputSearch } from "@/ui/fields/InputSearch";
import { SubmitButton } from "@/ui/fields/SubmitButton";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { PagedList } from "@/ui/lists/PagedList";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";
import { Picture } from "@/ui/media/Picture";
import { useBottomInset } from "@/ui/modals/useBottomInset";

import { PinMark } from "../shared/drawings";
import { EmptyBox } from "../shared/EmptyBox";
import { MissionCarousel } from "../shared/MissionCarousel";
import { MissionContents } from "../shared/MissionContents";
import { reloadQuietly } from "../shared/reloadQuietly";
import type { MissionInfo } from "../types";
import { quizAction } from "./action";
import { AnswerBox, RewardAnimation, RewardDialog } from "./dialogs";
import { quizQuery, quizWinners, useClaimReward } from "./queries";
import type { QuizInfo, QuizWinner } from "./types";

/** The page of a quiz, which pays pins for the right answer. */
export function QuizShow({
  mission,
  getMission,
}: {
  mission: MissionInfo;
  getMission: () => void;
}) {
  const { data: quiz, isError, error, refetch } = useQuery(quizQuery(mission.id));
  const [keyword, setKeyword] = useState("");
  // The keyword is part of the query key, so each search has its own cached list and its own
  // pages.
  const winners = quizWinners(mission.id, keyword);
  const list = useInfiniteList(winners);

  // Fetches the quiz again when the parent passes another mission record. On mount the query is
  // already loading, and cancelRefetch false joins that request instead of cancelling and
  // restarting it.
  useEffect(() => {
    void refetch({ cancelRefetch: false });
  }, [mission, refetch]);

  function reFetch() {
    getMission();
    // Not left to the new mission record, which may fail to come or be equal to the old one.
    void refetch();
    // Reloads the winners under the current keyword, the list that is on screen.
    reloadQuietly(winners);
  }

  // Data from an earlier success stays when a refetch fails, so the failure notice replaces the
  // page only if the quiz has never loaded. During the first load the space stays blank.
  if (!quiz)
    return (
      <View style={classes("pt-200")}>
        {isError && <FailedNotice error={error} onRetry={() => void refetch()} />}
      </View>
    );

  return (
    <FormFrame clearance={300}>
      <PagedList
        list={list}
        renderScrollComponent={FormScrollView}
        onEndReachedThreshold={0.4}
        ListHeaderComponent={
          <>
            <MissionCarousel mission={mission} />
            <MissionContents mission={mission} />
            <QuizSearchInput keyword={keyword} setKeyword={setKeyword} />
          </>
        }
        renderItem={({ item, index }) => (
          <QuizRewardCard item={{ ...item, index, length: list.rows.length }} />
        )}
        empty={
          <View style={classes("pb-240")}>
            <EmptyBox
              text={keyword ? "검색결과가 없습니다." : "정답자가 없습니다."}
              invitation={!keyword && "최초로 도전해보세요!"}
            />
          </View>
        }
      />
      <QuizAction mission={mission} quiz={quiz} reFetch={reFetch} />
    </FormFrame>
  );
}

function QuizSearchInput(search: { keyword: string; setKeyword: (keyword: string) => void }) {
  return (
    <View style={classes("mx-28 mt-40 mb-20 gap-20")}>
      <Base role="heading" size={34} isBold style={classes("ml-10")}>
        🎁 정답을 축하합니다!
      </Base>
      <InputSearch {...search} placeholder="이름을 검색해주세요." />
    </View>
  );
}

/**
 * The cards together look like one white panel: the first gets the round top corners, the last the
 * round bottom ones, and a single winner gets both. The length counts the rows loaded so far, so
 * the bottom edge moves down as pages arrive.
 */
function QuizRewardCard({ item }: { item: QuizWinner & { index: number; length: number } }) {
  return (
    <View
      style={[
        classes("flex-row align-center gap-14 mx-28 px-32 py-16 bg-white"),
        item.index === 0 && classes("pt-36 rounded-top-left-40 rounded-top-right-40"),
        item.index === item.length - 1 &&
          classes("pb-36 rounded-bottom-left-40 rounded-bottom-right-40"),
      ]}
    >
      <Picture
        source={item.picture ? asset(item.picture, { w: 3800 }) : undefined}
        fallback={picture()}
        style={classes("w-60 h-60 rounded-30")}
      />
      <Base numberOfLines={1} style={classes("flex")}>
        <Base size={30} isBold>
          {item.name}
        </Base>
        ({item.nickName})
      </Base>
      <Base size={28} isBold color={palette.blue}>
        {KrCurrency(item.giftPin)}
      </Base>
      <PinMark size={vw(34)} />
    </View>
  );
}

/**
 * QuizAction does not fetch the quiz itself; it relies on reFetch for a new isResolved, which
 * changes the button after a right answer.
 */
interface QuizActionProps {
  mission: MissionInfo;
  quiz: QuizInfo;
  reFetch: () => void;
}

/** The button under the list, and the way from the answer to the reward. */
function QuizAction({ mission, quiz, reFetch }: QuizActionProps) {
  const certification = useCertifications();
  const inset = useBottomInset();
  // Goes from undefined to "answer", "animation", "reward" and back to undefined. Each dialog
  // compares it with its own value, so no two are asked to be visible at once.
  const [step, setStep] = useState<"answer" | "animation" | "reward">();
  // Every opening gets a fresh answer box.
  const [openings, setOpenings] = useState(0);
  const [receivedPin, setReceivedPin] = useState(0);
  const claiming = useClaimReward(mission.id);
  const { text, press } = quizAction(mission.progress, quiz);

  // A member who fails the certification check is sent to certification instead, and no step
  // starts. Raising the counter from 0 to 1 changes the key of AnswerBox, which remounts it
  // without the old text or error message.
  function openAnswerModal() {
    if (!certification.check()) return certification.open();
    setOpenings(openings + 1);
    setStep("answer");
  }

  function closeRewardModal() {
    setStep(undefined);
    reFetch();
  }

  // Runs when the animation ends, so the claim is sent after the animation and not with the
  // answer. The reward dialog opens only once the server has told the amount; a failed claim skips
  // it.
  function getGiftPin() {
    claiming.mutate(quiz.quizId, {
      onSuccess(reward) {
        setReceivedPin(reward.receivedPin);
        setStep("reward");
      },
      // The reload tells whether only the answer was lost; if not, the member can answer again.
      onError: closeRewardModal,
    });
  }

  // Serves both the button under the list and the reward dialog. From the button no step is open,
  // so closing only reloads the data.
  function onGoToProductPage() {
    if (quiz.landingPageUrl) void links.open(quiz.landingPageUrl);
    closeRewardModal();
  }

  // The product page handler is also passed when quizAction gives no press, but the button is
  // disabled then. Blue is kept for answering; the other states share the slate colour.
  return (
    <>
      <SubmitButton
        isValid
        validColors={press === "answer" ? palette.blue : palette.slate150}
        disabled={!press}
        submit={press === "answer" ? openAnswerModal : onGoToProductPage}
        style={{ height: vw(140) + inset }}
        buttonStyle={{ paddingBottom: inset }}
      >
        <Base size={32} isBold color={palette.white}>
          {text}
        </Base>
      </SubmitButton>
      <AnswerBox
        key={openings}
        missionId={mission.id}
        isVisible={step === "answer"}
        onClose={() => setStep(undefined)}
        onCorrect={() => setStep("animation")}
      />
      <RewardAnimation isVisible={step === "animation"} onEnd={getGiftPin} />
      <RewardDialog
        isVisible={step === "reward"}
        receivedPin={receivedPin}
        onClose={closeRewardModal}
        onProductPage={quiz.landingPageUrl ? onGoToProductPage : undefined}
      />
    </>
  );
}
