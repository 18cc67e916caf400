/*
 * Lists the rows for the chat list, chat rooms and chat settings. A room is opened either by its
 * own id, which is looked up on the test server, or by the id of a club.
 */
import { roomOfTwo } from "../support/chats.ts";
import type { Screen } from "../support/screen.ts";

export const screens: Screen[] = [
  {
    path: "ChatsIndex",
    shows: "잠실 스트라이커즈",
    guest: { shows: "로그인 후에 이용 가능합니다." },
  },
  {
    path: "ChatsNavigation/Show",
    stacks: { ChatsNavigation: async (server) => ({ cr_idx: await roomOfTwo(server) }) },
    shows: "레인은 제가 예약해둘게요",
    guest: "signIn",
  },
  {
    path: "ChatsNavigation/Show",
    variant: "club",
    stacks: { ChatsNavigation: { club_idx: 1 } },
    shows: "이번 주 벙개 있나요?",
    guest: "signIn",
  },
  { path: "ChatsFullView", params: { message: "아주 긴 글" }, shows: "아주 긴 글", guest: "same" },
  { path: "ChatsSettings", shows: "1:1채팅 초대를 받습니다.", guest: "signIn" },
  { path: "ChatsBlocks", shows: "시끄러운공", guest: "signIn" },
];
