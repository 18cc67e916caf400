/** The two kinds of phones that the servers and the outside companies know. */
export type PhoneSystem = "ios" | "android";
