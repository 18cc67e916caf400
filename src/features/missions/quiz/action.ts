import type { MissionProgress } from "../types";
import type { QuizInfo } from "./types";

/** The text of the page's button, and what a press does; without `press` it is disabled. */
export function quizAction(
  progress: MissionProgress | undefined,
  quiz: Omit<QuizInfo, "quizId">,
): { text: string; press?: "answer" | "productPage" } {
  if (progress === "yet") return { text: "곧 퀴즈에 참여하실 수 있어요~" };
  if (progress === "close")
    return quiz.landingPageUrl
      ? { text: "제품페이지로 이동하기~", press: "productPage" }
      : { text: "퀴즈가 종료되었어요~" };
  return quiz.isResolved === "F"
    ? { text: "정답입력하기", press: "answer" }
    : { text: "참가를 완료했어요!" };
}
