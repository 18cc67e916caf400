/*
 * Holds the three dialogs a member passes through in a quiz: the answer box, the animation for a
 * right answer and the reward. None of them opens the next; each reports through callbacks, and
 * the parent decides by isVisible which one shows. Only the answer box talks to the server,
 * through useCheckAnswer.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";

import correct from "@/assets/animations/correct.json";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Animation } from "@/ui/Animation";
import { Base } from "@/ui/Base";
import { DefaultField } from "@/ui/fields/DefaultField";
import { ConfirmModal } from "@/ui/modals/ConfirmModal";
import { ModalLayer } from "@/ui/modals/ModalLayer";
import { SimpleAcceptModal } from "@/ui/modals/SimpleAcceptModal";

import { PinMark } from "../shared/drawings";
import { useCheckAnswer } from "./queries";

interface AnswerBoxProps {
  missionId: number;
  isVisible: boolean;
  onClose: () => void;
  onCorrect: () => void;
}

export function AnswerBox({ missionId, isVisible, onClose, onCorrect }: AnswerBoxProps) {
  const [answer, setAnswer] = useState("");
  // Holds the server's message for the last wrong answer and replaces the prompt in red. It stays
  // while the member types again, until another wrong answer or a remount.
  const [wrongResult, setWrongResult] = useState<string>();
  const checking = useCheckAnswer(missionId);

  function checkAnswer() {
    // The confirm button is disabled for an empty answer, but the keyboard's submit key calls this
    // function directly.
    if (!answer) return;
    checking.mutate(answer, {
      onSuccess({ result, isCorrect, isExist }) {
        // A wrong answer keeps the box open with the message. A right one moves on only if a
        // reward is left; otherwise a flash says that the quiz has ended and the box stays.
        if (!isCorrect) setWrongResult(result);
        else if (isExist) onCorrect();
        else flash("퀴즈가 종료되었습니다.");
      },
    });
  }

  return (
    <ConfirmModal
      isVisible={isVisible}
      avoidKeyboard
      title="정답은?"
      cancel={{ text: "닫기", color: "text-dark100", onPress: onClose }}
      confirm={{
        text: "확인",
        bgColor: answer ? "bg-blue" : "bg-gray",
        disabled: !answer,
        onPress: checkAnswer,
      }}
    >
      <Base size={28} aria-live="polite" color={wrongResult ? palette.red : palette.black}>
        {wrongResult ?? "정답을 입력해주세요!"}
      </Base>
      <DefaultField
        aria-label="정답"
        bold
        fontSize={34}
        blurBordercolor={palette.blue}
        value={answer}
        onChangeText={setAnswer}
        onSubmitEditing={checkAnswer}
      />
    </ConfirmModal>
  );
}

/** After so many ms an animation that could not play counts as finished. */
const LONGEST_ANIMATION = 5000;

/**
 * Given to the back and backdrop handlers so that neither dismisses the animation. Leaving that
 * way would skip onEnd, with which the parent claims the reward.
 */
const stay = () => {};

export function RewardAnimation({ isVisible, onEnd }: { isVisible: boolean; onEnd: () => void }) {
  // The parent passes a new onEnd on each render. The effect event calls the latest one without
  // restarting the timer.
  const giveUp = useEffectEvent(onEnd);
  // The timer starts when the layer is shown, and hiding or unmounting it clears the timer, so
  // onEnd is not called late for an animation that is gone.
  useEffect(() => {
    if (!isVisible) return;
    const timer = setTimeout(() => giveUp(), LONGEST_ANIMATION);
    return () => clearTimeout(timer);
  }, [isVisible]);

  return (
    <ModalLayer isVisible={isVisible} dim={0.4} label="정답" onBack={stay} onBackdropPress={stay}>
      <Animation
        source={correct}
        loop={false}
        onAnimationFinish={isVisible ? onEnd : undefined}
        style={classes("w-720 h-720")}
      />
    </ModalLayer>
  );
}

interface RewardDialogProps {
  isVisible: boolean;
  receivedPin: number;
  onClose: () => void;
  /** For a quiz with a product page. */
  onProductPage?: () => void;
}

export function RewardDialog({
  isVisible,
  receivedPin,
  onClose,
  onProductPage,
}: RewardDialogProps) {
  const dialog = {
    isVisible,
    title: "정답입니다!",
    children: (
      <View style={classes("align-center gap-24")}>
        <View style={classes("flex-row align-center gap-16")}>
          <PinMark size={vw(64)} />
          <View style={classes("px-36 py-10 rounded-24 bg-pink30")}>
            <Base size={60} isBold>
              {receivedPin}
            </Base>
          </View>
          <Base size={32}>개</Base>
        </View>
        <Base size={28}>당첨된 핀이 지급되었습니다.</Base>
      </View>
    ),
  };

  // With a product page the member chooses between closing and going there; without one a single
  // button closes. Both forms share the title and content above.
  return onProductPage ? (
    <ConfirmModal
      {...dialog}
      cancel={{ text: "닫기", color: "text-dark100", onPress: onClose }}
      confirm={{ text: "상품보러가기", bgColor: "bg-blue200", onPress: onProductPage }}
    />
  ) : (
    <SimpleAcceptModal
      {...dialog}
      accept={{ text: "확인", bgColor: "bg-blue", onPress: onClose }}
    />
  );
}
