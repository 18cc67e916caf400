import { setTimeout as wait } from "node:timers/promises";

import { errors, type Locator, type Page, type Request, type Route } from "playwright-core";

import { demoMember } from "../../server/auth/demo.ts";
import { clockShift, shiftDate } from "../../server/testing/testTime.ts";
import type { Script } from "../../src/platform/script.ts";
import type { Server } from "./server.ts";

type Text = string | RegExp;

/** The app as its user has it: a phone in the hand, read by its texts. */
export class App {
  readonly page: Page;
  readonly server: Server;
  /** What the page wrote to its console; shown when a journey fails. */
  readonly console: string[] = [];

  /** The requests that reached the server, oldest first. */
  private readonly requests = new Set<Request>();

  /** Rejects when the app throws an error that nothing caught: no need to wait any longer then. */
  private readonly crash: Promise<never>;

  constructor(page: Page, server: Server) {
    this.page = page;
    this.server = server;
    page.on("console", (message) => {
      this.console.push(`${message.type()}: ${message.text()} ${message.location().url}`);
    });
    page.on("request", (request) => this.requests.add(request));
    this.crash = new Promise((_, reject) => {
      page.on("pageerror", (error) => {
        this.console.push(`uncaught: ${error.stack ?? error.message}`);
        reject(new Error(`The app threw an error: ${error.message}`));
      });
    });
    this.crash.catch(() => undefined);
  }

  /**
   * Before the first start. The phone's clock agrees with the server's, and promotions and the
   * permission prompt, which would cover what is under test, are hidden.
   */
  async prepare(): Promise<void> {
    await this.page.addInitScript(shiftDate, clockShift);
    await this.page.addInitScript(() => {
      if (window !== top || !location.protocol.startsWith("http")) return;
      const until = "9999-01-01T00:00:00.000Z";
      const marks = {
        clubAdModal: until,
        practiceSoloModal: until,
        newMission: until,
        "banner:CPB": until,
        "banner:LPB": until,
      };
      localStorage["todayNotOpenModal"] ??= JSON.stringify(marks);
      window.tovrin = { script: { askable: [] } };
    });
  }

  /** For journeys about the promotions themselves, or `only` one; the app has been started. */
  async allowPromotions(only?: string): Promise<void> {
    await this.page.evaluate((only) => {
      const marks = JSON.parse(localStorage.getItem("todayNotOpenModal") ?? "{}") as object;
      const kept = Object.entries(marks).filter(([mark]) => only && mark !== only);
      localStorage.setItem("todayNotOpenModal", JSON.stringify(Object.fromEntries(kept)));
    }, only);
  }

  private orCrash<Result>(work: Promise<Result>): Promise<Result> {
    return Promise.race([work, this.crash]);
  }

  /** Starts the app, or starts it again, at an address of the web such as "/club/detail?club_idx=5". */
  async start(path = "/"): Promise<void> {
    await this.page.goto(path, { waitUntil: "commit" });
    await this.orCrash(this.page.waitForFunction(() => window.tovrin?.navigate));
  }

  /** Starts the app as a member, whose login a restart then finds in the storage. */
  async signIn(emailOrId: string | number = demoMember.email): Promise<string> {
    const who = typeof emailOrId === "number" ? { memberId: emailOrId } : { email: emailOrId };
    const token = await this.server.signIn(who);
    await this.page.goto("/images/", { waitUntil: "commit" });
    await this.page.evaluate((login) => localStorage.setItem("token", login), token);
    await this.start();
    return token;
  }

  /** Fills in the form of the sign-in screen, which is open, and sends it. */
  async submitLogin({ email, password } = demoMember): Promise<void> {
    await this.field("이메일을 입력하세요.").fill(email);
    await this.field("비밀번호").fill(password);
    await this.press("로그인");
  }

  /** Goes to a screen by the name of its route, or by the names down to it. */
  async open(route: string | string[], params?: object): Promise<void> {
    if (!this.page.url().startsWith("http")) await this.start();
    // A screen that is still closing would share what it has loaded with the next of its kind.
    await this.rest();
    await this.catchUp();
    const to = { route, params };
    await this.orCrash(
      this.page.waitForFunction((to) => window.tovrin?.navigate?.(to.route, to.params), to),
    );
    await this.rest();
  }

  /**
   * Waits until nothing slides. Until then the texts and buttons of two screens are drawn, and a click
   * would scroll a carousel to its target and so stop it on the way.
   */
  async rest(): Promise<void> {
    if (await this.page.evaluate(isAtRest, leftScreen)) return;
    await this.orCrash(this.page.waitForFunction(isAtRest, leftScreen)).catch((error: unknown) => {
      throw error instanceof errors.TimeoutError
        ? new Error("A screen that was left is still drawn, or a carousel never came to its page.")
        : error;
    });
  }

  /** Lets a busy page do what is due: a screen that has just gone forgets its data only then. */
  private async catchUp(): Promise<void> {
    const idle = () =>
      new Promise<void>((end) => requestIdleCallback(() => end(), { timeout: 500 }));
    // A page that is being loaded anew has nothing due.
    await this.page.evaluate(idle).catch(() => undefined);
  }

  /** Waits until the user can read a text. */
  async see(text: Text): Promise<void> {
    await this.orCrash(this.text(text).first().waitFor());
  }

  /** Waits until the user can no longer read a text. */
  async seeNo(text: Text): Promise<void> {
    await this.orCrash(shown(this.page.getByText(text)).first().waitFor({ state: "hidden" }));
  }

  /** Presses what bears exactly this text, or this name for the screen reader. */
  async press(name: string, place: Page | Locator = this.page): Promise<void> {
    // What was found may belong to a screen or dialog that is about to go: it is looked for anew.
    for (let triesLeft = 6; ; triesLeft--) {
      const target = await this.findPressable(name, place);
      try {
        return await this.orCrash(target.click({ timeout: 3000 }));
      } catch (error) {
        if (triesLeft === 0) throw error;
        if (String(error).includes("strict mode violation")) continue;
        if (!(error instanceof errors.TimeoutError)) throw error;
        // On a busy machine the time can run out after the click, which must not be made twice.
        if (/performing click action(?![^]*retrying click action)/.test(error.message)) return;
      }
    }
  }

  /** Presses twice before the app can draw in between, as a hasty finger does on a slow phone. */
  async pressTwice(name: string, place: Page | Locator = this.page): Promise<void> {
    const target = await this.findPressable(name, place);
    await this.orCrash(target.click({ trial: true }));
    await target.evaluate((element: HTMLElement) => {
      element.click();
      element.click();
    });
  }

  private async findPressable(name: string, place: Page | Locator): Promise<Locator> {
    await this.rest();
    const named = place
      .locator(pressable)
      .filter({ has: this.page.getByText(name, { exact: true }) })
      .or(place.locator(pressable).and(this.page.getByLabel(name, { exact: true })));
    const target = inFront(named.filter({ hasNot: named }));
    await isAlone(target);
    await this.orCrash(target.first().waitFor()).catch((error: unknown) => {
      throw error instanceof errors.TimeoutError
        ? new Error(`The app shows nothing to press that is called "${name}".`)
        : error;
    });
    return target;
  }

  /** Waits until the app has asked the server for nothing for a moment. */
  async settle(): Promise<void> {
    let last = Date.now();
    const note = () => (last = Date.now());
    this.page.on("request", note).on("requestfinished", note);
    const isQuiet = () => Date.now() - last >= 800;
    do {
      while (!isQuiet()) await wait(50);
      await this.catchUp();
    } while (!isQuiet());
    this.page.off("request", note).off("requestfinished", note);
  }

  /**
   * Waits until the app has settled, then answers the requests that the server got from it and whose
   * path begins so: `expect(await app.sent("api/club/join")).toHaveLength(1)`.
   */
  async sent(path: string): Promise<Request[]> {
    await this.settle();
    return [...this.requests].filter((request) => beginsWith(path)(new URL(request.url())));
  }

  /** The connection breaks before requests whose path begins so reach the server. */
  cut(path: string, times?: number): Promise<void> {
    return this.intercept(path, times, (route) => {
      this.requests.delete(route.request());
      return route.abort();
    });
  }

  /** The server does what these writes ask, but the connection breaks before its answer. */
  loseAnswer(path: string, times = Infinity): Promise<void> {
    let left = times;
    return this.intercept(path, undefined, async (route) => {
      if (route.request().method() === "GET" || left-- <= 0) return route.fallback();
      await route.fetch();
      await route.abort();
    });
  }

  /** As `loseAnswer` at the next write; from then on nothing gets through. */
  async loseLine(path: string): Promise<void> {
    await this.loseAnswer(path, 1);
    await this.intercept(path, undefined, async (route) => {
      if (route.request().method() !== "GET")
        for (const host of ["api", "lesson", "ranking"]) await this.cut(host);
      await route.fallback();
    });
  }

  /** These requests neither reach the server nor fail: the app waits until it gives up. */
  neverAnswer(path: string, times?: number): Promise<void> {
    return this.intercept(path, times, (route) => this.requests.delete(route.request()));
  }

  /** Answers in the server's place, as another server might: with less than ours ever sends. */
  stub(path: string, json: unknown): Promise<void> {
    return this.intercept(path, undefined, (route) => route.fulfill({ json }));
  }

  /** Ends what `stub`, `cut`, `loseAnswer`, `loseLine` and `neverAnswer` began. */
  reconnect(): Promise<void> {
    return this.page.unrouteAll({ behavior: "ignoreErrors" });
  }

  private async intercept(path: string, times: number | undefined, how: (route: Route) => unknown) {
    await this.page.route(beginsWith(path), how, { times });
  }

  /** The bar on top of the screen in front. */
  get header(): Locator {
    return inFront(this.page.getByRole("banner"));
  }

  /** A text of the screen in front or of a dialog, for what `see` and `press` cannot do with it. */
  text(text: Text, options?: { exact: boolean }): Locator {
    return inFront(this.page.getByText(text, options));
  }

  /** A field by its label, to be filled in or read: `field("이메일").fill("…")`. */
  field(label: string): Locator {
    const named = this.page.getByLabel(label, { exact: true });
    return inFront(this.page.locator("input, textarea").and(named));
  }

  /** Answers from now on in place of the user, the phone or an outside company. */
  async answer(script: Script): Promise<void> {
    await this.page.evaluate((answers) => {
      Object.assign(window.tovrin?.script ?? {}, answers);
    }, script);
  }

  /** A link arrives while the app runs. */
  async openLink(url: string): Promise<void> {
    await this.page.evaluate((link) => window.tovrin?.openLink?.(link), url);
  }

  /** What the app asked of a service that a browser doesn't have: "push", "analytics", … */
  async asked(service: string) {
    const record = await this.page.evaluate(() => window.tovrin?.record ?? []);
    return record.filter((entry) => entry.service === service);
  }
}

const beginsWith = (path: string) => (url: URL) => url.pathname.startsWith(`/${path}`);

const pressable = ["button", "tab", "link", "checkbox", "radio", "switch", "menuitem"]
  .map((role) => `[role=${role}]`)
  .concat("button")
  .join();

/** While one dialog gives way to another, both may have such a button. */
async function isAlone(target: Locator): Promise<void> {
  for (let tries = 0; tries < 20 && (await target.count()) > 1; tries++) await wait(50);
}

/** The screens below the one in front are still there, but not shown. */
const shown = (locator: Locator) => locator.filter({ visible: true });

/** A stack marks a screen so as soon as it is covered or closed, and draws it until the slide ends. */
const leftScreen = "[aria-hidden=true][style*=visibility]";

/** Runs in the page. A carousel rests when the one page that is not inert lies in its middle. */
function isAtRest(left: string): boolean {
  const drawn = (selector: string) =>
    [...document.querySelectorAll(selector)].filter((element) => element.checkVisibility());
  const middle = (element?: Element | null) => {
    const { x = 0, width = 0 } = element?.getBoundingClientRect() ?? {};
    return x + width / 2;
  };
  return (
    drawn(left).length === 0 &&
    drawn("[style*=scroll-snap-align]:not([inert])").every(
      (page) => Math.abs(middle(page) - middle(page.closest("[style*=scroll-snap-type]"))) < 2,
    )
  );
}

/** Only on the screen in front or in a dialog, also while another screen is still sliding. */
export const inFront = (locator: Locator) =>
  shown(locator).and(locator.page().locator(`:not(${leftScreen} *)`));
