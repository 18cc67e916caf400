/*
 * Checks that raw server records, once normalized, work with the member helpers, which compare ids
 * as text. Each case feeds the normalized result into `membersAfter` or `sortedMembers` instead of
 * checking the normalizer alone.
 */
import { expect, test } from "vitest";

import { membersAfter, sortedMembers } from "./members";
import { normalizeListedRoom, normalizeMember, normalizeMessage } from "./normalize";

test("a bare one-to-one room gets text ids and lists both members", () => {
  const room = normalizeListedRoom({
    room_id: "abc",
    cr_idx: 5,
    type: "P",
    member_idx: 1,
    user_list: [{ member_idx: 2 }, { member_idx: 1 }],
  });
  expect(room).toMatchObject({ cr_idx: "5", member_idx: "1", club_info: [] });
  expect(sortedMembers(room.user_list, "1")).toMatchObject([
    { member_idx: "1" },
    { member_idx: "2" },
  ]);
});

const joined = { member_idx: "7", club_nick_name: "새내기", member_name: "박새봄" };

test.each([
  ["room member", { ...joined, member_idx: 7, level_code: 20 }, [{ ...joined, level_code: "20" }]],
  ["join request", { userId: 7, clubNickName: "새내기", memberName: "박새봄" }, [joined]],
  ["nameless record", { member_idx: "7" }, []],
])("the drawer after a join notice with a %s", (_, member, rows) => {
  // The list starts empty, so a row can come only from the notice. The join request appears
  // because its missing level becomes 10, the lowest that counts as inside; the nameless record
  // yields no member and the list stays empty.
  const notice = normalizeMessage({ timestamp: 0, mb_idx: 7, notify: "register", member });
  expect(sortedMembers(membersAfter([], notice), "1")).toMatchObject(rows);
});

test("a leave notice with a numeric id finds its member", () => {
  const notice = normalizeMessage({ timestamp: 0, mb_idx: 7, notify: "out" });
  expect(membersAfter([normalizeMember(joined)], notice)).toMatchObject([{ is_active: "F" }]);
});
