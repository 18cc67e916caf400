/** What a phone gives the app, and what it doesn't. Only the native halves of packages are played. */
import { jest } from "@jest/globals";
import { Image, NativeModules } from "react-native";

/**
 * This prototype has no global name that every engine knows, so it is reached from an array's
 * iterator, two steps up.
 */
const iteratorPrototype: object = Object.getPrototypeOf(Object.getPrototypeOf([].values()));
const iteratorHelpers = "map filter take drop flatMap reduce toArray forEach some every find";
const missingInHermes: [owner: object, names: string][] = [
  [Array.prototype, "toSorted"],
  [Array, "fromAsync"],
  [Object, "groupBy"],
  [Map, "groupBy"],
  [iteratorPrototype, iteratorHelpers],
];
// With these gone, code that calls them without a substitute throws here as well, instead of
// passing thanks to Node.
for (const [owner, names] of missingInHermes) {
  for (const name of names.split(" ")) Reflect.deleteProperty(owner, name);
}

/**
 * After the year, month or day must come a "T" or the end: "2026-12-26" and "2026-12-26T09:00"
 * pass, while "2026-12-26 09:00" with its space is refused. Texts with "GMT" pass in any form.
 */
const readableDate = /^([+-]\d{6}|\d{4})(-\d\d){0,2}(T|$)|GMT/;

/** Node also reads "2026.12.26" and "2026/12/26", which are no dates on a phone. */
function refuseDate(text: unknown): boolean {
  // Numbers, dates and missing arguments are never refused. The message goes through
  // `console.error`, and so ends up in `faults`.
  const isRefused = typeof text === "string" && !readableDate.test(text);
  if (isRefused) console.error(`No phone can read the date "${text}".`);
  return isRefused;
}
/**
 * Taken before the replacement below, which would otherwise call itself without end.
 */
const { parse } = Date;
Date.parse = (text) => (refuseDate(text) ? NaN : parse(text));
// Only `new Date(...)` is intercepted; `Date.now` and the `parse` above are reached through the
// proxy. A refused text gives an invalid date rather than an exception.
globalThis.Date = new Proxy(Date, {
  construct: (real, given, made) =>
    Reflect.construct(real, refuseDate(given[0]) ? [NaN] : given, made) as Date,
});

Object.assign(globalThis, nodeNetwork);
// The preset's frames come without a pause, and endless animations would starve all else.
Object.assign(globalThis, {
  requestAnimationFrame: (draw: FrameRequestCallback) => setTimeout(() => draw(Date.now()), 16),
});
// Frames are handed `Date.now()`, so both clocks must count from the same moment for their
// differences to make sense.
performance.now = Date.now;

// The preset still answers by a callback alone.
Object.assign(Image, {
  // Serves callers that pass a callback as well as those that await the size.
  async getSize(_uri: string, tell?: (width: number, height: number) => void) {
    tell?.(320, 240);
    return { width: 320, height: 240 };
  },
});

/** Native modules that take every call and answer nothing. */
const silentModules = [
  "OneSignal",
  "RNCDatePicker",
  "RNCKakaoCore",
  "RNCKakaoShare",
  "RNCKakaoUser",
  "RNCMaterialDatePicker",
  "RNCMaterialTimePicker",
  "RNCTimePicker",
  "RNCWebViewModule",
  "RNGoogleSignin",
  "RNNaverLogin",
  "RNViewShot",
];
for (const name of silentModules) {
  // `then` is listed as undefined because an awaited module would otherwise seem to be a promise
  // whose `then` never calls back, and the wait would never end. `getConstants` must answer at
  // once, unlike the asynchronous rest.
  NativeModules[name] = new Proxy<Record<string | symbol, unknown>>(
    { getConstants: () => ({}), then: undefined },
    { get: (own, key) => (key in own ? own[key] : async () => undefined) },
  );
}

jest.mock("expo-constants", () => ({
  __esModule: true,
  default: { expoConfig: globalThis.phonePlan.expoConfig },
}));
jest.mock("expo-updates", () => ({ isEnabled: false }));
// Permission is granted without a question and the place is fixed; everything else in the package
// stays real.
jest.mock("expo-location", () => {
  const allowed = async () => ({ status: "granted", granted: true, canAskAgain: true });
  const inJamsil = async () => ({ coords: { latitude: 37.511, longitude: 127.088, accuracy: 10 } });
  return {
    ...jest.requireActual<object>("expo-location"),
    getForegroundPermissionsAsync: allowed,
    requestForegroundPermissionsAsync: allowed,
    getLastKnownPositionAsync: inJamsil,
  };
});
jest.mock("expo-media-library", () => ({}));
jest.mock("expo/fetch", () => ({ fetch: globalThis.nodeNetwork.fetch }));
jest.mock("expo-secure-store", () => {
  // Kept in memory; a key that was never set reads as null, not undefined.
  const kept = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => kept.get(key) ?? null,
    setItemAsync: async (key: string, text: string) => void kept.set(key, text),
    deleteItemAsync: async (key: string) => void kept.delete(key),
  };
});
jest.mock("@react-native-async-storage/async-storage", () =>
  jest.requireActual("@react-native-async-storage/async-storage/jest/async-storage-mock"),
);
jest.mock("react-native-keyboard-controller", () =>
  jest.requireActual("react-native-keyboard-controller/jest"),
);
// The mock has its replacements under `default`, which is unwrapped so that named imports find
// them.
jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual<{ default: object }>("react-native-safe-area-context/jest/mock").default,
);
// Nothing is really laid out under Jest, so the list gets fixed sizes: 800 high with items of 100
// makes room for eight rows.
jest.mock("@shopify/flash-list/dist/recyclerview/utils/measureLayout", () => {
  const box = (height: number) => () => ({ x: 0, y: 0, width: 390, height });
  return {
    ...jest.requireActual<object>("@shopify/flash-list/dist/recyclerview/utils/measureLayout"),
    measureParentSize: box(800),
    measureFirstChildLayout: box(800),
    measureItemLayout: box(100),
  };
});
