/*
 * Composes square SVG portraits as text, taking its random choices from a generator made from the
 * key. portrait picks the colours, hair, eyes, mouth and extras one after another, and frame puts
 * the layers on a background. The fragments share one 480 by 480 coordinate system with the face
 * centred on x 240, so any hair goes with any mouth, trim or cap. Some keys get a ball instead of
 * a face.
 */
import { createRandom } from "../random.ts";

/** Pictures of the demo members: friendly faces, and the odd ball of someone who shows none. */

const backgrounds = ["#cfe5fb", "#fde0c9", "#d6f0e0", "#e6defa", "#fbd9dd", "#fdf0c4", "#d3eef2"];
const shirts = [
  ...["#f3f4f6", "#d64545", "#2f855a", "#374151", "#2b6cb0", "#b7791f", "#6b46c1"],
  ...["#0e9aa7", "#ed7d31", "#e56b9f", "#1e3a6e", "#7fb3e6"],
];
const skins = ["#f7d3b5", "#f2c6a2", "#fbdcc4", "#eab98f"];
const hairs = ["#23201f", "#2f2622", "#43302a", "#5b4033"];
const grey = "#a5a3a1";
const ink = "#3b302b";

/** Drawn behind the head, then over it. */
type Hair = (colour: string) => { behind?: string; front: string };

const men: Hair[] = [
  (hair) => ({
    front: `<path fill="${hair}" d="M146 214c-8-92 42-130 96-130 62 0 106 42 94 130-8-30-18-48-34-58-40 10-92 8-122-8-18 14-28 34-34 66z"/>`,
  }),
  (hair) => ({
    front: `<path fill="${hair}" d="M144 220c-14-84 30-142 104-138 58 2 98 44 88 138-6-26-14-46-26-60-48-2-84-16-112-40-8 36-40 50-54 100z"/>`,
  }),
  (hair) => ({
    front: `<path fill="${hair}" d="M146 210c-18-40-4-66 14-74 2-28 34-46 56-36 18-22 54-18 66 2 28-6 50 16 46 40 18 16 18 44 6 68-6-26-16-38-30-46-40 8-90 8-124-2-18 10-28 24-34 48z"/>`,
  }),
  (hair) => ({
    front: `<path fill="${hair}" d="M148 204c-4-70 36-112 92-112s96 42 92 112c-6-18-12-32-24-42H172c-12 10-18 24-24 42z"/>`,
  }),
];

/**
 * Long hair, a bun or a ponytail goes into behind, where the shirt, neck and face cover part of
 * it; front holds only what falls over the forehead.
 */
const women: Hair[] = [
  (hair) => ({
    behind: `<path fill="${hair}" d="M132 320c-22-150 0-240 108-240s130 90 108 240c-30 14-186 14-216 0z"/>`,
    front: `<path fill="${hair}" d="M146 232c-6-86 34-136 94-136s100 50 94 136c-14-46-40-72-76-84-30 34-84 42-112 84z"/>`,
  }),
  (hair) => ({
    behind: `<path fill="${hair}" d="M128 400c-10-60-8-120 0-180 6-92 46-140 112-140s106 48 112 140c8 60 10 120 0 180z"/>`,
    front: `<path fill="${hair}" d="M146 240c-8-90 32-144 94-144s102 54 94 144c-10-50-36-90-94-110-58 20-84 60-94 110z"/>`,
  }),
  (hair) => ({
    behind: `<circle cx="240" cy="78" r="40" fill="${hair}"/>`,
    front: `<path fill="${hair}" d="M146 222c-10-86 34-132 94-132s104 46 94 132c-10-36-28-62-52-76-44 14-102 20-136 76z"/>`,
  }),
  (hair) => ({
    behind: `<path fill="${hair}" d="M318 150c60 20 66 120 34 190-34-20-44-110-34-190z"/>`,
    front: `<path fill="${hair}" d="M146 226c-12-90 36-136 94-136s106 46 94 136c-8-40-30-66-58-80-34 18-104 24-130 80z"/>`,
  }),
];

/** What is seen of a shirt at the neck: a collar, a round neck, a jersey's stripes, a zip. */
const trims = [
  `<path d="M198 358l42 44 42-44 16 12-34 60-24-28-24 28-34-60z" fill="#fff" opacity=".85"/>`,
  `<path d="M192 364q48 62 96 0" fill="none" stroke="#000" stroke-width="14" opacity=".18"/>`,
  `<path d="M150 378l30-9v111h-30zM330 378l-30-9v111h30z" fill="#fff" opacity=".8"/>`,
  `<path d="M196 362l44 40 44-40M240 402v78" fill="none" stroke="#fff" stroke-width="10" opacity=".85"/>`,
];

/**
 * The brim is drawn twice: in the cap's colour with a thick outline, then without a fill of its
 * own, which SVG paints black, at a fifth of full strength to shade it.
 */
const cap = (colour: string) => `
  <path d="M138 178c-4-76 42-108 102-108s106 32 102 108z" fill="${colour}"/>
  <path d="M128 190q112-64 224 0-112-14-224 0z" fill="${colour}" stroke="${colour}" stroke-width="16"/>
  <path d="M128 190q112-64 224 0-112-14-224 0z" opacity=".2"/>
  <circle cx="240" cy="118" r="15" fill="#fff" opacity=".9"/>`;

const frame = (background: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="480" viewBox="0 0 480 480">
    <rect width="480" height="480" fill="${background}"/>${content}</svg>`;

/** The key says who: "male-1974-17". */
function portrait(key: string): string {
  // The draws below share this generator, so adding, removing or moving one also changes the
  // features drawn after it for existing keys.
  const random = createRandom(key);
  // "male-1974-17" gives "male" and "1974". The last part only feeds the generator, which tells
  // apart people of the same gender and year.
  const [gender, year] = key.split("-");
  const background = random.pick(backgrounds);
  if (random.chance(0.12)) return frame(background, ball(random.pick(shirts)));

  const skin = random.pick(skins);
  const shirt = random.pick(shirts);
  // 1961 is grey, 1962 is not. A key without a year gives NaN, which is not below 1962, so the
  // hair keeps a colour.
  const isGrey = Number(year) < 1962;
  // Any gender but "female" takes the men's list. Grey hair skips the draw of a colour.
  const hair = random.pick(gender === "female" ? women : men)(isGrey ? grey : random.pick(hairs));
  const eyes = random.pick([
    `<circle cx="204" cy="236" r="8"/><circle cx="276" cy="236" r="8"/>`,
    `<path d="M192 240q12-14 24 0M264 240q12-14 24 0" fill="none" stroke="${ink}" stroke-width="6"/>`,
  ]);
  const mouth = random.pick([
    `<path d="M214 282q26 24 52 0" fill="none" stroke="#9c4a3c" stroke-width="6"/>`,
    `<path d="M210 278h60q-8 30-30 30t-30-30z" fill="#a4483d"/><path d="M216 279h48l-4 9h-40z" fill="#fff"/>`,
  ]);
  // The bridge joins the rims: the left one ends at 203 + 26 = 229, and 22 further is 251 = 277 -
  // 26, where the right one starts.
  const glasses = random.chance(0.25)
    ? `<g fill="none" stroke="#4b5563" stroke-width="5"><circle cx="203" cy="237" r="26"/><circle cx="277" cy="237" r="26"/><path d="M229 234h22"/></g>`
    : "";
  const trim = random.pick(trims);
  const hat = random.chance(0.15) ? cap(random.pick(shirts)) : "";

  // Later shapes cover earlier ones, so the order is that of depth: back hair, shirt, neck, trim,
  // ears, face, features, glasses, front hair, cap. Styles without back hair put in an empty
  // string, or the word "undefined" would end up in the markup.
  return frame(
    background,
    `<g stroke-linecap="round" stroke-linejoin="round">
      <circle cx="240" cy="250" r="196" fill="#fff" opacity=".35"/>
      ${hair.behind ?? ""}
      <path d="M72 480c4-86 64-118 168-118s164 32 168 118z" fill="${shirt}"/>
      <path d="M204 310h72v52q-36 40-72 0z" fill="${skin}"/>
      <path d="M204 326q36 28 72 0v14q-36 26-72 0z" fill="${ink}" opacity=".12"/>
      ${trim}
      <circle cx="148" cy="240" r="18" fill="${skin}"/><circle cx="332" cy="240" r="18" fill="${skin}"/>
      <path d="M148 214c0-76 36-112 92-112s92 36 92 112c0 82-40 126-92 126s-92-44-92-126z" fill="${skin}"/>
      <g fill="#ef8f7a" opacity=".35"><circle cx="182" cy="270" r="16"/><circle cx="298" cy="270" r="16"/></g>
      <g fill="${ink}">${eyes}</g>
      <path d="M190 212q14-9 28 0M262 212q14-9 28 0" fill="none" stroke="${ink}" stroke-width="6"/>
      ${mouth}${glasses}${hair.front}${hat}
    </g>`,
  );
}

/**
 * The palest shirt colour is swapped for pink here. The test compares the text, so changing that
 * entry in shirts means changing it here too.
 */
const ball = (colour: string) => `
  <ellipse cx="240" cy="404" rx="130" ry="18" fill="#000" opacity=".1"/>
  <circle cx="240" cy="246" r="156" fill="${colour === "#f3f4f6" ? "#db2777" : colour}"/>
  <path d="M120 190a140 140 0 0 1 70-66" fill="none" stroke="#fff" stroke-width="18" stroke-linecap="round" opacity=".35"/>
  <g fill="#111827" opacity=".75"><circle cx="226" cy="186" r="17"/><circle cx="276" cy="178" r="17"/><circle cx="262" cy="230" r="20"/></g>`;

export const drawings = { portrait };
