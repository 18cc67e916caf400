/** Cards by number: 0 is the base card, 1 to 9 are the pictures. */
export const BASE_CARD = 0;
const PICTURES = 9;

/** Of one half of a turn. */
export const FADE_MS = 300;

export const randomCard = (): number => 1 + Math.floor(Math.random() * PICTURES);

export function threeRandomCards(): number[] {
  const cards = new Set<number>();
  while (cards.size < 3) cards.add(randomCard());
  return [...cards];
}

const slotOrder = [1, 0, 2, 0, 2, 1, 2];

/** The home's show, a fade at a time: a slot turns to its picture in two, and back in two more. */
export function showFrame(step: number) {
  const visit = Math.floor(step / 4);
  const fade = step % 4;
  return {
    slot: slotOrder[visit % slotOrder.length],
    card: fade === 1 || fade === 2 ? 1 + (visit % PICTURES) : BASE_CARD,
    isHidden: fade % 2 === 0,
    duration: fade === 3 ? FADE_MS + 150 : FADE_MS,
  };
}
