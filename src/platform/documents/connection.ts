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

interface Connection {
  /** Asks once. A read gives up after ten seconds, a write waits until it is answered or aborted. */
  ask(request: Request, signal?: AbortSignal): Promise<unknown>;
  /** Asks for every result from now on. */
  follow(request: Request, listener: (result: unknown) => void): () => void;
}

interface PendingRequest {
  request: Request;
  answered(answer: Answer): void;
}

const READ_TIMEOUT = 10_000;
const LONGEST_PAUSE = 5_000;
/** A change of network can leave a dead socket open: a missed ping closes it. */
const PING_INTERVAL = 10_000;
const writes: Request["call"][] = ["set", "update", "remove"];
const followed: Request["call"][] = ["watch", "enter"];

/** Connects on first use, and reconnects while any request waits for an answer. */
export function createConnection(
  openSocket: () => Socket,
  readToken: () => Promise<string | null>,
): Connection {
  /** In the order in which they were asked. */
  const waiting = new Map<string, PendingRequest>();
  let socket: Socket | undefined;
  let isReady = false;
  /** The login last sent on this socket. */
  let token: string | null | undefined;
  let failures = 0;

  function send(id: string, request: Request) {
    socket?.send(JSON.stringify({ id, ...request }));
  }

  async function sendLogin(): Promise<void> {
    const current = socket;
    const latest = await readToken();
    if (current !== socket || latest === token) return;
    token = latest;
    send(newId(), { call: "login", token });
    if (!isReady) return;
    // What was followed has ended with the login before.
    for (const [id, { request }] of waiting) if (followed.includes(request.call)) send(id, request);
  }

  function open() {
    if (socket) return;
    const current = openSocket();
    socket = current;
    let isSilent = false;
    const pingTimer = setInterval(() => {
      if (!isReady || isSilent) return handleClose();
      isSilent = true;
      send(newId(), { call: "ping" });
    }, PING_INTERVAL);

    function handleClose() {
      if (current !== socket) return;
      clearInterval(pingTimer);
      socket = undefined;
      isReady = false;
      token = undefined;
      current.close();
      const pause = Math.min(LONGEST_PAUSE, 500 * 2 ** failures++);
      setTimeout(() => waiting.size > 0 && open(), pause);
    }

    current.onclose = handleClose;
    current.onopen = async () => {
      await sendLogin();
      if (current !== socket) return;
      isReady = true;
      failures = 0;
      for (const [id, { request }] of waiting) send(id, request);
    };
    current.onmessage = ({ data }) => {
      isSilent = false;
      const answer = JSON.parse(String(data)) as Answer;
      if (current === socket) waiting.get(answer.id)?.answered(answer);
    };
  }

  function start(request: Request, answered: PendingRequest["answered"]): string {
    const id = newId();
    waiting.set(id, { request, answered });
    open();
    if (isReady) {
      const current = socket;
      // A new socket has already sent every waiting request.
      void sendLogin().then(() => current === socket && waiting.has(id) && send(id, request));
    }
    return id;
  }

  return {
    ask: (request, signal) =>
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
        const timer = writes.includes(request.call) ? undefined : setTimeout(giveUp, READ_TIMEOUT);
        signal?.addEventListener("abort", giveUp);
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
