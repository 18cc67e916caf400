/*
 * Runs a quiz in two steps: a right answer is recorded for the member, and a separate claim turns
 * it into a mission entry and pins. The entry is what marks the quiz as solved and what puts the
 * member on the winners' list; a right answer alone does neither. Every handler first checks that
 * the mission is a quiz.
 */
import { z } from "zod";

import type {
  QuizAnswerResult,
  QuizInfo,
  QuizReward,
  QuizRewardClaim,
  QuizWinner,
} from "../../../src/features/missions/quiz/types.ts";
import { type Fields, id, page, typed } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { payPins } from "../../rewards/pins.ts";
import { apiv2 } from "../../routes.ts";
import { paged, toFlag } from "../../serializers.ts";
import { one, run, sql } from "../../store.ts";
import { enterMission, ownCounts, remainingOf, requireOpenTo } from "../entries.ts";
import { maskedName } from "../masks.ts";
import { type Mission, requireMission } from "../missions.ts";

const hasSolved = (quiz: Mission, memberId: number) => ownCounts(quiz.id, memberId).total > 0;

/**
 * No remaining amount means no bound. Otherwise a whole reward must fit: with 10 left and a reward
 * of 20 the quiz is over.
 */
const hasRewardLeft = (quiz: Mission) => (remainingOf(quiz) ?? Infinity) >= (quiz.reward ?? 0);

/** Spaces and the case of letters make no answer wrong. */
const comparable = (answer: string) => answer.normalize().replace(/\s/g, "").toLowerCase();

apiv2.get("missions/:id/quiz", {}, ({ params, member }): QuizInfo => {
  const quiz = requireMission(params.id, "quiz");
  return {
    quizId: quiz.id,
    isResolved: toFlag(hasSolved(quiz, member.id)),
    landingPageUrl: quiz.landing_url ?? undefined,
  };
});

const search = z.object({ page, name: typed(100).default("") });

apiv2.get("missions/:id/quiz/winners", { query: search }, ({ params, query }): QuizWinner[] => {
  const quiz = requireMission(params.id, "quiz");
  const matches = sql`
    select name, nick_name as nickName, picture, ${quiz.reward ?? 0} as giftPin
    from mission_entries join members on members.id = member_id
    where mission_id = ${quiz.id} and deleted_at is null
      and (instr(lower(name), lower(${query.name})) or instr(lower(nick_name), lower(${query.name})))
    order by mission_entries.id desc`;
  return paged<QuizWinner>(matches, query.page).map((winner) => ({
    ...winner,
    name: maskedName(winner.name),
  }));
});

apiv2.get("missions/:id/quiz/answer/:answer", {}, ({ params, member }): QuizAnswerResult => {
  const quiz = requireMission(params.id, "quiz");
  requireOpenTo(quiz, member);
  // A quiz without a stored answer accepts nothing.
  const isCorrect = quiz.answer !== null && comparable(params.answer) === comparable(quiz.answer);
  // A repeated right answer is ignored instead of failing on the row that is already there.
  if (isCorrect) run`insert or ignore into quiz_answers values (${quiz.id}, ${member.id})`;
  return {
    result: isCorrect ? "정답입니다!" : "오답입니다. 다시 한번 생각해보세요!",
    isCorrect,
    isExist: hasRewardLeft(quiz),
  };
});

apiv2.post(
  "missions/:id/quiz/reward",
  { body: z.object({ quizId: id } satisfies Fields<QuizRewardClaim>) },
  ({ params, body, member }): QuizReward => {
    const quiz = requireMission(params.id, "quiz");
    // The claim trusts only the recorded answer, not the app. The id in the body must also name
    // the quiz in the path.
    const rightAnswer = one`
      select 1 from quiz_answers where mission_id = ${quiz.id} and member_id = ${member.id}`;
    if (!rightAnswer || body.quizId !== quiz.id) refuse("정답을 먼저 입력해주세요.");
    if (hasSolved(quiz, member.id)) refuse("이미 참여한 퀴즈입니다.");
    if (!hasRewardLeft(quiz)) refuse("퀴즈가 종료되었습니다.");

    // The entry comes before the payment, so whatever it refuses stops the pins too.
    enterMission(quiz, member);
    const amount = quiz.reward ?? 0;
    // The key joins quiz and member, as in "quiz:7:12", so each pair has a payment key of its own.
    payPins(member.id, {
      amount,
      title: `${quiz.title} 정답`,
      once: `quiz:${quiz.id}:${member.id}`,
    });
    return { receivedPin: amount };
  },
);
