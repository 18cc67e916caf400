import { NavigationContext } from "@react-navigation/native";
import { use, useEffect, useRef, useSyncExternalStore } from "react";

type Act = () => void;

/**
 * For what follows an answer, a timer or an advertisement, which must not act on whatever screen is in
 * front by then. What is given to the returned function happens at once if the component's screen is in
 * front, else as soon as it is again, and never once the component is gone. Outside of all screens, as
 * in the global prompts, it happens at once.
 */
export function useInFront(): (act: Act) => void {
  const navigation = use(NavigationContext);
  const isGone = useRef(false);
  const waiting = useRef<Act[]>([]);

  useEffect(() => {
    isGone.current = false;
    const stop = navigation?.addListener("focus", () => {
      // What comes first may leave the screen: the others then wait on.
      while (navigation.isFocused()) {
        const act = waiting.current.shift();
        if (!act) return;
        act();
      }
    });
    return () => {
      isGone.current = true;
      stop?.();
    };
  }, [navigation]);

  return (act) => {
    if (isGone.current) return;
    if (!navigation || navigation.isFocused()) act();
    else waiting.current.push(act);
  };
}

/** Like `useIsFocused`, but also for what may stand outside of all screens, and then is in front. */
export function useIsInFront(): boolean {
  const navigation = use(NavigationContext);
  return useSyncExternalStore(
    (onChange) => {
      const stops = [
        navigation?.addListener("focus", onChange),
        navigation?.addListener("blur", onChange),
      ];
      return () => stops.forEach((stop) => stop?.());
    },
    () => navigation?.isFocused() ?? true,
  );
}
