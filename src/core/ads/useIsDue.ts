import { useEffect, useState } from "react";

import { isHiddenToday } from "../utils/popups";

/** Whether a popup may show today, read once; undefined until then. Unreadable marks hide it. */
export function useIsDue(mark: string): boolean | undefined {
  const [isDue, setIsDue] = useState<boolean>();
  useEffect(() => {
    isHiddenToday(mark).then(
      (isHidden) => setIsDue(!isHidden),
      () => setIsDue(false),
    );
  }, [mark]);
  return isDue;
}
