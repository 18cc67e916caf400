import type { GestureResponderEvent, PressableProps } from "react-native";

/** On phones: how soon the second tap of a double tap follows, in ms, and how near, in points. */
const SOON = 300;
const NEAR = 20;

let last = { button: undefined as unknown, time: -Infinity, x: 0, y: 0 };

/** A browser counts the clicks of a double one. */
type Tap = GestureResponderEvent["nativeEvent"] & { detail?: number };

function isMeantForAnother({ nativeEvent }: GestureResponderEvent, button: unknown): boolean {
  const { pageX: x, pageY: y, detail }: Tap = nativeEvent;
  const time = performance.now();
  const isNear = Math.abs(x - last.x) < NEAR && Math.abs(y - last.y) < NEAR;
  // A screen reader's press has no place.
  const isSecond =
    detail === undefined ? isNear && time - last.time < SOON && (x !== 0 || y !== 0) : detail > 1;
  if (isSecond && button !== last.button) return true;
  last = { button, time, x, y };
  return false;
}

/**
 * An `onPress` without the second tap of a double tap that began on another button: when a tap removes a
 * row, the next one slides under the finger, and would go too. A button that goes on to another task in
 * its place tells by `task` which one it has.
 */
export function ownTaps(onPress: PressableProps["onPress"], task?: unknown) {
  if (!onPress) return undefined;
  return (event: GestureResponderEvent) => {
    if (!isMeantForAnother(event, task ?? event.currentTarget)) onPress(event);
  };
}
