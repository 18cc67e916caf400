import { useRef, useState } from "react";

/** Runs an action once at a time: asked again while it runs, it does nothing. */
export function usePending<Asked extends unknown[]>(
  action: (...asked: Asked) => unknown,
): [run: (...asked: Asked) => void, isPending: boolean] {
  const isRunning = useRef(false);
  const [isPending, setPending] = useState(false);

  function mark(running: boolean) {
    isRunning.current = running;
    setPending(running);
  }
  function run(...asked: Asked) {
    if (isRunning.current) return;
    mark(true);
    void Promise.resolve(action(...asked)).finally(() => mark(false));
  }
  return [run, isPending];
}
