/*
 * Fills the market board with the listed offers, their photos and short exchanges of question and
 * answer, and ends with a pinned notice. The lists of numbers below refer to places in `offers`,
 * so inserting an offer anywhere but at the end shifts their meaning. Centers and members are read
 * from the store and must have been seeded before. Posts and comments are written through
 * `writePost` and `writeComment`, with times counted back from now.
 */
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
/**
 * The place in this list selects the colour: offer 12 stands third and gets the third of
 * `highlightColours`. There are as many colours as places here; one more place would stay without
 * a highlight.
 */
const highlighted = [0, 7, 12, 17, 36];
const blinded = 28;
const removed = 32;

type Exchange = readonly [question: string, answer: string];

/** By subject, each in several wordings, which the offers take in turns. */
const questions: Exchange[][] = [
  [
    ["아직 판매 중인가요?", "네, 채팅 주세요!"],
    ["거래 끝났나요?", "아직 있습니다."],
    ["줄 서봅니다. 앞 분 불발되면 연락 주세요", "네, 순서대로 연락드릴게요."],
    ["딱 찾던 건데 늦었을까요", "안 늦으셨어요 ㅎㅎ"],
  ],
  [
    ["직거래는 어디서 하세요?", "제가 다니는 볼링장이면 언제든 좋습니다."],
    ["사진 몇 장 더 볼 수 있을까요?", "채팅 주시면 바로 찍어 보내드릴게요."],
    ["정모 가는 길에 들러서 봐도 될까요?", "그럼요. 보시고 결정하셔도 됩니다."],
  ],
  [
    ["이번 주말에 볼 수 있을까요?", "토요일 오후면 괜찮습니다."],
    ["평일 낮에도 시간 되세요?", "낮에는 어렵고 7시 이후면 됩니다."],
    ["다음 주 월급날까지 기다려주실 수 있나요 ㅠ", "먼저 오시는 분이 없으면요!"],
    ["오늘 밤에 바로 갈 수 있습니다", "10시 전에만 오시면 돼요."],
  ],
  [
    ["혹시 조금 깎아주실 수 있나요?", "볼링장으로 와주시면 조금 빼드릴게요."],
    ["가격 조정 될까요?", "이미 많이 내린 거라 어렵습니다. 죄송해요."],
    ["교환은 생각 없으신가요?", "짐을 줄이는 중이라 판매만 합니다."],
  ],
  [
    ["상태 좋아 보이네요. 채팅 드렸습니다.", "확인했습니다. 감사합니다."],
    ["저도 같은 거 쓰는데 만족합니다. 좋은 분께 가길!", "응원 감사합니다 ㅎㅎ"],
    ["지난주에 새로 샀는데 이걸 이제 보네요", "아이고, 한 주만 빨리 올릴걸요."],
    ["클럽 동생한테 링크 보냈어요", "고맙습니다. 편하게 연락 달라고 해주세요."],
  ],
];

/** These fit a gift or a wanted ad too, where nobody haggles. */
const plainQuestions: Exchange[] = [
  ["채팅 드렸습니다. 확인 부탁드려요.", "방금 답장 드렸어요!"],
  ["어느 볼링장 다니세요?", "주로 집 근처에서 칩니다. 채팅으로 알려드릴게요."],
];

interface Located {
  id: number;
  sido: string;
}

export function seedMarket(): void {
  const random = createRandom("market");
  const centers = all<Located>`select id, sido from centers where requested_by is null order by id`;
  // Sellers need a center in their own province, since each offer picks its region from those
  // centers and would otherwise pick from an empty list.
  const sellers = all<Located>`
    select id, sido from members
    where is_identified and not is_barred and deleted_at is null order by id`.filter(({ sido }) =>
    centers.some((center) => center.sido === sido),
  );
  const others = sellers.filter(({ id }) => id > people.withManyGames);
  const home = sellers.find(({ id }) => id === people.demo)?.sido;
  const neighbours = others.filter(({ sido }) => sido === home);

  offers.forEach(([title, price, photo, content], index) => {
    // `ownOffers` comes first. For the rest, every third offer may come from any province, while
    // the others come from the demo member's, which gives a list by location enough to show.
    const seller =
      sellers.find(({ id }) => id === ownOffers.get(index)) ??
      random.pick(index % 3 === 1 ? others : neighbours);
    // The gaps widen with the place: offer 0 is 25 minutes old, offer 10 is 25 + 1700 + 4000 =
    // 5725 minutes old, almost four days.
    const written_at = shift(now(), { minutes: -(25 + index * 170 + index ** 2 * 40) });
    // A ball gets one to three photos, anything else one. Offer 4, if a ball, has two, numbered 12
    // and 13 below; with three numbers reserved for each offer, no two offers share a take.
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

    // At most two exchanges, at 5 and 9 and at 15 and 19 minutes after the post. The newest offer
    // is 25 minutes old, so no comment lies in the future.
    random.some(questions, random.between(0, 2)).forEach((wordings, turn) => {
      // Offer 6 takes the third of four wordings, or the first of three. An offer without a photo
      // takes the plain questions in turn.
      const exchange = photo ? wordings[index % wordings.length] : plainQuestions[turn];
      if (!exchange) return;
      const [question, answer] = exchange;
      // The question has to be stored first, because the answer needs its id as parent. The seller
      // is excluded from those who ask.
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

  // Takes the id behind the last offer, so the notice's id moves when an offer is added.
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
