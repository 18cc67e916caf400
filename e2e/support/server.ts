import { startTestServer } from "../../scripts/lib/server.ts";

/** What a journey asks of the local server behind the app's back. */
export class Server {
  readonly url: string;
  readonly stop: () => Promise<void>;

  constructor(url: string, stop: () => Promise<void>) {
    this.url = url;
    this.stop = stop;
  }

  static async start(build: string): Promise<Server> {
    const { url, stop } = await startTestServer(build);
    return new Server(url, stop);
  }

  private async ask<Answer>(control: string, body: object = {}): Promise<Answer> {
    const response = await fetch(`${this.url}/test/${control}`, {
      method: "POST",
      headers: { "content-type": "application/json" },
      body: JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`${control}: ${await response.text()}`);
    return response.json() as Promise<Answer>;
  }

  /** All data as it was at first. */
  reset = () => this.ask("reset");

  /** A login of a member, by e-mail. */
  async signIn(email: string): Promise<string> {
    return (await this.ask<{ token: string }>("session", { email })).token;
  }

  /** The next request with this login hears that it has expired. */
  expire = (token: string) => this.ask("session/end", { token });

  /** Refuses requests whose path begins so: `fail("api/club/join", { times: 1 })`. */
  fail = (path: string, how: { status?: number; message?: string; times?: number } = {}) =>
    this.ask("stumble", { path, status: 500, ...how });

  /** Answers requests whose path begins so only after some milliseconds. */
  delay = (path: string, delay: number, times?: number) =>
    this.ask("stumble", { path, delay, times });

  /** Ends what `fail` and `delay` began. */
  recover = () => this.ask("stumble/clear");

  setting = (key: string, value: unknown) => this.ask("setting", { key, value });

  /** What the server holds: `rows<{ name: string }>("select name from clubs where id = ?", 3)`. */
  rows = <Row>(sql: string, ...values: (string | number | null)[]) =>
    this.ask<Row[]>("rows", { sql, values });
}
