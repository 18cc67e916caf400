/*
 * Checks that addressOf keeps a plain address and unwraps a list of one, unescaping each ampersand
 * in it.
 */
import { expect, it } from "vitest";

import { addressOf } from "./notification";

it.each([
  ["https://tovrin.test/board/2/7", "https://tovrin.test/board/2/7"],
  ['["tovrin://club/3?a=1\\u0026b=2\\u0026c=3"]', "tovrin://club/3?a=1&b=2&c=3"],
])("reads the address in %s", (customUrl, address) => expect(addressOf(customUrl)).toBe(address));
