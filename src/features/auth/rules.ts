const run = String.raw`[^\s<>()[\].,;:@"]+`;
const EMAIL = new RegExp(String.raw`^(${run}(\.${run})*|".+")@(${run}\.)+[^\s<>()[\].,;:@"]{2,}$`);

/** For the form-state manager, wherever an e-mail address is typed. */
export const emailRules = {
  required: "이메일을 입력해주세요.",
  pattern: { value: EMAIL, message: "이메일 형식이 아닙니다." },
};
