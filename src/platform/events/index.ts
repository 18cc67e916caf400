import { createParser } from "eventsource-parser";
import { fetch } from "expo/fetch";

interface EventStreamOptions {
  headers: Record<string, string>;
  onMessage: (data: string) => void;
}

/** How long to wait before asking again after the server has ended its answer in good order. */
const REOPEN_MS = 5000;

/**
 * Listens to server-sent events until the returned function is called or an error ends the stream.
 * It reads them by `fetch`, because the browser's `EventSource` cannot send headers.
 */
export function openEventStream(address: string, options: EventStreamOptions): () => void {
  const controller = new AbortController();
  const { signal } = controller;
  let reopening: ReturnType<typeof setTimeout> | undefined;

  async function read(): Promise<void> {
    const headers = { ...options.headers, Accept: "text/event-stream" };
    const answer = await fetch(address, { headers, signal });
    if (answer.status !== 200 || !answer.body) return close();

    const parser = createParser({
      onEvent({ event = "message", data }) {
        if (event === "error") close();
        if (event === "message" && !signal.aborted) options.onMessage(data);
      },
    });
    const reader = answer.body.getReader();
    const decoder = new TextDecoder();
    for (let chunk = await reader.read(); !chunk.done; chunk = await reader.read())
      parser.feed(decoder.decode(chunk.value, { stream: true }));
    if (!signal.aborted) reopening = setTimeout(open, REOPEN_MS);
  }

  function open(): void {
    read().catch(close);
  }

  function close(): void {
    clearTimeout(reopening);
    controller.abort();
  }

  open();
  return close;
}
