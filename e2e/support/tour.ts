import { setTimeout as wait } from "node:timers/promises";

import type { Browser, BrowserContextOptions, Request } from "playwright-core";

import { phone } from "../../scripts/lib/chromium.ts";
import { App } from "./app.ts";
import { type RootEntry, stateWith } from "./routeState.ts";
import { patternOf, type Row } from "./screenTable.ts";
import type { Server } from "./server.ts";

const PATIENCE = 20_000;

declare global {
  interface Window {
    textInFront(): string;
  }
}

/** Runs in the page. A screen that is being replaced is still drawn, but hidden from screen readers. */
function defineTextInFront() {
  function read(node: Node): string {
    if (!(node instanceof Element)) return node.textContent ?? "";
    const { display } = getComputedStyle(node);
    if (display === "none" || node.matches("[aria-hidden=true], [inert], noscript")) return "";
    if (node instanceof HTMLInputElement || node instanceof HTMLTextAreaElement) {
      return [node.ariaLabel, node.placeholder, node.value, ""].join("\n");
    }
    const text = [...node.childNodes].map(read).join("");
    return text === "" || display === "inline" ? text : `${text.trimEnd()}\n`;
  }
  window.textInFront = () => read(document.body);
}

/** One start of the app in the browser, in which one user opens screen after screen. */
export class Tour {
  readonly app: App;
  readonly user: Row["as"];
  readonly answered: Request[] = [];
  private readonly pending = new Set<Request>();
  private lastRequestAt = 0;

  private constructor(app: App, user: Row["as"]) {
    this.app = app;
    this.user = user;
    const end = (request: Request) => {
      this.pending.delete(request);
      this.lastRequestAt = Date.now();
    };
    app.page.on("requestfinished", end).on("requestfailed", end);
    app.page.on("requestfinished", (request) => this.answered.push(request));
    app.page.on("request", (request) => {
      if (request.headers().accept !== "text/event-stream") this.pending.add(request);
    });
  }

  static async start(
    browser: Browser,
    server: Server,
    user: Row["as"],
    options?: BrowserContextOptions,
  ): Promise<Tour> {
    const page = await browser.newPage({
      ...phone,
      // Screens that look for the position would wait for the user's permission. This is Jamsil.
      permissions: ["geolocation"],
      geolocation: { latitude: 37.511, longitude: 127.088 },
      baseURL: server.url,
      ...options,
    });
    page.setDefaultTimeout(PATIENCE);
    const tour = new Tour(new App(page, server), user);
    await page.addInitScript(defineTextInFront);
    await tour.app.prepare();
    if (user !== "guest") {
      const token = await server.signIn({ memberId: user });
      await page.addInitScript((login) => {
        if (window === top) localStorage.setItem("token", login);
      }, token);
    }
    await tour.app.start();
    await page.getByRole("tab").first().waitFor();
    await tour.idle();
    return tour;
  }

  state() {
    return this.app.page.evaluate(() => window.tovrin?.navigationState?.());
  }

  /** Closes whatever is open and opens a screen. */
  async open(entry: RootEntry): Promise<void> {
    const state = stateWith(entry, await this.state());
    await this.app.page.evaluate((state) => {
      // Only its user closes a system alert: it would lie over all screens that follow.
      for (const alert of document.querySelectorAll("[role=alertdialog]"))
        alert.querySelector("button")?.click();
      performance.mark("opened");
      window.tovrin?.resetNavigation?.(state);
    }, state);
  }

  text(): Promise<string> {
    return this.app.page.evaluate(() => window.textInFront());
  }

  /** Waits until the screen in front has a text, and answers the milliseconds since it was opened. */
  async waitFor(text: string | RegExp, timeout = PATIENCE): Promise<number> {
    const timeIfShown = (pattern: string) =>
      new RegExp(pattern).test(window.textInFront()) &&
      performance.measure("content", "opened").duration;
    const time = await this.app.page
      .waitForFunction(timeIfShown, patternOf(text), { timeout })
      .catch(async () => {
        const shown = (await this.text()).replace(/\s+/g, " ").slice(0, 400);
        throw new Error(
          [`The screen never showed ${text}, but: ${shown}`, ...this.errors].join("\n"),
        );
      });
    return Number(await time.jsonValue());
  }

  /** Waits until all requests are answered, and none has followed them. */
  async idle(): Promise<void> {
    const started = Date.now();
    do {
      const [open] = this.pending;
      if (open && Date.now() - started > PATIENCE) throw new Error(`No end of ${open.url()}`);
      await wait(20);
    } while (this.pending.size > 0 || Date.now() - this.lastRequestAt < 80);
  }

  get errors(): string[] {
    return this.app.console.filter((line) => /^(error|uncaught):/.test(line));
  }

  end(): Promise<void> {
    return this.app.page.close();
  }
}
