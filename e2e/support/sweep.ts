/*
 * Turns rows of the screen table into tests that open a screen and check its text, its console
 * errors and the route in front. The tests of one `sweep` share the running tour and a set of
 * unlisted routes, so they depend on running one after another, in the order of `groupedByUser`.
 * The last test judges what the earlier ones collected in that set.
 */
import { afterAll, expect } from "vitest";

import { journey, report } from "./journey.ts";
import { FAILURE_TEXT, isWithin, pathInFront, unlistedRoutes } from "./routeState.ts";
import { allPaths, entryOf, expectationOf, groupedByUser, type Row } from "./screenTable.ts";
import { Tour } from "./tour.ts";

const isRefused = (row: Row) => row.as === "guest" && row.guest === "refused";

const provokedErrors = (row: Row) => [row.expectedErrors, isRefused(row) ? /of 401/ : undefined];

async function visit(tour: Tour, row: Row, previous?: Row): Promise<void> {
  const { server, console } = tour.app;
  const { path, shows } = expectationOf(row);
  // What the screen before provoked may arrive late, or only when it has slid away and closes.
  const expected = [row, previous ?? row].flatMap(provokedErrors);
  const isExpected = (error: string) => expected.some((pattern) => pattern?.test(error));
  await tour.open(await entryOf(row, server));
  await tour.waitFor(shows);
  if (previous?.expectedErrors) await tour.app.rest();
  await tour.idle();

  expect(tour.errors.filter((error) => !isExpected(error))).toEqual([]);
  // Empties the app's own array in place, as `tour.errors` reads from it: the next row then judges
  // only what is logged after this.
  console.length = 0;
  if (!isRefused(row)) expect(await tour.text()).not.toMatch(FAILURE_TEXT);
  const inFront = pathInFront(await tour.state());
  // A screen inside the expected one counts too: for the path "A/B", "A/B/C" passes and "A/BC"
  // does not.
  if (path) expect(isWithin(inFront, path), `${inFront} is in front`).toBe(true);
}

/** A test for each row. They share one start of the app, until one fails or the user changes. */
export function sweep(rows: Row[]): void {
  let tour: Tour | undefined;
  const unlisted = new Set<string>();

  async function endTour() {
    await tour?.end();
    tour = undefined;
  }
  afterAll(endTour);

  const ordered = groupedByUser(rows);
  for (const [index, row] of ordered.entries()) {
    const user = row.as === "guest" ? "a guest" : `member ${row.as}`;
    journey(`${row.feature}: ${row.name} for ${user}`, async ({ browser, server, task }) => {
      // A failure leaves no tour, so the next row starts afresh even for the same user. Otherwise
      // the data is not reset between rows.
      if (tour?.user !== row.as) {
        await endTour();
        await server.reset();
        tour = await Tour.start(browser, server, row.as, { deviceScaleFactor: 1 });
      }
      try {
        await visit(tour, row, ordered[index - 1]);
        for (const route of unlistedRoutes(await tour.state(), allPaths)) unlisted.add(route);
      } catch (error) {
        await report(task.name, tour.app);
        await endTour();
        throw error;
      }
    });
  }

  journey("every route has a row in e2e/screens", () => {
    expect([...unlisted]).toEqual([]);
  });
}
