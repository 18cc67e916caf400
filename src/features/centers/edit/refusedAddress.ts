/** A refusal of the managers names the address that no member has in parentheses. */
export const refusedAddress = (message = ""): string | undefined => /\((.+)\)/s.exec(message)?.[1];
