export interface Winner {
  name: string;
  /** The end of the phone number. */
  number: string;
  center_name: string;
}

const surnames = "김이박최정강조윤장임한오서신권황안송류";
const endings = "수호진영민희준아우경현숙철은빈석연";

/** Made-up people, with the middle of the name hidden as announcements do. */
function winners(count: number, centers: readonly string[]): Winner[] {
  return Array.from({ length: count }, (_, index) => {
    const draw = ((index + count) ** 2 * 7919 + count * 104_729) % 99_991;
    return {
      name: `${surnames.charAt(draw % surnames.length)}*${endings.charAt(draw % endings.length)}`,
      number: String(draw % 10_000).padStart(4, "0"),
      center_name: centers[draw % centers.length] ?? "",
    };
  });
}

/** The width is that of the region's tab, in design units. */
export const regions = [
  {
    title: "서울",
    width: 100,
    list: winners(38, ["잠실 스트라이크센터", "올림픽 볼링홀", "홍대 네온볼", "삼성 텐핀라운지"]),
  },
  {
    title: "경기, 인천",
    width: 150,
    list: winners(74, ["분당 골든핀", "수원 화성볼링센터", "일산 호수볼링장", "구월 볼링타운"]),
  },
  {
    title: "충북, 충남, 강원, 대전, 세종",
    width: 320,
    list: winners(40, [
      "둔산 볼링플라자",
      "춘천 호반볼링장",
      "청주 직지볼링센터",
      "천안 호두볼링장",
    ]),
  },
  {
    title: "경북, 경남, 대구, 부산, 울산",
    width: 320,
    list: winners(44, [
      "서면 파도볼링장",
      "수성 빅토리볼링장",
      "창원 벚꽃볼링장",
      "포항 일출볼링장",
    ]),
  },
  {
    title: "전북, 전남, 제주, 광주",
    width: 260,
    list: winners(30, ["전주 한옥볼링장", "순천만 볼링장", "제주 한라볼링장", "상무 무지개볼링장"]),
  },
];
