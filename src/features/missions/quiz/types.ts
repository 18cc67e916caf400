import type { Id } from "@/core/wire";

export interface QuizInfo {
  quizId: Id;
  /** "F" while the member has not solved the quiz. */
  isResolved: string;
  landingPageUrl?: string | null;
}

export interface QuizAnswerResult {
  /** The server's message on the answer. */
  result: string;
  isCorrect: boolean;
  /** A reward is left for a right answer. */
  isExist: boolean;
}

export interface QuizWinner {
  name: string;
  nickName: string;
  giftPin: number;
  picture?: string | null;
}

export interface QuizRewardClaim {
  quizId: Id;
}

export interface QuizReward {
  receivedPin: number;
}
