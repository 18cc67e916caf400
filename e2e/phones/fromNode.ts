/** Runs before the preset, and keeps what the tests need from outside of it. */
import { readFileSync } from "node:fs";

const { PHONE_PLAN = "" }: NodeJS.Dict<string> = process.env;
globalThis.phonePlan = JSON.parse(readFileSync(PHONE_PLAN, "utf8"));
globalThis.nodeNetwork = { fetch, WebSocket, AbortController };
