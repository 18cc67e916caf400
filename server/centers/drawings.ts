/*
 * Draws the pictures of centers as SVG text: photos, notices at the counter and round signs.
 * `center` picks a scene by the first part of its key, while moodOf reads the colours from the
 * last part, so the pictures of one center match. What varies beyond that comes from a generator
 * seeded with the key. Later shapes cover earlier ones, so the order inside each template matters.
 */
import { ball, pin } from "../core/drawings.ts";
import { createRandom } from "../random.ts";

/** Photos of demo centers, and the signs that are their emblems. */

const width = 1200;
const height = 800;

interface Mood {
  wall: string;
  wood: string;
  light: string;
  accent: string;
}

/**
 * The tuple type promises at least one mood, which gives moodOf a fallback that is never
 * undefined.
 */
const moods: [Mood, ...Mood[]] = [
  { wall: "#7c5a3c", wood: "#e9bf85", light: "#fff3d6", accent: "#d64545" },
  { wall: "#1e3a5f", wood: "#d9ab74", light: "#9fd3ff", accent: "#2e72e1" },
  { wall: "#31204d", wood: "#a98bd0", light: "#ff8ad8", accent: "#7c3aed" },
  { wall: "#17494d", wood: "#dcb583", light: "#a7f3d0", accent: "#0d9488" },
  { wall: "#40474f", wood: "#e7c79a", light: "#ffffff", accent: "#f59e0b" },
];
/** All pictures of a center have its colours; the number stands at the end of their keys. */
const moodOf = (key: string): Mood => {
  // With the first mood taken off, four remain for remainders 0 to 4. Remainder 4 finds nothing
  // and falls back to the first, so all five are used. "lanes-7" has remainder 2 and gets the
  // fourth mood of the list; a key without a number counts as 0 and gets the second.
  const [first, ...others] = moods;
  return others[(Number(key.split("-").at(-1)) || 0) % moods.length] ?? first;
};

const balls = ["#2563eb", "#ef4056", "#f59e0b", "#0d9488", "#7c3aed", "#111827", "#db2777"];

/**
 * The viewBox equals the size, so scenes can use plain pixels of a 1200 by 800 picture.
 */
const picture = (content: string) => `
  <svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
    ${content}</svg>`;

const range = (count: number) => Array.from({ length: count }, (_, index) => index);

/** Six lanes that run to the pins, seen from the approach. */
function lanes(key: string): string {
  const random = createRandom(key);
  const { wall, wood, light, accent } = moodOf(key);
  const middle = width / 2;
  // Places count lane borders from 0 to 6, with 3 in the middle. At the pins they span 264 to 936,
  // at the viewer -390 to 1590; the same numbers stand in the floor path below and must change
  // with these.
  const far = (place: number) => middle + (place - 3) * 112;
  const near = (place: number) => middle + (place - 3) * 330;

  const lane = (index: number) => {
    // A tenth of a lane stays free on either side, where the dark floor shows through as gutters.
    const [left, right] = [index + 0.1, index + 0.9];
    const center = far(index + 0.5);
    const arrows = [0.3, 0.5, 0.7].map((share) => {
      const place = index + share;
      // Follows the slant of the lane from y 330 at the pins to y 800 at the viewer, 470 further
      // down. For place 3.5 the x runs from 656 to 765, so at y 560 it is about 709.
      const at = (y: number) => far(place) + ((near(place) - far(place)) * (y - 330)) / 470;
      return `<path d="M${at(560) - 7} 576L${at(560)} 548l7 28z" fill="${wall}" opacity=".55"/>`;
    });
    // The dark pit comes before the pins. The row of three follows the row of four, slightly lower
    // and larger, and so seems nearer.
    return `
      <path d="M${far(left)} 330H${far(right)}L${near(right)} 800H${near(left)}z" fill="${wood}"/>
      <path d="M${far(index + 0.42)} 330H${far(index + 0.58)}L${near(index + 0.62)} 800H${near(index + 0.38)}z" fill="#fff" opacity=".22"/>
      <rect x="${center - 46}" y="248" width="92" height="82" fill="#0b1220"/>
      ${[-30, -10, 10, 30].map((x) => pin(center + x, 294, 0.25)).join("")}
      ${[-20, 0, 20].map((x) => pin(center + x, 300, 0.27)).join("")}
      ${arrows.join("")}`;
  };
  // The panels end at y 248, where the pits begin. Neighbours swap the colours of panel and
  // circle.
  const masks = range(6).map((index) => {
    const x = far(index);
    const shade = index % 2 ? accent : light;
    return `<rect x="${x}" y="150" width="112" height="98" fill="${shade}" opacity=".9"/>
      <circle cx="${x + 56}" cy="199" r="26" fill="${index % 2 ? light : accent}" opacity=".85"/>`;
  });
  // Each lamp is wider, higher and thicker than the last, which makes the ceiling come towards the
  // viewer. The first spans 450 to 750; the last reaches beyond both edges.
  const lamps = range(5).map((index) => {
    const spread = 150 + index * 130;
    const y = 128 - index * 30;
    return `<path d="M${middle - spread} ${y}H${middle + spread}" stroke="${light}" stroke-width="${5 + index * 3}" stroke-linecap="round" opacity=".85"/>`;
  });
  // The floor lies under masks and lanes, the shade of the side walls covers their edges, and the
  // ball comes last.
  return picture(`
    <rect width="100%" height="100%" fill="${wall}"/>
    <path d="M0 0H1200L936 150H264z" fill="#000" opacity=".35"/>
    ${lamps.join("")}
    <path d="M264 330H936L1590 800H-390z" fill="#1f2937"/>
    ${masks.join("")}
    ${range(6).map(lane).join("")}
    <path d="M264 150v180L0 520V0zM936 150v180l264 190V0z" fill="#000" opacity=".18"/>
    <path d="M0 742H1200V800H0z" fill="#000" opacity=".18"/>
    ${ball(random.between(380, 820), 690, 0.56, random.pick(balls))}`);
}

/** The building, with a pin on its roof. */
function front(key: string): string {
  const random = createRandom(key);
  const { wall, light, accent } = moodOf(key);
  // The first draw settles day or night, and sky, windows, trees and clouds or moon follow it.
  // Moving it behind other draws would change existing pictures.
  const isNight = random.chance(0.4);
  const [sky, ground] = isNight ? ["#16213e", "#2b3350"] : ["#bfe0fb", "#d8dee6"];
  const windows = range(3).flatMap((row) =>
    range(6).map((column) => {
      // By day the test stops at !isNight, so each window is lit and nothing is drawn from the
      // generator. By night about seven in ten are lit.
      const isLit = !isNight || random.chance(0.7);
      return `<rect x="${322 + column * 96}" y="${300 + row * 84}" width="72" height="56" rx="6" fill="${isLit ? (isNight ? "#ffe3a3" : "#e8f4ff") : "#1f2a44"}"/>`;
    }),
  );
  // The origin is the foot of the trunk at y 700, so a tree of any size stands on the ground.
  const tree = (x: number, size: number) => `
    <g transform="translate(${x} 700) scale(${size})"><rect x="-7" y="-70" width="14" height="74" fill="#6b4a32"/>
    <circle cy="-120" r="62" fill="${isNight ? "#1f5145" : "#57a773"}"/><circle cx="-20" cy="-136" r="30" fill="#fff" opacity=".12"/></g>`;
  // The pin comes before wall and roof, which hide what reaches below the roof line. Its tilt is
  // drawn after the windows, so at night it depends on how many draws they took.
  return picture(`
    <rect width="100%" height="100%" fill="${sky}"/>
    ${isNight ? `<circle cx="1010" cy="120" r="44" fill="#fff6d5"/>` : `<g fill="#fff" opacity=".8"><ellipse cx="190" cy="150" rx="110" ry="32"/><ellipse cx="250" cy="126" rx="70" ry="34"/><ellipse cx="1010" cy="210" rx="120" ry="30"/></g>`}
    <path d="M0 470h170v230H0zM1010 420h190v280h-190z" fill="#000" opacity=".12"/>
    ${pin(600, 158, 1.15, random.between(-8, 8))}
    <rect x="284" y="262" width="632" height="440" rx="10" fill="${wall}"/>
    <rect x="264" y="244" width="672" height="34" rx="8" fill="${accent}"/>
    ${windows.join("")}
    <rect x="284" y="556" width="632" height="66" fill="${accent}"/>
    ${range(7)
      .map((index) =>
        ball(348 + index * 84, 589, 0.2, index % 2 ? light : (balls[index] ?? accent)),
      )
      .join("")}
    <rect x="510" y="622" width="180" height="80" fill="#cfe8ff"/><path d="M600 622v80" stroke="${wall}" stroke-width="6"/>
    <rect y="700" width="1200" height="100" fill="${ground}"/>
    <path d="M0 752h1200" stroke="#fff" stroke-width="8" stroke-dasharray="70 50" opacity=".6"/>
    ${tree(130, 1.1)}${tree(1050, 1.25)}${tree(990, 0.8)}`);
}

/** Sofas before a wall of balls. */
function lounge(key: string): string {
  const random = createRandom(key);
  const { wall, wood, light, accent } = moodOf(key);
  // Boards lie 122 apart, and the balls sit with their middles 40 above them. Each of the nine
  // takes a colour of its own from the generator.
  const shelf = (row: number) => `
    <rect x="180" y="${240 + row * 122}" width="840" height="14" rx="7" fill="${wood}"/>
    ${range(9)
      .map((column) => ball(232 + column * 92, 200 + row * 122, 0.4, random.pick(balls)))
      .join("")}`;
  // The seat is painted twice, the second time in thin black, to get a darker shade of any accent
  // without a further colour in Mood.
  const sofa = (x: number) => `
    <g transform="translate(${x} 590)"><rect width="380" height="110" rx="30" fill="${accent}"/>
    <rect x="-24" y="56" width="428" height="100" rx="30" fill="${accent}"/><rect x="-24" y="56" width="428" height="100" rx="30" fill="#000" opacity=".14"/>
    <path d="M190 10v86" stroke="#000" stroke-width="5" opacity=".15"/></g>`;
  // The table comes after the sofas, as its top reaches from 526 to 674 and overlaps both seats.
  return picture(`
    <rect width="100%" height="100%" fill="${wall}"/>
    <rect width="100%" height="100%" fill="${light}" opacity=".12"/>
    ${[300, 600, 900].map((x) => `<path d="M${x} 0v44" stroke="#111827" stroke-width="6"/><path d="M${x - 54} 92a54 48 0 0 1 108 0z" fill="${accent}"/><path d="M${x - 54} 92h108l90 230h-288z" fill="${light}" opacity=".13"/>`).join("")}
    ${range(3).map(shelf).join("")}
    <rect y="690" width="1200" height="110" fill="${wood}"/>
    <path d="M0 726h1200M0 766h1200" stroke="#000" stroke-width="3" opacity=".12"/>
    ${sofa(130)}${sofa(690)}
    <ellipse cx="600" cy="738" rx="74" ry="18" fill="#fff"/><path d="M600 740v50" stroke="#fff" stroke-width="12"/>`);
}

/** A notice at the counter: a title over three lines of label and text. */
function notice(key: string, title: string, lines: [string, string][]): string {
  // Lines stand 136 apart and are 116 high: the three end at y 658, and a fourth would just fit,
  // ending at 794. Title and texts enter the markup unescaped, so they must not contain "<" or
  // "&".
  const { wall, accent } = moodOf(key);
  const line = ([label, text]: [string, string], index: number) => `
    <g transform="translate(90 ${270 + index * 136})"><rect width="1020" height="116" rx="24" fill="#fff"/>
    <text x="44" y="74" font-size="44" fill="#475569">${label}</text>
    <text x="976" y="76" font-size="50" font-weight="700" text-anchor="end" fill="${wall}">${text}</text></g>`;
  return picture(`
    <rect width="100%" height="100%" fill="${wall}"/>
    ${pin(990, 176, 0.5)}${ball(1056, 204, 0.36, accent)}
    <g font-family="Noto Sans CJK KR, Noto Sans KR, sans-serif">
      <text x="96" y="210" font-size="76" font-weight="700" fill="#fff">${title}</text>
      ${lines.map(line).join("")}</g>`);
}

/** The key has the weekday's price too: "fees-4500-7". */
function fees(key: string): string {
  // "fees-4500-7" gives 4,500원 for weekdays, 5,500원 for weekends and 4,000원 for clubs and
  // students. The 7 at the end only chooses the colours.
  const price = Number(key.split("-")[1]) || 0;
  const won = (amount: number) => `${amount.toLocaleString("ko")}원`;
  return notice(key, "이용요금 안내", [
    ["평일 1게임", won(price)],
    ["주말·공휴일 1게임", won(price + 1000)],
    ["상주클럽·학생", won(price - 500)],
  ]);
}

/**
 * The words are the same for every center; the key changes only the colours.
 */
const rules = (key: string) =>
  notice(key, "이용 안내", [
    ["레인 정비", "매일 영업 시작 전"],
    ["개인 라커", "월 10,000원"],
    ["주차", "3시간 무료"],
  ]);

const certificate = (key: string) =>
  notice(key, "사업자등록증 (예시)", [
    ["등록번호", "212-81-00417"],
    ["상호", "은하레저"],
    ["종목", "볼링장 운영업"],
  ]);

/**
 * Names are the first part of a key. One that is not listed here is drawn as lanes.
 */
const scenes: Record<string, (key: string) => string> = {
  lanes,
  front,
  lounge,
  fees,
  rules,
  certificate,
};

/** The key names scene and center: "lanes-7". */
const center = (key: string) => (scenes[key.split("-")[0] ?? ""] ?? lanes)(key);

/**
 * A sign's key may be the bare number: "7" gets the colours of "lanes-7". The prefix keeps its
 * seed apart from seeds made of the key alone.
 */
const sign = (key: string) => {
  const random = createRandom(`sign-${key}`);
  const { wall, accent, light } = moodOf(key);
  // All three motifs are built before one is picked, so the choice takes a single draw.
  const motif = random.pick([
    pin(240, 232, 1.3) + ball(320, 318, 0.62, accent),
    ball(240, 240, 1.1, accent),
    pin(178, 250, 1.05, -12) + pin(302, 250, 1.05, 12) + pin(240, 236, 1.2),
  ]);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="480">
    <rect width="480" height="480" fill="${wall}"/>
    <circle cx="240" cy="240" r="204" fill="${light}" opacity=".22"/>
    <circle cx="240" cy="240" r="204" fill="none" stroke="${light}" stroke-width="10"/>${motif}</svg>`;
};

export const drawings = { center, sign };
