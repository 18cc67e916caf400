/*
 * Shows one question of the reporter application as a free text field or as a list of choices. It
 * keeps no state: the reply comes in from the parent, and each tap or keystroke sends back a whole
 * new reply, so picking another choice replaces typed text.
 */
import { classes } from "@/core/styles";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";

import { isFreeText } from "../surveys/answers";
import { AnswerField, ChoiceRow, QuestionCard } from "../surveys/QuestionCard";
import type { PollChoice, PollQuestion } from "../surveys/types";
import { errorOf, ETC, isEtcChoice, type Reply } from "./application";

interface ApplicationQuestionProps {
  question: PollQuestion;
  reply: Reply | undefined;
  showsError: boolean;
  onChange: (reply: Reply) => void;
}

export function ApplicationQuestion(props: ApplicationQuestionProps) {
  const { question, reply, showsError, onChange } = props;
  const { Q, A } = question;
  // A reply's value may be a choice id, while the field needs a string; no reply yet gives an
  // empty field.
  const text = String(reply?.value ?? "");
  const error = showsError ? errorOf(question, reply) : undefined;

  // A tap on the ETC choice sends an empty value with isETC set, and the next render puts a
  // focused text field in place of its row. The strict test against false matters: with no reply
  // isETC is undefined and no row is ticked, and a typed "12" never ticks the choice with id 12.
  function renderChoice(choice: PollChoice) {
    const isETC = isEtcChoice(choice);
    return isETC && reply?.isETC ? (
      <AnswerField
        key={choice.pa_idx}
        autoFocus
        placeholder={ETC}
        value={text}
        onChangeText={(value) => onChange({ value, isETC })}
      />
    ) : (
      <ChoiceRow
        key={choice.pa_idx}
        label={choice.answer}
        isTicked={reply?.isETC === false && reply.value === choice.pa_idx}
        onPress={() => onChange({ value: isETC ? "" : choice.pa_idx, isETC })}
      />
    );
  }

  return (
    <QuestionCard title={Q.title} size={30} isRequired={Boolean(Q.must)}>
      {isFreeText(question) ? (
        <AnswerField
          aria-label={Q.title}
          placeholder="직접입력"
          value={text}
          onChangeText={(value) => onChange({ value, isETC: false })}
        />
      ) : (
        A?.map(renderChoice)
      )}
      {error && <InvalidFeedback style={classes("mt-4")}>{error}</InvalidFeedback>}
    </QuestionCard>
  );
}
