/*
 * Seeds the app's own goods from a table of tuples, inserted in the order in which they are
 * written. The picture's type joins a known item and a known colour, so a misspelt name fails the
 * type check instead of leading to a picture that cannot be drawn.
 */
import { insert } from "../../store.ts";
import type { Colour, Item } from "../merchandise.ts";

/**
 * Ids for the keyword lists. An article can carry two, as the socks do with [1, 2].
 */
const [wear, lane, daily] = [1, 2, 3];

/** Name, picture, list price, price, keywords. */
const goods: [string, `${Item}-${Colour}`, number, number, number[]][] = [
  ["스트라이크 티셔츠 블루", "shirt-blue", 32000, 25600, [wear]],
  ["토브린 머그컵", "mug-red", 12000, 12000, [daily]],
  ["미니 핀 키링", "keyring-yellow", 8000, 5900, [daily]],
  ["극세사 볼 타월 그린", "towel-green", 9000, 9000, [lane]],
  ["핀 자수 볼캡 네이비", "cap-navy", 28000, 22400, [wear]],
  ["레인 텀블러 500ml", "tumbler-blue", 26000, 19500, [daily]],
  ["쿠션 볼링 양말 2켤레", "socks-red", 0, 9900, [wear, lane]],
  ["클럽 데이 에코백", "bag-green", 15000, 12000, [daily]],
  ["스트라이크 티셔츠 레드", "shirt-red", 32000, 25600, [wear]],
  ["극세사 볼 타월 블루", "towel-blue", 9000, 9000, [lane]],
  ["퍼펙트 300 기념 머그컵 한정판 선물 세트", "mug-navy", 24000, 18000, [daily]],
  ["핀 자수 볼캡 옐로", "cap-yellow", 28000, 28000, [wear]],
  ["미니 핀 키링 블루", "keyring-blue", 8000, 5900, [daily]],
  ["볼링화 파우치 백", "bag-navy", 18000, 14400, [lane]],
  ["쿠션 볼링 양말 그린", "socks-green", 0, 5500, [wear, lane]],
  ["레인 텀블러 레드", "tumbler-red", 26000, 26000, [daily]],
  ["팀 티셔츠 네이비", "shirt-navy", 35000, 29000, [wear]],
  ["가죽 볼 패드 타월", "towel-red", 16000, 12800, [lane]],
  ["스페어 머그컵 옐로", "mug-yellow", 12000, 9600, [daily]],
  ["정기전 에코백 블루", "bag-blue", 15000, 15000, [daily, lane]],
];

export function seedGoods(): void {
  // `cost` is the list price: 32000 against a price of 25600 is a fifth off, equal numbers mean no
  // reduction, and 0 means that there is no list price.
  for (const [name, picture, cost, price, keywords] of goods)
    insert("goods", { name, cost, price, keywords, image: `drawn/merchandise/${picture}.jpg` });
}
