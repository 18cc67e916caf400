import { useEffect, useState } from "react";

/** True once something has been running for so long; by default, the component itself. */
export function useHasLasted(milliseconds: number, isRunning = true): boolean {
  const [hasLasted, setHasLasted] = useState(false);
  useEffect(() => {
    if (!isRunning) return;
    const timer = setTimeout(() => setHasLasted(true), milliseconds);
    return () => {
      clearTimeout(timer);
      setHasLasted(false);
    };
  }, [milliseconds, isRunning]);
  return hasLasted;
}
