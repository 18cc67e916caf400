/*
 * Shows a survey and sends its answers. `SurveyForm` holds the answers in one map keyed by
 * `poll_idx`, and `Question` only displays its part of it. A press or typed text comes back as a
 * step, a function from the old answer to the new one, which `change` applies to the map.
 * `progressOf` works out the counts and validity from that map on each render, and these feed the
 * button.
 */
import { useState } from "react";
import { Keyboard } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { answerTo, isFreeText, progressOf, tick, toSubmission, write } from "./answers";
import type { Answer, Answers } from "./answers";
import { PollPage } from "./PollPage";
import { useSubmitSurvey } from "./queries";
import { AnswerField, ChoiceRow, QuestionCard } from "./QuestionCard";
import { SubmittedModal } from "./SubmittedModal";
import type { PollQuestion, Survey } from "./types";

export function SurveyForm({ survey: { detail, qaList } }: { survey: Survey }) {
  const [answers, setAnswers] = useState<Answers>({});
  const [isSent, setIsSent] = useState(false);
  const send = useSubmitSurvey();
  // Derived instead of stored, so the label can't lag behind the answers: 2 answered of 5 required
  // reads "제출하기 (2/5)".
  const { answered, required, isValid } = progressOf(qaList, answers);

  // The step runs inside the updater, on the newest map. Focusing a field and typing in it can
  // queue two steps before the next render, and the second then builds on the first instead of
  // overwriting it.
  function change(question: PollQuestion, step: (answer: Answer) => Answer) {
    setAnswers((all) => ({ ...all, [question.Q.poll_idx]: step(answerTo(question, all)) }));
  }

  // Makes no check of its own and relies on the button being disabled until `isValid`. After a
  // failure `isSent` stays false and the answers remain, so the user can try again.
  function submit() {
    Keyboard.dismiss();
    send.mutate(toSubmission(qaList, answers), { onSuccess: () => setIsSent(true) });
  }

  return (
    <PollPage
      heading={
        <>
          <Base size={45} isBold role="heading">
            {detail.title}
          </Base>
          <Base size={30} color={palette.dark100} numberOfLines={6} style={classes("mt-16 lh-44")}>
            {detail.description}
          </Base>
        </>
      }
      button={{
        label: `제출하기 (${answered}/${required})`,
        validColors: palette.red,
        isValid,
        disabled: !isValid,
        isSubmitting: send.isPending,
        submit,
      }}
    >
      {qaList.map((question) => (
        <Question
          key={question.Q.poll_idx}
          question={question}
          answer={answerTo(question, answers)}
          onChange={(step) => change(question, step)}
        />
      ))}
      {isSent && (
        <SubmittedModal>
          <Base size={30} isBold>
            설문에 참여해주셔서 감사합니다.
          </Base>
        </SubmittedModal>
      )}
    </PollPage>
  );
}

interface QuestionProps {
  question: PollQuestion;
  answer: Answer;
  /**
   * Takes a function, not a finished answer, because the `answer` prop may be older than the state
   * by the time it is applied.
   */
  onChange: (step: (answer: Answer) => Answer) => void;
}

/**
 * A question without `A` shows no rows. The text field appears for a free-text question, or beside
 * the choices when `writable` is "T". These flags are strings, so they are compared with "T"; a
 * bare truth test would accept other non-empty values too.
 */
function Question({ question, answer, onChange }: QuestionProps) {
  const { Q, A } = question;
  const isMultiple = Q.multiple === "T";
  return (
    <QuestionCard
      title={Q.question}
      size={28}
      isRequired={Q.required === "T"}
      isMultiple={isMultiple}
    >
      {A?.map(({ pa_idx, answer: label }) => (
        <ChoiceRow
          key={pa_idx}
          label={label}
          isMultiple={isMultiple}
          isTicked={answer.ticked.includes(pa_idx)}
          onPress={() => onChange((before) => tick(question, before, pa_idx))}
        />
      ))}
      {(isFreeText(question) || Q.writable === "T") && (
        <AnswerField
          aria-label={Q.question}
          placeholder={Q.placeholder ?? ""}
          value={answer.text}
          onChangeText={(text) => onChange((before) => write(question, before, text))}
          onFocus={() => {
            // On a single-choice question, entering the field already counts as a step, before a
            // letter is typed. Free-text and multiple-choice questions are left as they are until
            // the text changes.
            if (!isFreeText(question) && !isMultiple) onChange((before) => write(question, before));
          }}
        />
      )}
    </QuestionCard>
  );
}
