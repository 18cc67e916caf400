/*
 * Lists the screens of club meetups and games: looking at one, dividing teams, entering scores,
 * editing and creating. Inside a stack, club and game come from the parameters of the stack; the
 * two create screens get the club directly.
 */
import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import type { Screen } from "../support/screen.ts";

const club = { club_idx: String(clubs.own) };
/**
 * Ids are strings in these rows, while the lane screens give the same kind of stack numbers.
 */
const today = { MeetupNavigation: { ...club, game_idx: String(games.meetupToday) } };
/**
 * This meetup goes with the joined club, not the own one, so club and game have to be changed
 * together.
 */
const toAnswer = {
  MeetupNavigation: { club_idx: String(clubs.joined), game_idx: String(games.meetupToAnswer) },
};

export const screens: Screen[] = [
  { path: "MeetupNavigation/Show", stacks: toAnswer, shows: "시험 끝! 벙개", guest: "signIn" },
  {
    path: "MeetupNavigation/Show",
    variant: "started",
    stacks: today,
    shows: "기록수정하기",
    guest: "signIn",
  },
  {
    path: "MeetupNavigation/Deploy",
    stacks: today,
    params: { game_seq: "3", teams_count: "3" },
    shows: "민준친구",
    guest: "signIn",
  },
  {
    path: "MeetupNavigation/Record",
    stacks: today,
    params: { game_seq: "1" },
    shows: "핸디 미포함 점수를 입력해주세요!",
    guest: "signIn",
  },
  { path: "MeetupNavigation/Edit", stacks: today, shows: "아침 팀전", guest: "signIn" },
  { path: "MeetupNavigation/EditAttendee", stacks: today, shows: /민준친구/, guest: "signIn" },
  { path: "MeetupNavigation/UnauthCreate", stacks: today, shows: "저장하기", guest: "signIn" },
  { path: "MeetupCreate", params: club, shows: "잠실 스트라이크센터", guest: "signIn" },
  { path: "GamesCreate", params: club, shows: "잠실 스트라이크센터", guest: "signIn" },
  {
    path: "GamesNavigation/Edit",
    stacks: { GamesNavigation: { ...club, game_idx: String(games.toAnswer) } },
    shows: /정기 모임/,
    guest: { shows: /로그인/ },
  },
];
