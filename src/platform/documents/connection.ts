import { newId } from "./newId";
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
const LONGEST_PAUSE = 5_000;
/** A phone that changes its network may keep a line that is dead: it is asked this often. */
const PULSE = 10_000;
const writes: Request["call"][] = ["set", "update", "remove"];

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
    let isSilent = false;
    const pulse = setInterval(() => {
      if (!isReady || isSilent) return lose();
      isSilent = true;
      send(newId(), { call: "ping" });
    }, PULSE);

    function lose() {
      if (line !== socket) return;
      clearInterval(pulse);
      socket = undefined;
      isReady = false;
      token = undefined;
      line.close();
      const pause = Math.min(LONGEST_PAUSE, 500 * 2 ** failures++);
      setTimeout(() => waiting.size > 0 && open(), pause);
    }

    line.onclose = lose;
    line.onopen = async () => {
      await introduce();
      if (line !== socket) return;
      isReady = true;
      failures = 0;
      for (const [id, { request }] of waiting) send(id, request);
    };
    line.onmessage = ({ data }) => {
      isSilent = false;
      const answer = JSON.parse(String(data)) as Answer;
      if (line === socket) waiting.get(answer.id)?.answered(answer);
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
