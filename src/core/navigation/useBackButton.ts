import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

import { onBack } from "@/platform/back";

/**
 * Takes the back button of the phone or the browser while the screen is focused and `isEnabled`, as a
 * form does on its later steps. Open dialogs still come first. Give the header the same `handler`.
 */
export function useBackButton(handler: () => void, isEnabled = true): void {
  const isActive = useIsFocused() && isEnabled;
  const handlePress = useEffectEvent(handler);
  useEffect(() => {
    if (!isActive) return;
    return onBack(() => {
      handlePress();
      return true;
    });
  }, [isActive]);
}
