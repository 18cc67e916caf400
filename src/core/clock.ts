/** The one clock of the app: code that judges "today" or counts seconds asks here. */
let offset = 0;

export function now(): Date {
  return new Date(Date.now() + offset);
}

/** Journeys set the time; nobody else does. */
export function setClock(time: Date | null): void {
  offset = time ? time.getTime() - Date.now() : 0;
}
