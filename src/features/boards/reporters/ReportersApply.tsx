/*
 * Loads the questions of the reporter application, then collects a bowling centre, the replies and
 * two consents, and sends them. The centre lives in the route's parameters, since the picker is
 * told to navigate to "ReportersApply", while replies and consents are state of `Form`. Each
 * render turns them into `application` through `toApplication`; as long as that is `undefined`,
 * the button counts as invalid and nothing is sent. A successful send sets `isSent`, which mounts
 * the closing modal.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { Keyboard } from "react-native";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useLeaveOnFailure } from "@/core/navigation/useLeaveOnFailure";
import { palette } from "@/core/palette";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { openCenterPicker } from "@/features/centers/shared/centerPicker";
import { Base } from "@/ui/Base";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ListNotice } from "@/ui/lists/ListNotice";
import { Touch } from "@/ui/Touch";

import { PollPage } from "../surveys/PollPage";
import { SubmittedModal } from "../surveys/SubmittedModal";
import type { PollQuestion } from "../surveys/types";
import { toApplication, type ApplicationForm } from "./application";
import { ApplicationQuestion } from "./ApplicationQuestion";
import { Consents } from "./Consents";
import { reporterQuestionsQuery, useApplyAsReporter } from "./queries";

const PICK_CENTER = "볼링장을 선택해주세요.";

export default function ReportersApply({ route }: RootScreenProps<"ReportersApply">) {
  // `isLoadingError` is true only when the first load fails. A later refetch that fails keeps the
  // questions already shown, so it doesn't throw the user out of a half-filled form.
  const { data: questions, isLoadingError } = useQuery(reporterQuestionsQuery());
  useLeaveOnFailure(isLoadingError);

  if (!questions) return null;
  // An empty list is a real answer and gets a notice, unlike `undefined` above, which means still
  // loading or failed.
  if (questions.length === 0)
    return <ListNotice kind="empty">등록된 지원서 문항이 없습니다.</ListNotice>;
  // `Form` mounts only once there are questions. A newly picked centre arrives as a changed prop,
  // which leaves the replies and consents in its state untouched.
  return <Form questions={questions} center={route.params?.center} />;
}

interface FormProps extends Pick<ApplicationForm, "center"> {
  questions: PollQuestion[];
}

function Form({ questions, center }: FormProps) {
  // Starts empty and gains an entry when a question is first answered. `errorOf` treats a missing
  // entry like an empty reply.
  const [replies, setReplies] = useState<ApplicationForm["replies"]>({});
  const [consents, setConsents] = useState({ accept: false, accept2: false });
  // Holds messages back until the first press of the button. It isn't reset, so from then on each
  // message comes and goes with the value it concerns.
  const [showsErrors, setShowsErrors] = useState(false);
  const [isSent, setIsSent] = useState(false);
  const apply = useApplyAsReporter();
  // A shared link leads guests here, too.
  const asMember = useMemberAction("로그인 후에 지원 가능합니다.");
  const application = toApplication(questions, { center, replies, ...consents });

  function submit() {
    Keyboard.dismiss();
    // Comes before the check of `application`, so that pressing the button on an incomplete form
    // shows what is missing. For the same reason the button gets no `disabled` here.
    setShowsErrors(true);
    // The member check comes last: a guest with gaps in the form sees the errors first, and
    // `asMember` is reached only with a complete application.
    if (application)
      asMember(() => apply.mutate(application, { onSuccess: () => setIsSent(true) }));
  }

  return (
    <PollPage
      heading={
        <>
          <Base size={36} isBold role="heading">
            토브린리포터 지원하기
          </Base>
          <Touch
            style={classes("flex-row align-center h-90 mt-24 border-bottom-4 border-black")}
            onPress={() => openCenterPicker({ navigate: "ReportersApply", noCreate: true })}
          >
            <Base size={30} isBold={Boolean(center)} numberOfLines={1} style={classes("flex")}>
              {center?.center_name ?? PICK_CENTER}
            </Base>
            <SmallIcon type="arrow-right" />
          </Touch>
          {showsErrors && !center && <InvalidFeedback>{PICK_CENTER}</InvalidFeedback>}
        </>
      }
      button={{
        label: "제출하기",
        validColors: palette.blue,
        isValid: Boolean(application),
        isSubmitting: apply.isPending,
        submit,
      }}
    >
      {questions.map((question) => (
        <ApplicationQuestion
          key={question.Q.poll_idx}
          question={question}
          reply={replies[question.Q.poll_idx]}
          showsError={showsErrors}
          onChange={(reply) => setReplies((all) => ({ ...all, [question.Q.poll_idx]: reply }))}
        />
      ))}
      <Consents
        given={consents}
        onToggle={(name) => setConsents((all) => ({ ...all, [name]: !all[name] }))}
      />
      {isSent && (
        <SubmittedModal>
          <Base size={30} isBold style={classes("text-center lh-46")}>
            {"토브린 2기리포터에 지원해 주셔서\n감사합니다.\n"}
            <Base size={24} color={palette.blue}>
              선정 발표일 : 2021년 2월 25일(목)
            </Base>
          </Base>
        </SubmittedModal>
      )}
    </PollPage>
  );
}
