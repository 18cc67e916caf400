import type { Answer, Request } from "./protocol";

/** The part of a WebSocket that is used here. */
export interface Socket {
  send(text: string): void;
  close(): void;
  onopen: (() => void) | null;
  onmessage: ((event: { data: unknown }) => void) | null;
  onclose: (() => void) | null;
}

export interface Connection {
  /** Asks once. A read gives up after ten seconds, a write waits for as long as it takes. */
  ask(request: Request): Promise<unknown>;
  /** Asks for every result from now on. */
  follow(request: Request, listener: (result: unknown) => void): () => void;
}

interface Waiting {
  request: Request;
  answered(answer: Answer): void;
}

const PATIENCE = 10_000;
const LONGEST_PAUSE = 30_000;
const writes: Request["call"][] = ["set", "update", "remove"];

const newId = () => Date.now().toString(36) + Math.random().toString(36).slice(2, 12);
export { newId };

/** Opens the line when it is first needed and keeps it up while anything waits for an answer. */
export function createConnection(
  openSocket: () => Socket,
  readToken: () => Promise<string | null>,
): Connection {
  /** In the order in which they were asked. */
  const waiting = new Map<string, Waiting>();
  let socket: Socket | undefined;
  let isReady = false;
  /** Whom the server knows on this line. */
  let token: string | null | undefined;
  let failures = 0;

  function send(id: string, request: Request) {
    socket?.send(JSON.stringify({ id, ...request }));
  }

  async function introduce(): Promise<void> {
    const line = socket;
    const present = await readToken();
    if (line !== socket || present === token) return;
    token = present;
    send(newId(), { call: "login", token });
  }

  function open() {
    if (socket) return;
    const line = openSocket();
    socket = line;
    line.onopen = async () => {
      await introduce();
      if (line !== socket) return;
      isReady = true;
      failures = 0;
      for (const [id, { request }] of waiting) send(id, request);
    };
    line.onmessage = ({ data }) => {
      const answer = JSON.parse(String(data)) as Answer;
      waiting.get(answer.id)?.answered(answer);
    };
    line.onclose = () => {
      socket = undefined;
      isReady = false;
      token = undefined;
      const pause = Math.min(LONGEST_PAUSE, 500 * 2 ** failures++);
      setTimeout(() => waiting.size > 0 && open(), pause);
    };
  }

  function start(request: Request, answered: Waiting["answered"]): string {
    const id = newId();
    waiting.set(id, { request, answered });
    open();
    if (isReady) {
      const line = socket;
      // On a new line everything that waits has been sent again.
      void introduce().then(() => line === socket && waiting.has(id) && send(id, request));
    }
    return id;
  }

  return {
    ask: (request) =>
      new Promise((resolve, reject) => {
        const id = start(request, (answer) => {
          waiting.delete(id);
          clearTimeout(timer);
          if ("error" in answer) reject(new Error(answer.error));
          else resolve(answer.result);
        });
        const giveUp = () => {
          waiting.delete(id);
          reject(new Error("서버에 연결할 수 없습니다."));
        };
        const timer = writes.includes(request.call) ? undefined : setTimeout(giveUp, PATIENCE);
      }),

    follow(request, listener) {
      const id = start(request, (answer) => {
        if ("result" in answer) listener(answer.result);
      });
      return () => {
        if (waiting.delete(id) && isReady) send(newId(), { call: "stop", request: id });
      };
    },
  };
}
