import { z } from "zod";

import type {
  CurrentRoulette,
  FestivalImageSet,
  MysteryBoxAddress,
  RouletteCoupon,
} from "../../../src/features/rewards/festival/types.ts";
import { requireCertified } from "../../auth/members.ts";
import { today } from "../../clock.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { all, one } from "../../store.ts";
import { findCoupon, issueCoupon, type Coupon } from "../coupons.ts";
import { spendPins } from "../pins.ts";
import { roulettePrize, type RoulettePrize } from "../prizes.ts";

const imagesAt = (location: string) =>
  all<{
    url: string;
  }>`select image as url from banners where location = ${location} order by sort, id`;

apiv2.get(
  "events/festival/images",
  { guest: true, query: z.object({ type: z.string().default("main") }) },
  ({ query: { type } }): FestivalImageSet => ({
    top: imagesAt(`festival/${type}/top`),
    bottom: imagesAt(`festival/${type}/bottom`),
  }),
);

/** The box is sold where its picture links to. */
apiv2.get("events/mystery-box", { guest: true }, ({ origin }): MysteryBoxAddress => {
  const picture = one<{ link: string }>`
    select link from banners where location = 'festival/tessavo/top' order by sort, id`;
  if (!picture?.link) return refuse("판매 중인 미스터리 박스가 없습니다.", { status: 404 });
  return new URL(picture.link, origin).href;
});

function requireRoulette(id?: number) {
  const roulette =
    one<{ id: number; price: number; image: string; prizes: string }>`
      select id, price, image, prizes from roulettes
      where id = coalesce(${id ?? null}, id) and ${today()} between from_on and to_on
      order by id desc` ?? refuse("진행 중인 룰렛이 없습니다.", { status: 404 });
  return { ...roulette, prizes: JSON.parse(roulette.prizes) as RoulettePrize[] };
}

const spinKey = (rouletteId: number, memberId: number | "*") =>
  `roulette:${rouletteId}:${today()}:${memberId}`;

function serializeCoupon({ title, code }: Coupon, prizes: RoulettePrize[]): RouletteCoupon {
  const field = prizes.findIndex((prize) => prize.title === title);
  return { item: { title, angle: (Math.max(field, 0) * 360) / prizes.length }, coupon: code };
}

apiv2.get("roulette/current", { guest: true }, ({ member }): CurrentRoulette => {
  const { id, price, image, prizes } = requireRoulette();
  const coupon = member && findCoupon(spinKey(id, member.id));
  return {
    id,
    needBluepin: price,
    imageUrl: image,
    myTodayCoupon: coupon ? serializeCoupon(coupon, prizes) : null,
  };
});

apiv2.post("roulette/:id/spin", {}, ({ params, member }): RouletteCoupon => {
  const { id, price, prizes } = requireRoulette(params.id);
  const once = spinKey(id, member.id);
  requireCertified(member);
  if (findCoupon(once)) refuse("오늘은 이미 참여하셨습니다.", { code: "exceeded" });

  const given = all<{
    title: string;
  }>`select title from coupons where once glob ${spinKey(id, "*")}`;
  const prize =
    roulettePrize(prizes, given, Math.random()) ??
    refuse("상품이 모두 소진되었습니다.", { code: "soldout" });

  spendPins(member.id, { price, title: "행운 룰렛", once });
  return serializeCoupon(issueCoupon(member.id, prize.title, once), prizes);
});
