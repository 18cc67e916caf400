import { useEffect, useState } from "react";

/** How long the loading animation is shown. */
export const LOADING_MS = 1600;

/** Whether the component has been there for so long. */
export function useElapsed(milliseconds: number): boolean {
  const [hasElapsed, setElapsed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setElapsed(true), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return hasElapsed;
}
