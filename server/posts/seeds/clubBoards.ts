import { now, shift } from "../../clock.ts";
import { boardsOf, openClubBoards } from "../../clubs/boards.ts";
import { clubs } from "../../clubs/demo.ts";
import { levels } from "../../clubs/rules.ts";
import { people } from "../../auth/demo.ts";
import { createRandom } from "../../random.ts";
import { all } from "../../store.ts";
import { firstPostIds } from "../demo.ts";
import { deletePost, writePost } from "../posts.ts";
import { readPosts } from "./community.ts";
import { personNamed, seedLikes, seedThread } from "./threads.ts";

type Entry = ReturnType<typeof readPosts>[number];

function seedPosts(clubId: number, entries: Entry[]): void {
  const boards = boardsOf(clubId);
  const members = all<{ member_id: number; level: number }>`
    select member_id, level from club_members
    where club_id = ${clubId} and member_id <> ${people.demo} order by id`;
  const from = (lowest: number) =>
    members.filter(({ level }) => level >= lowest).map(({ member_id }) => member_id);

  entries.forEach(({ title, fields, photos, content, thread }, index) => {
    const id = firstPostIds.club + (clubId - 1) * 100 + index;
    const random = createRandom(`post ${id}`);
    const board = boards.find(({ type }) => type === (fields.get("board") ?? "free"));
    if (!board) throw new Error(`No club board for "${title}".`);
    const [by, state] = [fields.get("by"), fields.get("state")];
    const isRemoved = state === "removed";
    const writers = from(board.write_level).filter(
      (writer) => !isRemoved || !from(levels.manager).includes(writer),
    );
    const author = by ? personNamed(by) : random.pick(writers);
    const hours = 60 * (index + random.next() / 2) * Math.min(1, (index + 1) / 10);
    const written_at = shift(now(), { minutes: -30 - Math.round(hours * 60) });
    const readers = from(board.read_level);

    writePost({
      id,
      board_id: board.id,
      member_id: author,
      title,
      content,
      photos,
      is_notice: Number(state === "pinned"),
      hits: readers.length + random.between(0, 12) + thread.length * 4,
      written_at,
    });
    if (isRemoved) return deletePost(id, random.pick(from(levels.manager)));
    if (state === "withdrawn") return deletePost(id, author);
    seedThread({ post_id: id }, thread, { author, since: written_at, writers: readers });
    seedLikes(id, Math.min(readers.length, random.between(0, 3) + thread.length), readers);
  });
}

export function seedClubBoards(): void {
  for (const { id } of all<{ id: number }>`select id from clubs order by id`) openClubBoards(id);

  // Each of the demo member's clubs begins at another place of the file, so that they don't look alike.
  const entries = readPosts("club");
  [clubs.own, clubs.managed, clubs.joined].forEach((clubId, index) => {
    const start = index * 13;
    seedPosts(clubId, [...entries.slice(start), ...entries.slice(0, start)]);
  });
}
