import { vi } from "vitest";

interface Sent {
  route: string;
  headers: Record<string, string>;
  body: unknown;
}

interface Answer {
  body?: unknown;
  status?: number;
}

type Reply = Answer | Promise<Answer>;

/** Stands behind `fetch` in tests: answers by method and address, and keeps what was sent. */
export function fakeServer() {
  const sent: Sent[] = [];
  const replies = new Map<string, Reply[]>();

  vi.stubGlobal("fetch", async (address: string, request: RequestInit = {}) => {
    const route = `${request.method ?? "GET"} ${address}`;
    const headers = Object.fromEntries(new Headers(request.headers));
    const { body } = request;
    sent.push({ route, headers, body: typeof body === "string" ? JSON.parse(body) : body });

    const [reply, ...later] = replies.get(route) ?? [];
    if (!reply) throw new TypeError("Failed to fetch");
    if (later.length > 0) replies.set(route, later);
    const { body: answer, status = 200 } = await new Promise<Answer>((resolve, reject) => {
      request.signal?.addEventListener("abort", () => reject(new Error("Aborted")));
      Promise.resolve(reply).then(resolve, reject);
    });
    return new Response(typeof answer === "string" ? answer : JSON.stringify(answer), { status });
  });

  return {
    sent,
    /** One reply for each request; the last one stays. A route without replies is out of reach. */
    on: (route: string, ...answers: Reply[]) => replies.set(route, answers),
  };
}
