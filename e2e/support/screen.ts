import type { TestServer } from "../../server/testing/testServer.ts";

/** Parameters as they are, or looked up in the demo data. */
type Params = object | ((server: TestServer) => Promise<object>);

/** A row of the table of all screens, which has one file for each feature in `e2e/screens`. */
export interface Screen {
  /** The names from the root stack down to the screen: "AuthNavigation/FindEmail". */
  path: string;
  /** Tells the rows of one path apart. */
  variant?: string;
  params?: Params;
  /** The parameters of the stacks on the way, by their names: `{ ClubNavigation: { club_idx: 1 } }`. */
  stacks?: Record<string, Params>;
  /** Who opens it: a guest, or a member by id. The demo member when left out. */
  as?: "guest" | number;
  /**
   * A text that proves content: from the server where the screen shows data, and not its title. A
   * field's label, placeholder and value count as text.
   */
  shows: string | RegExp;
  /**
   * What a guest gets in the member's place: the same, the sign-in, the server's refusal (on a screen
   * without a guard, to which nothing leads a guest), or another text.
   */
  guest: "same" | "signIn" | "refused" | { shows: string | RegExp };
  /** Errors in the browser's console that the screen provokes on purpose. */
  expectedErrors?: RegExp;
}

/** The `id` of the first row that a query finds. */
export async function firstId(server: TestServer, sql: string, ...values: (string | number)[]) {
  const [row] = await server.rows<{ id: number }>(sql, ...values);
  if (!row) throw new Error(`The demo data has no row for: ${sql}`);
  return row.id;
}
