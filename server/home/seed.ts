/*
 * Fills the banners table with a row for each demo banner and one further row that has no picture.
 */
import { insert } from "../store.ts";
import { demoBanners } from "./banners.ts";

const more = { id: 1, text: "자세히 보기", textColor: "#ffffff", backgroundColor: "#0047bb" };

export function seed(): void {
  // `sort` counts through all locations: "records", the first in "MBC", gets 7, not 0.
  Object.entries(demoBanners).forEach(([name, { location, format, headline, link }], sort) => {
    insert("banners", {
      location,
      title: headline.join(" "),
      image: `drawn/promotion/${name}.jpg`,
      link,
      buttons: format === "poster" ? [more] : [],
      sort,
    });
  });
  insert("banners", {
    location: "SN",
    title: "핀 유효기간은 적립일부터 45일입니다.",
    image: "",
    link: "tovrin://bluepin/history",
  });
}
