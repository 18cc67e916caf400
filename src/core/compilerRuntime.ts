import { use } from "react";
import { c as useReactMemoCache } from "react/compiler-runtime";

import { WindowWidth } from "./windowWidth";

/** What React fills a new cache with; compiled code computes a slot that holds it. */
const EMPTY = Symbol.for("react.memo_cache_sentinel");

/**
 * `vw` and `classes` read the window's width, which the React Compiler cannot know: it would keep their
 * results for ever. metro.config.js gives our compiled code this cache in place of React's own. It is
 * emptied when the width changes (a phone that folds), and all state stays.
 */
function useMemoCache(size: number): unknown[] {
  const width = use(WindowWidth);
  const cache = useReactMemoCache(size + 1);
  if (cache[size] !== width) cache.fill(EMPTY).fill(width, size);
  return cache;
}

export { useMemoCache as c };
