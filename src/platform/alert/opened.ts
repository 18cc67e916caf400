type Watcher = () => () => void;

let watcher: Watcher | undefined;

/** Calls back as an alert opens; the function that it gets in return is called when the alert has closed. */
export function watchAlerts(callback: Watcher): void {
  watcher = callback;
}

export const alertOpened: Watcher = () => watcher?.() ?? (() => undefined);
