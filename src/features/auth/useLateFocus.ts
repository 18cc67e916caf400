import { useEffect, useRef } from "react";

import type { FieldHandle } from "@/ui/fields/defaultFieldProps";

/** Focuses a field once its screen has slid in and no dialog is closing over it any more. */
export function useLateFocus() {
  const field = useRef<FieldHandle>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), 400);
    return () => clearTimeout(timer);
  }, []);
  return field;
}
