export {
  MemberModal,
  type MemberModalHandle,
  type MemberModalProps,
  type PopupMember,
} from "./member/MemberModal";
export { type ChatRequest, requestChat } from "./member/requestChat";
