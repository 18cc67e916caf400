import type { Screen } from "../support/screen.ts";

export const screens: Screen[] = [{ path: "Main/Home", shows: /^1 \/ \d$/, guest: "same" }];
