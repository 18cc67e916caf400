import type { StackNavigationProp } from "@react-navigation/stack";
import { useEffect, useRef } from "react";

import type { FieldHandle } from "@/ui/fields/defaultFieldProps";

import type { RegisterRoutes } from "./routes";

/** Focuses a field once its screen has slid in: earlier, the keyboard would push it about. */
export function useFocusWhenOpen(navigation: StackNavigationProp<RegisterRoutes>) {
  const field = useRef<FieldHandle>(null);
  useEffect(
    () =>
      navigation.addListener("transitionEnd", ({ data }) => {
        if (!data.closing) field.current?.focus();
      }),
    [navigation],
  );
  return field;
}
