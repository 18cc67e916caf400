import { useEffect, useRef } from "react";

import { isTyping } from "@/platform/typing";
import type { FieldHandle } from "@/ui/fields/defaultFieldProps";

/**
 * Focuses a field once its screen has slid in and no dialog is closing over it any more, unless the
 * user has been quicker and types elsewhere.
 */
export function useLateFocus() {
  const field = useRef<FieldHandle>(null);
  useEffect(() => {
    const timer = setTimeout(() => {
      if (!isTyping()) field.current?.focus();
    }, 400);
    return () => clearTimeout(timer);
  }, []);
  return field;
}
