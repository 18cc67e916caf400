const atom = String.raw`[^\s<>()[\].,;:@"]+`;

/** The `pattern` rule of a field that takes an e-mail address. */
export const emailPattern = {
  value: new RegExp(String.raw`^(${atom}(\.${atom})*|".+")@(${atom}\.)+[^\s<>()[\].,;:@"]{2,}$`),
  message: "이메일 형식이 아닙니다.",
};
