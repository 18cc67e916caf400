export {
  MemberModal,
  type MemberModalHandle,
  type MemberModalProps,
  type PopupMember,
} from "./member/MemberModal";
export { type ChatRequest, requestChat } from "./member/requestChat";
/** For notices, pictures and read marks that other features write into rooms. */
export { addMessage, fetchRoom, pushMessage, writeReadMark } from "./queries";
export type { ChatMessage, ChatReadMark } from "./records";
export { timestamp } from "./times";
