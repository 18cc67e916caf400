import { people } from "../../auth/demo.ts";
import { millis, now, shift } from "../../clock.ts";
import { createRandom } from "../../random.ts";
import { one } from "../../store.ts";
import { deleteComment, writeComment, type Thread } from "../comments.ts";
import { toggleLike } from "../likes.ts";

/** The seeded members that no test tells anything special about. */
export const bystanders = Array.from({ length: 140 }, (_, index) => index + 21);

/** The id of somebody in `people`, by the name that a seed's text uses. */
export function personNamed(name: string): number {
  const id = Object.entries(people).find(([key]) => key === name)?.[1];
  if (!id) throw new Error(`No seeded member is called "${name}".`);
  return id;
}

export const managerOf = (centerId: number | undefined): number | undefined =>
  one<{ member_id: number }>`
    select member_id from center_staff where center_id = ${centerId} order by sort`?.member_id;

interface Setting {
  /** Who wrote the post, and when: the comments follow within two days. */
  author: number;
  since: string;
  /** Whom the writers are drawn from. */
  writers?: readonly number[];
}

const linePattern = /^(-+) (?:@(\w+) )?(?:\[([\w/-]+)\] ?)?(.*)$/s;

/**
 * Writes a thread, one comment a line:
 *
 *     - a comment by anybody, with a line break as \n
 *     -- @author a reply to it by the post's author; or by one of `people`, as @demo
 *     --- [monitor/7] a reply to that reply, with the picture "drawn/monitor/7.jpg"
 *     - [deleted]
 */
export function seedThread(thread: Thread, lines: readonly string[], setting: Setting): void {
  const { author, since, writers = bystanders } = setting;
  const random = createRandom(`thread ${thread.post_id} ${thread.game_id}`);
  const others = writers.filter((id) => id !== author);
  const step = Math.min((millis(now()) - millis(since)) / 1000, 48 * 3600) / (lines.length + 1);
  /** The last comment at each depth. */
  const chain: { id: number; member_id: number }[] = [];
  const deleted: typeof chain = [];

  lines.forEach((line, index) => {
    const [, dashes, name, mark, text = ""] = linePattern.exec(line) ?? [];
    if (!dashes) throw new Error(`Not a comment: ${line}`);
    const depth = dashes.length - 1;
    const named = name === "author" ? author : name && personNamed(name);
    // Whoever was answered speaks again.
    const member_id = named || chain[depth - 2]?.member_id || random.pick(others);
    const isDeleted = mark === "deleted";
    const id = writeComment(thread, {
      member_id,
      parent_id: chain[depth - 1]?.id,
      content: isDeleted ? mark : text.replaceAll("\\n", "\n"),
      image: mark && !isDeleted ? `drawn/${mark}.jpg` : "",
      written_at: shift(since, { seconds: Math.round(step * (index + random.next())) }),
    });
    chain[depth] = { id, member_id };
    if (isDeleted) deleted.push({ id, member_id });
  });
  for (const { id, member_id } of deleted) deleteComment(id, member_id);
}

export function seedLikes(postId: number, count: number, likers = bystanders): void {
  for (const memberId of createRandom(`likes ${postId}`).some(likers, count))
    toggleLike("post", postId, memberId);
}
