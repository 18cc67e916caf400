/*
 * Plays one quiz through the answer and reward endpoints with three members: an uncertified one,
 * the demo member and a second one. The right answer is remembered per member, and the claims rely
 * on that state.
 */
import { expect, test } from "vitest";

import { people } from "../../auth/demo.ts";
import { startTestServer } from "../../testing/testServer.ts";
import { missions, quizAnswer } from "../demo.ts";

const quiz = `missions/${missions.quiz}/quiz`;

test("a quiz pays only after the member's own right answer, and only once", async () => {
  await using server = await startTestServer();
  const demo = await server.signIn();
  const answer = async (text: string, token = demo) =>
    (await server.apiv2("GET", `${quiz}/answer/${encodeURIComponent(text)}`, undefined, token))
      .body;
  const claim = async (token = demo) => {
    const { body } = await server.apiv2("POST", `${quiz}/reward`, { quizId: missions.quiz }, token);
    return body.message ?? body.receivedPin;
  };

  const uncertified = await server.signIn({ memberId: people.uncertified });
  expect((await answer(quizAnswer, uncertified)).message).toBe("본인인증 후 참여할 수 있습니다.");
  // The answer travels as a part of the path, so characters with a meaning in URLs must arrive as
  // plain text.
  expect(await answer("a/b?c#d 100%")).toMatchObject({ isCorrect: false });
  expect(await claim()).toBe("정답을 먼저 입력해주세요.");

  expect(await answer(` ${quizAnswer} `)).toMatchObject({ isCorrect: true, isExist: true });
  const other = await server.signIn({ memberId: people.second });
  expect(await claim(other)).toBe("정답을 먼저 입력해주세요.");
  // Sorting compares text, so the paid 20 stands before the Korean refusal whichever claim
  // finishes first.
  expect((await Promise.all([claim(), claim()])).sort()).toEqual([20, "이미 참여한 퀴즈입니다."]);
  expect(await server.rows("select member_id, amount from pins where once like 'quiz:%'")).toEqual([
    { member_id: people.demo, amount: 20 },
  ]);
});
