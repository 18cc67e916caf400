import { setting } from "../core/settings.ts";
import { refuse } from "../refusal.ts";

const forbiddenWords = setting("forbidden-words", ["바보", "멍청이", "운영자", "관리자"]);

/** Blanks and marks between the letters do not hide a word. */
export function refuseForbiddenWords(text: string): void {
  const letters = text.replace(/[^\p{L}\p{N}]/gu, "").toLowerCase();
  if (forbiddenWords.read().some((word) => letters.includes(word.toLowerCase())))
    refuse("사용할 수 없는 단어가 포함되어 있습니다.");
}

/** A name for use inside a club, without the blanks around it; any other is refused. */
export function checkedNickName(typed: string): string {
  const nickName = typed.trim();
  if (nickName === "") refuse("클럽 닉네임을 입력해주세요.");
  if (nickName.length > 6) refuse("클럽 닉네임이 6글자보다 많습니다.");
  refuseForbiddenWords(nickName);
  return nickName;
}
