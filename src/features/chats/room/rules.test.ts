/*
 * Checks how a room's messages are grouped, dated and cut, how notices change the member list, and
 * how the drawer sorts it. Two factories, `at` and `member`, fill in ordinary values, so a case
 * spells out little more than what it is about. The functions under test get these plain objects
 * directly; nothing is rendered.
 */
import { expect, test } from "vitest";

import { membersAfter, sortedMembers } from "../members";
import type { ChatMember, ChatMessage } from "../types";
import { parseMessage } from "./display";
import { beginsDay, beginsGroup, showsTime } from "./groups";

/**
 * `time` starts with the last digit of the day: "1T10:00:59" becomes 2026-03-01T10:00:59+09:00.
 * Only days 1 to 9 can be written this way.
 */
const at = (time: string, mb_idx = "1", notify?: ChatMessage["notify"]) => ({
  msg: "",
  timestamp: Date.parse(`2026-03-0${time}+09:00`),
  mb_idx,
  notify,
});

// The clock minute counts, not the time elapsed: 10:00:59 and 10:01:00 are split though one second
// apart, while 10:01:00 and 10:01:59 stay together.
test.each([
  ["two minutes", at("1T10:00:59"), at("1T10:01:00"), { group: true, time: true }],
  ["one minute", at("1T10:01:00"), at("1T10:01:59"), { group: false, time: false }],
  ["somebody else", at("1T10:01:00"), at("1T10:01:59", "2"), { group: true, time: true }],
  ["a notice before", at("1T10:01:00", "1", "out"), at("1T10:01:01"), { group: true, time: false }],
  ["a notice after", at("1T10:01:00"), at("1T10:01:01", "1", "out"), { group: false, time: false }],
])("groups by sender and minute: %s", (_, first, second, { group, time }) => {
  // The two functions take their arguments in opposite order: `beginsGroup` wants the later
  // message first, `showsTime` the earlier one.
  expect(beginsGroup(second, first)).toBe(group);
  expect(showsTime(first, second)).toBe(time);
});

test("a day begins at midnight on the phone", () => {
  expect(beginsDay(at("2T00:00:00"), at("1T23:59:59"))).toBe(true);
  expect(beginsDay(at("2T23:59:59"), at("2T00:00:00"))).toBe(false);
});

/**
 * `more` is spread last, so it overrides any default. The nickname "1번" is what the test of long
 * texts expects.
 */
const member = (member_idx: string, more: Partial<ChatMember> = {}): ChatMember => ({
  member_idx,
  nick_name: `${member_idx}번`,
  club_nick_name: "",
  member_name: "",
  picture: "",
  level_code: "20",
  is_del: "F",
  is_active: "T",
  is_push: "T",
  reg_date: "2026-01-01 00:00:00",
  ...more,
});

// 282 letters is the longest text shown whole, and `truncated` is then empty. At 283 the text
// counts as long, although the cut still keeps all 283.
test.each([
  [282, "F", 0],
  [283, "T", 283],
  [500, "T", 283],
])("a text of %i letters is long: %s", (length, is_long, shown) => {
  const message = { ...at("1T10:00:00"), msg: "가".repeat(length) };
  const drawn = parseMessage(message, [member("1")], "1");
  expect(drawn).toMatchObject({ is_long, is_me: "T", nick_name: "1번" });
  expect(drawn.truncated).toHaveLength(shown);
});

test("a cut text does not end in half a letter", () => {
  // The emoji takes two UTF-16 units, at positions 283 and 284. A plain cut after 283 would keep
  // half of it, so the result stops at 282.
  const message = { ...at("1T10:00:00"), msg: `${"가".repeat(282)}😊끝` };
  expect(parseMessage(message, [], "1").truncated).toBe("가".repeat(282));
});

test("notices change who is in the room", () => {
  const members = [member("1"), member("2")];
  const out = membersAfter(members, at("1T10:00:00", "2", "out"));
  expect(out[1]).toMatchObject({ is_active: "F", level_code: "5" });
  // A notice about an unknown member, or a "register" without member data, leaves the list as it
  // was.
  expect(membersAfter(members, at("1T10:00:00", "9", "out"))).toEqual(members);
  expect(membersAfter(members, at("1T10:00:00", "3", "register"))).toEqual(members);

  // The member comes with `is_del` "T" yet ends up with "F", in the old place and without a
  // duplicate.
  const joined = { ...at("1T10:00:00", "2", "register"), member: member("2", { is_del: "T" }) };
  const after = membersAfter(out, joined);
  expect(after.map(({ member_idx, is_active, is_del }) => [member_idx, is_active, is_del])).toEqual(
    [
      ["1", "T", "F"],
      ["2", "T", "F"],
    ],
  );
});

test("the drawer shows oneself, then the others by level and name", () => {
  // Oneself comes first despite level 10, level 0 is left out, and the two at level 20 go by name.
  const club = [
    member("4", { nick_name: "하나" }),
    member("5", { nick_name: "가나" }),
    member("6", { level_code: "99" }),
    member("7", { level_code: "0" }),
    member("1", { level_code: "10" }),
  ];
  expect(sortedMembers(club, "1").map(({ member_idx }) => member_idx)).toEqual([
    "1",
    "6",
    "5",
    "4",
  ]);

  const two = [
    member("2", { level_code: null, is_active: "F" }),
    member("1", { level_code: null }),
  ];
  expect(sortedMembers(two, "1")).toHaveLength(1);
});
