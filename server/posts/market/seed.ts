import { people } from "../../auth/demo.ts";
import { now, shift } from "../../clock.ts";
import { createRandom } from "../../random.ts";
import { all } from "../../store.ts";
import { boardIds } from "../boards.ts";
import { writeComment } from "../comments.ts";
import { firstPostIds } from "../demo.ts";
import { writePost } from "../posts.ts";
import { goodsPicture } from "./drawings.ts";
import { offers } from "./offers.ts";
import { highlightColours } from "./rules.ts";

/** By place in `offers`. */
const ownOffers = new Map<number, number>([
  [1, people.second],
  [5, people.demo],
  [22, people.demo],
]);
const reserved = [2, 7, 13, 20, 27];
const sold = [4, 9, 11, 16, 22, 23, 26, 30, 33, 35, 37, 39, 40, 42, 43, 44];
const highlighted = [0, 7, 12, 17, 36];
const blinded = 28;
const removed = 32;

const questions = [
  ["아직 판매 중인가요?", "네, 채팅 주세요!"],
  ["택배 거래도 가능할까요?", "직접 보고 가져가시는 게 좋을 것 같아요. 시간은 맞춰드릴게요."],
  ["이번 주말에 볼 수 있을까요?", "토요일 오후면 괜찮습니다."],
  ["혹시 조금 깎아주실 수 있나요?", "볼링장으로 와주시면 조금 빼드릴게요."],
  ["상태 좋아 보이네요. 채팅 드렸습니다.", "확인했습니다. 감사합니다."],
] as const;

interface Located {
  id: number;
  sido: string;
}

export function seedMarket(): void {
  const random = createRandom("market");
  const centers = all<Located>`select id, sido from centers where requested_by is null order by id`;
  const sellers = all<Located>`
    select id, sido from members
    where is_identified and not is_barred and deleted_at is null order by id`.filter(({ sido }) =>
    centers.some((center) => center.sido === sido),
  );
  const others = sellers.filter(({ id }) => id > people.withManyGames);
  const home = sellers.find(({ id }) => id === people.demo)?.sido;
  const neighbours = others.filter(({ sido }) => sido === home);

  offers.forEach(([title, price, photo, content], index) => {
    const seller =
      sellers.find(({ id }) => id === ownOffers.get(index)) ??
      random.pick(index % 3 === 1 ? others : neighbours);
    const written_at = shift(now(), { minutes: -(25 + index * 170 + index ** 2 * 40) });
    const takes = Array.from(
      { length: photo?.[0] === "ball" ? 3 - (index % 3) : 1 },
      (_, take) => take,
    );
    const post_id = writePost({
      id: firstPostIds.market + index,
      board_id: boardIds.market,
      member_id: seller.id,
      title,
      content,
      price,
      sale: sold.includes(index) ? 2 : Number(reserved.includes(index)),
      region_center_id: random.pick(centers.filter(({ sido }) => sido === seller.sido)).id,
      highlight: highlightColours[highlighted.indexOf(index)],
      is_blind: Number(index === blinded),
      hits: random.between(8, 40) + index * random.between(1, 7),
      written_at,
      photos: photo ? takes.map((take) => goodsPicture(...photo, index * 3 + take)) : [],
      ...(index === removed && { deleted_at: written_at, deleted_by: people.operator }),
    });

    random.some(questions, random.between(0, 2)).forEach(([question, answer], turn) => {
      const parent_id = writeComment(
        { post_id },
        {
          member_id: random.pick(others.filter(({ id }) => id !== seller.id)).id,
          content: question,
          written_at: shift(written_at, { minutes: 5 + turn * 10 }),
        },
      );
      writeComment(
        { post_id },
        {
          parent_id,
          member_id: seller.id,
          content: answer,
          written_at: shift(written_at, { minutes: 9 + turn * 10 }),
        },
      );
    });
  });

  writePost({
    id: firstPostIds.market + offers.length,
    board_id: boardIds.market,
    member_id: people.operator,
    title: "안전한 중고거래를 위해 꼭 읽어주세요",
    content: [
      "되도록 볼링장에서 만나 물건을 직접 확인한 뒤 거래해주세요.",
      "볼링공은 무게와 지공 횟수, 크랙 여부를 적어주세요.",
      "선입금을 재촉하거나 다른 메신저로 유도하는 글은 신고해주세요.",
      "거래가 끝나면 판매상태를 '판매완료'로 바꿔주세요.",
    ].join("\n\n"),
    is_notice: 1,
    hits: 1284,
    written_at: shift(now(), { days: -90 }),
  });
}
