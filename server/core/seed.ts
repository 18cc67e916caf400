import { readFileSync } from "node:fs";

import { insert } from "../store.ts";

export function seed(): void {
  seedRegions();
  seedBanners();
}

/** Each line of the list: region, district, where its middle lies, and its quarters. */
function seedRegions(): void {
  const list = readFileSync(new URL("regions.txt", import.meta.url), "utf8")
    .trim()
    .split("\n");
  for (const line of list) {
    const [sido, gugun, latitude, longitude, ...quarters] = line.split(" ");
    quarters.forEach((dong, index) => {
      // The middles of the quarters are not known: they are dealt around the district's.
      const angle = (index / quarters.length) * 2 * Math.PI;
      insert("regions", {
        sido,
        gugun,
        dong,
        latitude: Number(latitude) + 0.012 * Math.sin(angle),
        longitude: Number(longitude) + 0.015 * Math.cos(angle),
      });
    });
  }
}

const banners = [
  { location: "MB", title: "이번 달 랭킹 공개", image: "strike-wide", link: "tovrin://ranking" },
  { location: "MB", title: "미션 참여하고 핀 받기", image: "gift-wide", link: "tovrin://mission" },
  {
    location: "MB",
    title: "우리 동네 볼링장 찾기",
    image: "friends-wide",
    link: "tovrin://center",
  },
  {
    location: "MTB",
    title: "출석하고 매일 핀 받기",
    image: "gift-wide",
    link: "tovrin://attendance",
  },
  { location: "MTB", title: "이번 주 미션", image: "trophy-wide", link: "tovrin://mission" },
  { location: "MBC", title: "내 기록 한눈에", image: "strike-tile", link: "tovrin://dashboard" },
  { location: "MBC", title: "출석 체크", image: "gift-tile", link: "tovrin://attendance" },
  { location: "MBC", title: "볼링 레슨", image: "friends-tile", link: "tovrin://lesson" },
  {
    location: "SN",
    title: "핀 유효기간은 적립일부터 45일입니다.",
    image: "",
    link: "tovrin://bluepin/history",
  },
  { location: "LPB", title: "오늘의 출석", image: "gift-poster", link: "tovrin://attendance" },
  { location: "CPB", title: "클럽 대항전", image: "trophy-poster", link: "tovrin://mission" },
];

function seedBanners(): void {
  banners.forEach(({ image, ...banner }, sort) => {
    const isPoster = image.endsWith("poster");
    const more = { id: 1, text: "자세히 보기", textColor: "#ffffff", backgroundColor: "#0081e9" };
    insert("banners", {
      ...banner,
      image: image && `drawn/banner/${image}.jpg`,
      buttons: isPoster ? [more] : [],
      sort,
    });
  });
}
