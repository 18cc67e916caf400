import { useState } from "react";

/** What a dialog was last opened for. Keyed with `count`, it starts afresh at each opening. */
export function useOpening<Subject>() {
  const [opening, setOpening] = useState<{ subject: Subject; count: number }>();
  const open = (subject: Subject) =>
    setOpening((last) => ({ subject, count: (last?.count ?? 0) + 1 }));
  return [opening, open] as const;
}
