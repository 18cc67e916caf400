/*
 * Answers with the HTML of one of three terms, read from disk on each request, so an edited file
 * shows without a restart.
 */
import { readFileSync } from "node:fs";

import { z } from "zod";

import type { TermsAnswer } from "../../src/features/auth/types.ts";
import { apiv2 } from "../routes.ts";

/**
 * The type becomes part of a file name, so this list also bounds which files can be read.
 */
const kind = z.enum(["use", "privacy", "location"]);

apiv2.get(
  "auth/terms",
  { anyToken: true, query: z.object({ type: kind }) },
  ({ query }): TermsAnswer => ({
    contents: readFileSync(new URL(`./terms/${query.type}.html`, import.meta.url), "utf8"),
  }),
);
