/*
 * Fills the community boards from text files and adds a fixed set of past event posts. readPosts
 * turns a file into entries, and seedBoard works out writer, age, likes and hits for each, writes
 * the post and then applies its state, thread and likes. The club boards use the same parser. An
 * entry's position in its file sets both its id and its age, so moving entries changes both.
 */
import { readFileSync } from "node:fs";

import { people } from "../../auth/demo.ts";
import { now, shift } from "../../clock.ts";
import { levels } from "../../clubs/rules.ts";
import { createRandom } from "../../random.ts";
import { one } from "../../store.ts";
import { boardIds } from "../boards.ts";
import { firstPostIds } from "../demo.ts";
import { toggleLike } from "../likes.ts";
import { deletePost, writePost } from "../posts.ts";
import { bystanders, managerOf, personNamed, seedLikes, seedThread } from "./threads.ts";

/** The boards that have a text file here, with the hours between two of their posts. */
const boards = [
  ["free", 16],
  ["event", 70],
  ["publicity", 90],
  ["competition", 130],
] as const;

/**
 * A line of the text that starts with one of these names and a colon is taken as a field too,
 * wherever it stands in the entry.
 */
const fieldPattern = /^(board|by|photos|tags|center|club|state): (.+)$/;
const isComment = (line: string) => /^-+ /.test(line);

/** A file holds posts, the newest first: "# title", fields as "name: value", the text, the thread. */
export function readPosts(board: string) {
  const file = readFileSync(new URL(`${board}.txt`, import.meta.url), "utf8");
  // The slice drops whatever stands before the first "# ", which is an empty piece when the file
  // opens with a post.
  return file
    .split(/^# /m)
    .slice(1)
    .map((entry) => {
      const [title = "", ...lines] = entry.split(/\r?\n/);
      // Lines that are no fields all land under the key undefined, which nobody looks up. If a
      // field is repeated, its last value wins.
      const fields = new Map(
        lines.map((line) => fieldPattern.exec(line)).map((m) => [m?.[1], m?.[2]]),
      );
      const text = lines.filter((line) => !fieldPattern.test(line) && !isComment(line));
      const photos = fields
        .get("photos")
        ?.split(" ")
        .map((name) => `drawn/${name}.jpg`);
      return {
        title,
        fields,
        photos,
        content: text.join("\n").trim(),
        thread: lines.filter(isComment),
      };
    });
}

const masterOf = (clubId: number | undefined) =>
  one<{ member_id: number }>`
    select member_id from club_members where club_id = ${clubId} and level = ${levels.master}`
    ?.member_id;

function seedBoard(board: (typeof boards)[number][0], hoursApart: number): void {
  readPosts(board).forEach(({ title, fields, photos, content, thread }, index) => {
    const id = firstPostIds[board] + index;
    const random = createRandom(`post ${id}`);
    const by = fields.get("by");
    const state = fields.get("state");
    // A missing field gives NaN, which the fallback turns into undefined.
    const club_id = Number(fields.get("club")) || undefined;
    const center_id = Number(fields.get("center")) || undefined;
    // The writer is the person named, else the master of the post's club, else a random bystander.
    const writer = by ? personNamed(by) : (masterOf(club_id) ?? random.pick(bystanders));
    // A center announces its own events.
    const author = (board === "event" && managerOf(center_id)) || writer;
    // Closer together at the top, as on a board that is growing.
    const hours = hoursApart * (index + random.next() / 2) * Math.min(1, (index + 1) / 12);
    // For the free board, 16 hours apart, index 5 lies 16 × 5 × 6/12 = 40 hours back and index 11
    // the full 176, before the random part and the 45 minutes are added.
    const written_at = shift(now(), { minutes: -45 - Math.round(hours * 60) });
    const likes = random.between(0, 4) + thread.length * random.between(1, 3);

    writePost({
      id,
      board_id: boardIds[board],
      member_id: author,
      title,
      content,
      tags: fields.get("tags"),
      club_id,
      center_id,
      photos,
      is_blind: Number(state === "blind"),
      hits: random.between(18, 90) + likes * random.between(8, 16),
      written_at,
    });
    if (state === "removed") deletePost(id, people.operator);
    if (state === "withdrawn") deletePost(id, author);
    // Posts with any state, blinded ones included, get neither thread nor likes.
    if (state) return;

    seedThread({ post_id: id }, thread, { author, since: written_at });
    seedLikes(id, likes);
    if (index % 6 === 5) toggleLike("post", id, people.demo);
  });
}

/** Past events whose pages come with the app; the marker's number picks the page. */
const specialTitles = [
  "토브린 오픈 기념, 일곱 가지 이벤트",
  "토브린 리포터 1기를 모집합니다",
  "지역별 이벤트 당첨자 발표",
  "토브린 200% 활용 가이드",
  "해시태그 이벤트 시즌 2",
  "제휴볼링장을 모집합니다",
  "토브린 리포터 2기를 모집합니다",
];

function seedSpecialPosts(): void {
  specialTitles.forEach((title, index) => {
    const id = firstPostIds.special + index + 1;
    // Unlike the files, this list runs from old to new: the first post is 200 days old and the
    // seventh 80. The number in the marker equals the id's distance from firstPostIds.special.
    writePost({
      id,
      board_id: boardIds.event,
      member_id: people.operator,
      title,
      content: `__special-post-${index + 1}__`,
      hits: 2400 - index * 173,
      written_at: shift(now(), { days: index * 20 - 200 }),
    });
    seedLikes(id, 30 - index * 3);
  });
}

export function seedCommunity(): void {
  for (const [board, hoursApart] of boards) seedBoard(board, hoursApart);
  seedSpecialPosts();
}
