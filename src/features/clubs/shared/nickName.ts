export const NICK_NAME_LENGTH = 6;

export const FORBIDDEN_WORD = "사용할 수 없는 단어가 포함되어 있습니다.";

/** What is wrong with the length of a club nickname. Its words are judged by `hasForbiddenWord`. */
export function nickNameError(nickName: string): string | undefined {
  if (nickName.trim() === "") return "클럽 닉네임을 입력해주세요.";
  if (nickName.length > NICK_NAME_LENGTH)
    return `클럽 닉네임이 ${NICK_NAME_LENGTH}글자보다 많습니다.`;
  return undefined;
}
