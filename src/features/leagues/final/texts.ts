/*
 * Wording about the final shared by the modal, the buttons and the group card.
 */
import dayjs from "dayjs";

export const invitationText = (startedAt: string) =>
  `결선 게임은 ${dayjs(startedAt).format("MM-DD, HH:mm")}에 진행됩니다.\n결선 참가비를 결제해주세요😃`;

export const dropQuestion = (name: string) => `${name}님,\n결선을 포기하시겠습니까?😥`;

export const DROP_CONSEQUENCES =
  "후순위참가자에게 결선진출권이 양도되며,\n시상의 기회도 사라지게 됩니다.";
