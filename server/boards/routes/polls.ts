/*
 * Hands out the questions of surveys and of the reporter application, and takes the replies. Each
 * route finds its poll in the store and refuses with 404 when there is none. The detail routes
 * pass requireUnanswered before they show questions; the apply routes leave the replies to
 * answerPoll.
 */
import { z } from "zod";

import type {
  ReporterApplication,
  ReporterQuestionsAnswer,
} from "../../../src/features/boards/reporters/types.ts";
import type {
  SurveyAnswer,
  SurveyRequest,
  SurveySubmission,
} from "../../../src/features/boards/surveys/types.ts";
import { type Fields, id } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { one, sql, type Sql } from "../../store.ts";
import { answerPoll, findPoll, requireUnanswered } from "../polls.ts";
import { reporterQuestion, surveyQuestion } from "../polls.ts";

const choiceOrText = z.union([z.int(), z.string().max(1000)]);

/**
 * The kind is fixed here, so the id of a reporter poll ends in the same 404.
 */
const surveyWhere = (which: Sql) =>
  findPoll(sql`kind = 'survey' and ${which}`) ??
  refuse("존재하지 않는 설문입니다.", { status: 404 });

const surveyRequest = z.object({ pg_idx: id } satisfies Fields<SurveyRequest>);

api("poll/detail", { body: surveyRequest }, ({ body, member }): SurveyAnswer => {
  const survey = surveyWhere(sql`id = ${body.pg_idx}`);
  requireUnanswered(survey, member.id);
  const { title, description, questions } = survey;
  return { data: { poll: { title, description }, qa_list: questions.map(surveyQuestion) } };
});

const submission = z.record(
  z.string(),
  z.union([z.string().max(1000), z.array(choiceOrText)]),
) satisfies z.ZodType<SurveySubmission>;

api("poll/apply", { body: submission }, ({ body, member }) => {
  // The body names no survey, so the first question id in it has to find one: {"11": [110]} leads
  // to the survey that holds question 11. Keys arrive as strings while the ids are numbers in the
  // JSON, hence the cast.
  const [questionId = ""] = Object.keys(body);
  const survey = surveyWhere(sql`exists (
    select 1 from json_each(questions) where cast(value ->> 'id' as text) = ${questionId})`);
  answerPoll(survey, member.id, body);
});

const recruitment = () =>
  findPoll(sql`kind = 'reporter'`) ?? refuse("리포터 모집 기간이 아닙니다.", { status: 404 });

// The recruiting post shows only after this has been answered, to guests too.
api("reporter/detail", { guest: true }, ({ member }): ReporterQuestionsAnswer => {
  const poll = recruitment();
  requireUnanswered(poll, member?.id);
  return { data: { qa_list: poll.questions.map(reporterQuestion) } };
});

const consent = z.literal(true, "동의가 필요합니다.");
/**
 * Replies lie beside the named fields, under their question ids, and catchall checks them.
 * center_idx 1 with "21": 210 becomes centerId 1 and replies {"21": 210}; the other named fields
 * are checked, then dropped.
 */
const application = z
  .object({
    center_idx: id,
    center_name: z.string().nullish(),
    isETC: z.record(z.string(), z.boolean()),
    accept: consent,
    accept2: consent,
  } satisfies Fields<ReporterApplication>)
  .catchall(choiceOrText)
  .transform(({ center_idx, center_name, isETC, accept, accept2, ...replies }) => ({
    centerId: center_idx,
    replies,
  }));

api("reporter/apply", { body: application }, ({ body: { centerId, replies }, member }) => {
  // Comes before the answer is written, because its center_id must refer to an existing center.
  if (!one`select 1 from centers where id = ${centerId}`) refuse("볼링장을 선택해주세요.");
  answerPoll(recruitment(), member.id, replies, centerId);
});
