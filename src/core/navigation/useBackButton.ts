import { useIsFocused, useNavigation, type ParamListBase } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useEffect, useEffectEvent } from "react";

import { onBack } from "@/platform/back";

/** What back does on the screen in front, the newest last. */
const handlers = new Set<() => void>();

/** For the header's arrow. Answers whether the screen has a way back of its own, which is then taken. */
export function goOwnWayBack(): boolean {
  const handler = [...handlers].at(-1);
  handler?.();
  return handler !== undefined;
}

type Card = StackNavigationProp<ParamListBase>;

/** The first screen of a stack is swiped away with the whole stack. */
function enableSwipe(card: Card, gestureEnabled: boolean): void {
  card.setOptions({ gestureEnabled });
  const parent = card.getParent<Card | undefined>();
  if (parent && card.getState().index === 0) enableSwipe(parent, gestureEnabled);
}

/**
 * Takes the way back while the screen is focused and `isEnabled`, as a form does on its later steps: the
 * button of the phone or the browser, and the header's arrow unless that has an `onBack` of its own.
 * The swipe is off meanwhile. Open dialogs still come first.
 */
export function useBackButton(handler: () => void, isEnabled = true): void {
  const card = useNavigation<Card>();
  const isActive = useIsFocused() && isEnabled;
  const handlePress = useEffectEvent(handler);
  useEffect(() => {
    if (!isActive) return;
    const press = () => handlePress();
    handlers.add(press);
    const stop = onBack(() => {
      press();
      return true;
    });
    return () => {
      handlers.delete(press);
      stop();
    };
  }, [isActive]);

  useEffect(() => {
    if (!isActive) return;
    enableSwipe(card, false);
    return () => enableSwipe(card, true);
  }, [card, isActive]);
}
