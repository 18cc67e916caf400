/*
 * Draws placeholder pictures as SVG text, so that seeded posts need no image files. A key such as
 * "ball-3" is split into a scene name and numbers; the first number picks a color pair, and the
 * whole key goes to the random generator. The chosen scene returns the markup that drawn wraps in
 * a 1200 by 900 svg element. Small helpers for room, shadow and cup are shared between scenes, and
 * posterOf turns a motif into a full poster. Since SVG paints in document order, whatever comes
 * later in a string covers what came before.
 */
import { ball, pin } from "../../core/drawings.ts";
import { createRandom } from "../../random.ts";

/** What members photograph, and the posters of events. A key names scene and number: "ball-3". */

const colors = [
  ["#2563eb", "#93c5fd"],
  ["#7c3aed", "#f0abfc"],
  ["#0d9488", "#99f6e4"],
  ["#e11d48", "#fecdd3"],
  ["#ea580c", "#fde68a"],
  ["#1e3a8a", "#67e8f9"],
] as const;

interface Look {
  dark: string;
  light: string;
  /** The numbers of the key. */
  numbers: number[];
  random: ReturnType<typeof createRandom>;
}

/**
 * A scene returns markup without the svg element. It draws on the 1200 by 900 canvas, except for
 * the motifs given to posterOf, which are drawn around 0,0.
 */
type Scene = (look: Look) => string;

/**
 * The floor is as tall as the whole canvas and starts at floorFrom, so it runs past the lower
 * edge, where the picture cuts it off.
 */
const room = (wall: string, floorFrom: number) => `
  <rect width="1200" height="900" fill="${wall}"/>
  <circle cx="600" cy="380" r="460" fill="#fff" opacity=".08"/>
  <rect y="${floorFrom}" width="1200" height="900" fill="#e3b87f"/>
  <path d="M0 ${floorFrom + 60}h1200M0 ${floorFrom + 140}h1200" stroke="#8a5a2b" stroke-width="3" opacity=".25"/>`;

const shadow = (x: number, y: number, width: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${width}" ry="${width / 7}" opacity=".2"/>`;

/**
 * Drawn around its own origin, from 170 above to 230 below, so callers place it with a transform.
 * In the trophy scene, scaled by 1.5 at y 400, its foot ends at 745, just above the center of the
 * shadow at 750.
 */
const cup = (color: string) => `
  <path d="M-110-170h220v110c0 80-50 126-110 126S-110 20-110-60z" fill="${color}"/>
  <path d="M-110-134h-70c0 90 36 126 86 132M110-134h70c0 90-36 126-86 132" fill="none" stroke="${color}" stroke-width="24"/>
  <path d="M-20 60h40v70h56v30H-76v-30h56z" fill="${color}"/>
  <path d="M-72-136v74c0 30 8 52 22 68" fill="none" stroke="#fff" stroke-width="14" stroke-linecap="round" opacity=".5"/>
  <rect x="-110" y="160" width="220" height="70" rx="10" fill="#1f2937"/>
  <rect x="-60" y="182" width="120" height="26" rx="4" fill="${color}"/>`;

const marbledBall: Scene = ({ dark, light, random }) => {
  // Five waves, from y 230 to 670, cross the ball, which reaches from 180 to 740. They are 600
  // wide and would stick out near the top and bottom without the clip path below. The "t" in the
  // path mirrors the first curve, so each wave swings once to either side.
  const swirls = [0, 1, 2, 3, 4].map((row) => {
    const y = 230 + row * 110;
    return `<path d="M300 ${y}q150 ${random.between(-170, 170)} 300 0t300 0" stroke-width="${random.between(16, 56)}"/>`;
  });
  return `${room("#273449", 640)}${shadow(600, 740, 250)}
    <clipPath id="ball"><circle cx="600" cy="460" r="280"/></clipPath>
    <circle cx="600" cy="460" r="280" fill="${dark}"/>
    <g clip-path="url(#ball)" fill="none" stroke="${light}" opacity=".4">${swirls.join("")}</g>
    ${ball(600, 460, 2.8, "none")}`;
};

/** Across and back from the head pin, for the pins 10 down to 1. */
const pinPlaces = [
  [3, 3],
  [1, 3],
  [-1, 3],
  [-3, 3],
  [2, 2],
  [0, 2],
  [-2, 2],
  [1, 1],
  [-1, 1],
  [0, 0],
] as const;

/** The key lists the pins left standing: "split-7-10". */
const split: Scene = ({ dark, light, numbers }) => {
  // The places start with pin 10, hence 10 - index. The back row is drawn first, so that nearer
  // pins cover those behind them.
  const pins = pinPlaces.map(([across, back], index) => {
    // Pin 7 stands at -3 across and 3 back, which gives x 600 - 336 = 264 and y 530 - 108 = 422.
    const [x, y] = [600 + across * 112, 530 - back * 36];
    return numbers.includes(10 - index) ? shadow(x, y + 128, 44) + pin(x, y, 1.3) : "";
  });
  return `<rect width="1200" height="900" fill="#0b1220"/>
    <rect width="1200" height="200" fill="${dark}"/><path d="M0 200h1200" stroke="${light}" stroke-width="14"/>
    <path d="M130 510h940l190 390H-60z" fill="#334155"/><path d="M210 510h780l130 390H80z" fill="#e9bf85"/>
    <path d="M405 510l-65 390M600 510v390M795 510l65 390" stroke="#8a5a2b" stroke-width="3" opacity=".25"/>
    ${pins.join("")}`;
};

const trophy: Scene = ({ dark, light }) => `${room(dark, 680)}${shadow(600, 750, 200)}
  ${shadow(250, 756, 70)}${pin(250, 590, 1.65)}${shadow(950, 760, 110)}${ball(950, 640, 1.2, light)}
  <g transform="translate(600 400) scale(1.5)">${cup("#fbbf24")}</g>`;

const team: Scene = ({ dark, light, random }) => {
  // The body reaches 600 below the head's center. Even in the back row, at 330 and shifted up by
  // 14, it ends at 916, beyond the lower edge, so no legs are needed.
  const bowler = (x: number, y: number) => {
    const hair = random.pick(["#1f2937", "#3f2d20", "#5b4636"]);
    return `<g transform="translate(${x} ${y + random.between(-14, 14)})">
      ${random.chance(0.4) ? `<path d="M-70 0a70 70 0 0 1 140 0l12 100H42V0h-84v100h-40z" fill="${hair}"/>` : ""}
      <path d="M-20 40h40v40h-40z" fill="#e3b18a"/>
      <path d="M-108 600V170c0-64 44-96 108-96s108 32 108 96v430z" fill="${dark}" stroke="#0f172a" stroke-opacity=".2" stroke-width="5"/>
      <path d="M-52 90v510" stroke="${light}" stroke-width="20"/><path d="M-30 74 0 116l30-42z" fill="#fff"/>
      <circle r="60" fill="${random.pick(["#f6d3b3", "#eec19c"])}"/>
      <path d="M-62 0a62 66 0 0 1 124 0C30-8 4-20-12-36-24-18-42-6-62 0z" fill="${hair}"/>
      <path d="M-30 12q8-9 16 0M14 12q8-9 16 0M-16 32q16 16 32 0" fill="none" stroke="#5b3a29" stroke-width="5" stroke-linecap="round"/></g>`;
  };
  // The row of four comes before the row of three, whose members stand in the gaps, as 360 does
  // between 240 and 480, and cover the bodies behind them.
  return `${room("#dbe4f0", 720)}<rect x="200" y="70" width="800" height="120" rx="16" fill="${dark}"/>
    ${[480, 560, 640, 720].map((x) => pin(x, 130, 0.42)).join("")}
    ${[240, 480, 720, 960].map((x) => bowler(x, 330)).join("")}
    ${[360, 600, 840].map((x) => bowler(x, 530)).join("")}${ball(600, 800, 0.85, "#f59e0b")}`;
};

/** Fried chicken and drinks, from above. */
const supper: Scene = ({ dark, random }) => {
  // The rotation stands before the translation, so each leg is moved 150 outward along its own
  // turned axis. With 72 degrees between legs and up to 9 of random turn each, neighbors stay at
  // least 54 degrees apart.
  const leg = (turn: number) => `
    <g transform="rotate(${turn + random.between(-9, 9)}) translate(0 -150)">
      <path d="M0-40v-76" stroke="#fffaf0" stroke-width="24" stroke-linecap="round"/>
      <path d="M-20-70h40c14 40 40 60 40 104a60 60 0 0 1-120 0c0-44 26-64 40-104z" fill="${random.pick(["#d9892b", "#c2551f"])}"/>
      <path d="M-22 20h1M14 46h1M12-6h1" stroke="#f6c667" stroke-width="12" stroke-linecap="round"/></g>`;
  const glass = (x: number, y: number) =>
    `<circle cx="${x}" cy="${y}" r="84" fill="#fff" opacity=".6"/><circle cx="${x}" cy="${y}" r="68" fill="#f5b83d"/><circle cx="${x - 8}" cy="${y - 6}" r="50" fill="#fff8e6"/>`;
  const radish = [
    [-44, -36],
    [6, -42],
    [-32, 12],
    [16, 6],
  ].map(([x, y]) => `<rect x="${x}" y="${y}" width="36" height="36" rx="7" fill="#fffbe8"/>`);
  return `<rect width="1200" height="900" fill="#a9744a"/>
    <path d="M0 180h1200M0 450h1200M0 720h1200" stroke="#000" stroke-width="4" opacity=".12"/>
    <g transform="translate(600 450)"><circle r="320" fill="${dark}"/><circle r="296" fill="#dfe7ef"/>
    ${[0, 72, 144, 216, 288].map(leg).join("")}</g>
    ${glass(160, 190)}${glass(1050, 230)}${glass(1020, 720)}
    <g transform="translate(170 700)"><circle r="96" fill="#cbd5e1"/>${radish.join("")}</g>`;
};

/**
 * Wraps a motif in the common poster: background, confetti, a round field and the motif, with its
 * origin moved to the center of the canvas.
 */
const posterOf =
  (motif: Scene): Scene =>
  (look) => {
    const confetti = Array.from({ length: 26 }, () => {
      const [x, y] = [look.random.between(30, 1170), look.random.between(30, 870)];
      // The x position doubles as the angle, which gives each piece a different looking tilt
      // without another random draw.
      return `<rect x="${x}" y="${y}" width="30" height="12" rx="6" transform="rotate(${x} ${x} ${y})"/>`;
    });
    // The first circle has the background color and hides the confetti behind the motif. The
    // lighter one is 20 smaller in radius, which leaves a plain rim.
    return `<rect width="1200" height="900" fill="${look.dark}"/>
      <g fill="${look.light}" opacity=".6">${confetti.join("")}</g>
      <circle cx="600" cy="450" r="370" fill="${look.dark}"/><circle cx="600" cy="450" r="350" fill="${look.light}" opacity=".35"/>
      <g transform="translate(600 450)">${motif(look)}</g>`;
  };

/**
 * These motifs are centered by their numbers. The cup spans -170 to 230; scaled by 1.2 and raised
 * by 36 it runs from -240 to 240. On the clock, a dash and gap of 96.3 fit twelve times into the
 * circumference of a circle of radius 184, about 1156, and so make the hour marks.
 */
const posters: Record<string, Scene> = {
  trophy: posterOf(() => `<g transform="translate(0 -36) scale(1.2)">${cup("#fde047")}</g>`),
  pins: posterOf(
    () =>
      pin(-150, -10, 1.8, -20) +
      pin(150, -10, 1.8, 20) +
      pin(0, -50, 2) +
      ball(0, 160, 1.2, "#111827"),
  ),
  clock: posterOf(
    ({ dark }) => `<circle r="220" fill="#fff"/>
      <circle r="184" fill="none" stroke="${dark}" stroke-width="22" stroke-dasharray="8 88.3"/>
      <path d="M0-140V0l-90-52" fill="none" stroke="#111827" stroke-width="22" stroke-linecap="round" stroke-linejoin="round"/>
      ${ball(190, 170, 1, "#111827")}`,
  ),
  gift: posterOf(
    () => `${pin(-70, -110, 1.5, -14)}${ball(80, -60, 1, "#111827")}
      <rect x="-190" y="-10" width="380" height="230" rx="16" fill="#fff"/>
      <path d="M0-10v230M-190 90h380" stroke="#fbbf24" stroke-width="44"/>`,
  ),
};

const drawn = (scenes: Record<string, Scene>) => (key: string) => {
  const [name = "", ...rest] = key.split("-");
  const numbers = rest.map(Number);
  // For "split-7-10" the first number is 7, and 7 % 6 picks the second pair. A key without a
  // number takes the first pair, as does one whose first part is not numeric, since NaN finds no
  // entry.
  const [dark, light] = colors[(numbers[0] ?? 0) % colors.length] ?? colors[0];
  // An unknown name falls back to the marbled ball, for posters too. The hasOwn check keeps names
  // that every object inherits, such as "constructor", from being taken for scenes.
  const scene = (Object.hasOwn(scenes, name) && scenes[name]) || marbledBall;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="900">
    ${scene({ dark, light, numbers, random: createRandom(key) })}</svg>`;
};

export const snapshot = drawn({ ball: marbledBall, split, trophy, team, supper });
export const poster = drawn(posters);
