/*
 * Checks that typed text survives both a link opened from outside and a login that expires. For
 * each form a `Tour` opens the screen, `typeInto` leaves a text, the login is made to expire, and
 * after a new sign-in the route and the field must be as before. Journeys for the same member
 * share one tour, which is replaced when the member changes or a journey fails.
 */
import type { Locator } from "playwright-core";
import { afterAll, expect } from "vitest";

import { inFront } from "../support/app.ts";
import { journey, report } from "../support/journey.ts";
import { pathInFront } from "../support/routeState.ts";
import { expireLogin } from "../support/steps.ts";
import { entryOf, findScreens, groupedByUser } from "../support/screenTable.ts";
import { Tour } from "../support/tour.ts";

/** Every kind of form that holds what a member has typed. */
const forms = [
  "PostsCreate:market",
  "PostsNavigation/Edit",
  "PostsNavigation/Show:market",
  "ClubsNavigation/BoardsCreate",
  "ClubsNavigation/BoardsNavigation/Edit",
  "CentersNavigation/PostsEdit",
  "CentersNavigation/Edit",
  "CentersAppliesIndex:form",
  "PracticesEdit",
  "GamesNavigation/RecordSelf",
  "GamesNavigation/Record",
  "MeetupNavigation/Record",
  "GamesCreate",
  "GamesNavigation/Edit",
  "MeetupCreate",
  "MeetupNavigation/Edit",
  "ClubsCreate",
  "ClubsNavigation/AdminNavigation/Admin/Info",
  "ClubsNavigation/UnauthCreate",
  "ProfileEdit",
  "QaNavigation/Edit",
  "SurveyIndex",
  "ReportersApply",
  "LeagueNavigation/PushApplyForm",
  "ChatsNavigation/Show",
];

/** Fills in the first field that takes it. */
async function typeInto(fields: Locator): Promise<{ field: Locator; typed: string }> {
  // Success is judged by the value that results, not by whether `fill` succeeded. A field for
  // digits may turn "새글" into nothing; it is then tried with "7", and passes if that changes its
  // value.
  for (const field of await fields.all()) {
    for (const text of ["새글", "7"]) {
      const before = await field.inputValue();
      await field.fill(text, { timeout: 1000 }).catch(() => undefined);
      const typed = await field.inputValue();
      if (typed !== before && typed !== "") return { field, typed };
    }
  }
  throw new Error("The form takes no text.");
}

/**
 * Shared by the journeys below, so they depend on running one after another.
 */
let tour: Tour | undefined;

async function endTour() {
  await tour?.end();
  tour = undefined;
}
afterAll(endTour);

/**
 * The search may find more than the exact name, so the result is narrowed to it.
 */
const rows = forms.flatMap((form) => findScreens(form).filter(({ name }) => name === form));

for (const row of groupedByUser(rows)) {
  const member = Number(row.as);
  journey(`${row.name} outlives a link and the sign-in`, async ({ browser, server, task }) => {
    // Also true when there is no tour yet, or when a failed journey has ended it.
    if (tour?.user !== member) {
      await endTour();
      await server.reset();
      tour = await Tour.start(browser, server, member, { deviceScaleFactor: 1 });
    }
    const { app } = tour;
    try {
      await tour.open(await entryOf(row, server));
      await tour.waitFor(row.shows);
      await tour.idle();
      await app.rest();
      // Screens beneath the current one may hold fields too, so only those in front are
      // considered.
      const form = await typeInto(inFront(app.page.locator("input:enabled, textarea:enabled")));
      await app.openLink("tovrin://main");
      // Some forms save what was typed a moment later.
      await app.settle();
      const path = pathInFront(await tour.state());

      // Marks where the earlier requests end, so that `slice` later returns just those answered
      // after the login expired.
      const asked = tour.answered.length;
      await expireLogin(app);
      // Some request has to meet the expired login; this action sends one without touching the
      // form.
      await app.page.evaluate(() => window.tovrin?.dispatch?.({ type: "push/PUSH_REQUEST" }));
      await tour.waitFor("이메일찾기");
      await tour.idle();
      const requests = tour.answered.slice(asked).map((request) => new URL(request.url()).pathname);
      // The list must be exactly that one request: the screens must not load their data again
      // while the login is asked for.
      expect(requests.filter((path) => /^.(api|lesson|ranking)/.test(path))).toEqual([
        "/api/my/push/cnt",
      ]);

      // Signs in without the login form, by handing the server's answer straight to the app's
      // store.
      const payload = await server.signIn({ memberId: member });
      await app.page.evaluate(
        (payload) => window.tovrin?.dispatch?.({ type: "auth/LOGIN_REQUEST", payload }),
        payload,
      );
      await app.seeNo("이메일찾기");
      await app.rest();
      await tour.idle();
      expect(pathInFront(await tour.state())).toBe(path);
      expect(await form.field.inputValue()).toBe(form.typed);
    } catch (error) {
      // The report needs the app still open, so it comes before the tour ends.
      await report(task.name, app);
      await endTour();
      throw error;
    }
  });
}
