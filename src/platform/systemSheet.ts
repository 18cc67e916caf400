type Listener = (isOpen: boolean) => void;

const listeners = new Set<Listener>();

/** On iOS our dialogs lie above the system's sheets, so they listen here and hide meanwhile. */
export function onSystemSheet(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Wraps a call that presents a sheet of the system (sharing, the photo picker) until it settles. */
export async function withSystemSheet<Result>(present: () => Promise<Result>): Promise<Result> {
  const covering = [...listeners];
  for (const listener of covering) listener(true);
  try {
    return await present();
  } finally {
    for (const listener of covering) listener(false);
  }
}
