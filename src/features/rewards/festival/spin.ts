import { failureOf, messageOf } from "@/core/api/client";

export const ALREADY_SPUN = "오늘은 이미 참여하셨군요!\n내일 다시 참여하실 수 있어요";

/** Servers name the reason in the code or in the message. */
export function isRefusedAs(reason: "exceeded" | "soldout", error: unknown): boolean {
  const { code, errorCode, message } = failureOf(error);
  return [code, errorCode, message].some((text) => String(text).includes(reason));
}

/** The toast of a failed spin; being sold out has a dialog instead. */
export function spinFailureText(error: unknown): string | undefined {
  if (isRefusedAs("soldout", error)) return undefined;
  if (isRefusedAs("exceeded", error)) return ALREADY_SPUN;
  return messageOf(error) || "오류가 발생했습니다.";
}
