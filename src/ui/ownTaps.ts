import type { GestureResponderEvent, PressableProps } from "react-native";

/** How soon the second tap of a double tap follows, in ms, and on phones how near, in points. */
const SOON = 300;
const NEAR = 20;

let last: { button?: unknown; task?: unknown; time: number; x: number; y: number } = {
  time: -Infinity,
  x: 0,
  y: 0,
};

/** A browser counts the clicks of a double one, which may be half a second apart. */
type Tap = GestureResponderEvent["nativeEvent"] & { detail?: number };

/** In browsers, Enter on anything but a plain button comes without a `nativeEvent`. */
type Press = Partial<GestureResponderEvent>;

function isMeantForAnother({ nativeEvent, currentTarget }: Press, task: unknown): boolean {
  const { pageX: x = 0, pageY: y = 0, detail }: Partial<Tap> = nativeEvent ?? {};
  const isNear = Math.abs(x - last.x) < NEAR && Math.abs(y - last.y) < NEAR;
  // A screen reader's press has no place.
  const isCounted = detail === undefined ? isNear && (x !== 0 || y !== 0) : detail > 1;
  const isHasty = isCounted && performance.now() - last.time < SOON;
  const isForLast = isHasty && (currentTarget !== last.button || task !== last.task);

  // A third tap belongs to the first one, too.
  const tap = { ...(isForLast ? last : { button: currentTarget, task }), time: Infinity, x, y };
  last = tap;
  // Nobody can mean a button that isn't drawn yet, so the time counts from when the app has done its work.
  setTimeout(() => (tap.time = performance.now()));
  return isForLast;
}

/**
 * An `onPress` without the second tap of a double tap that began on another button: when a tap removes a
 * row, the next one slides under the finger, and would go too. A button that goes on to another task in
 * its place has another `key` by then, or tells by `task` which one it has.
 */
export function ownTaps(onPress: PressableProps["onPress"], task?: unknown) {
  if (!onPress) return undefined;
  return (event: GestureResponderEvent) => {
    if (!isMeantForAnother(event, task)) onPress(event);
  };
}
