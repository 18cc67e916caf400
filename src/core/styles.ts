/*
 * Turns strings of utility classes into React Native styles and scales design units to the window.
 * On a cache miss `classes` splits its string at whitespace, and `resolve` tries each token as a
 * fixed word, then as a family with a number, then as a palette colour. The tokens' styles are
 * merged in order, so a later one wins on the same property. Sizes go through `vw` at the moment
 * of resolving, which is why the cache holds for one window width only.
 */
import {
  Dimensions,
  Platform,
  type ImageStyle,
  type TextStyle,
  type ViewStyle,
} from "react-native";

import { palette, type PaletteColor } from "./palette";

/** What a class string gives: fits a view, a text and a picture alike. */
type ClassStyle = Omit<ViewStyle, "overflow"> &
  Pick<
    TextStyle,
    | "color"
    | "fontSize"
    | "fontStyle"
    | "fontWeight"
    | "letterSpacing"
    | "lineHeight"
    | "textAlign"
    | "textDecorationLine"
  > &
  Pick<ImageStyle, "objectFit" | "overflow">;

/** Screens are designed on a canvas 720 units wide and 1280 high. */
const CANVAS = { width: 720, height: 1280 };

/** Call it while drawing: a constant of a module would not follow a change of the window's width. */
export function vw(units: number): number {
  // In a window 360 wide, `vw(30)` is 360 / 720 * 30 = 15.
  return (Dimensions.get("window").width / CANVAS.width) * units;
}

/**
 * No class uses this, and the cache of `classes` watches the width alone: a family built on it
 * would keep stale sizes when only the height changes.
 */
export function vh(units: number): number {
  return (Dimensions.get("window").height / CANVAS.height) * units;
}

export function getOsFont(bold = false): string {
  // Only on Android does `bold` change the answer; elsewhere the weight has to come from the
  // style.
  if (Platform.OS === "android") return bold ? "Roboto-Bold" : "Roboto-Medium";
  if (Platform.OS === "web") return "Roboto, 'Noto Sans KR', 'Noto Sans CJK KR', sans-serif";
  return "System";
}

type Resolve = (value: number) => ClassStyle;

/**
 * Gives each listed property the same scaled size. `vw` runs in the inner function, so the width
 * is read when a token is resolved, not when the table is built.
 */
const units =
  (...properties: (keyof ClassStyle)[]): Resolve =>
  (value) =>
    Object.fromEntries(properties.map((property) => [property, vw(value)]));
const percent =
  (property: keyof ClassStyle): Resolve =>
  (value) => ({ [property]: `${value}%` });
const plain =
  (property: keyof ClassStyle): Resolve =>
  (value) => ({ [property]: value });

/**
 * Heights scale by the window's width as well, so `w-100 h-100` stays square. A key must consist
 * of the lower-case letters and hyphens that `NUMBER_TOKEN` accepts, or no token reaches it.
 */
const families: Record<string, Resolve> = {
  w: units("width"),
  h: units("height"),
  nw: units("minWidth"),
  nh: units("minHeight"),
  xw: units("maxWidth"),
  xh: units("maxHeight"),
  m: units("margin"),
  mx: units("marginHorizontal"),
  my: units("marginVertical"),
  mt: units("marginTop"),
  mb: units("marginBottom"),
  ml: units("marginLeft"),
  mr: units("marginRight"),
  p: units("padding"),
  px: units("paddingHorizontal"),
  py: units("paddingVertical"),
  pt: units("paddingTop"),
  pb: units("paddingBottom"),
  pl: units("paddingLeft"),
  pr: units("paddingRight"),
  top: units("top"),
  right: units("right"),
  bottom: units("bottom"),
  left: units("left"),
  gap: units("gap"),
  rounded: units("borderRadius"),
  "rounded-top-left": units("borderTopLeftRadius"),
  "rounded-top-right": units("borderTopRightRadius"),
  "rounded-bottom-left": units("borderBottomLeftRadius"),
  "rounded-bottom-right": units("borderBottomRightRadius"),
  border: units("borderWidth"),
  "border-top": units("borderTopWidth"),
  "border-bottom": units("borderBottomWidth"),
  "border-left": units("borderLeftWidth"),
  "border-right": units("borderRightWidth"),
  lh: units("lineHeight"),
  "line-height": units("lineHeight"),
  ls: units("letterSpacing"),
  text: units("fontSize"),
  flex: units("flexBasis"),
  f: plain("flexGrow"),
  wp: percent("width"),
  hp: percent("height"),
  "left-p": percent("left"),
  "bottom-p": percent("bottom"),
  flexp: percent("flexBasis"),
  "z-index": plain("zIndex"),
  // The number is a fraction, not a percentage: `opacity-0.5` gives 0.5, and anything above 1 is
  // cut to 1.
  opacity: (value) => ({ opacity: Math.min(value, 1) }),
  weight: (value) => ({ fontWeight: String(value) as TextStyle["fontWeight"] }),
};

/**
 * `text`, `border` and `border-top` are families too: a number after them sets a size, a colour's
 * name the colour.
 */
const colorProperties: Record<string, keyof ClassStyle> = {
  bg: "backgroundColor",
  text: "color",
  border: "borderColor",
  "border-top": "borderTopColor",
};

const corners = (radius: number, ...properties: (keyof ClassStyle)[]) =>
  units(...properties)(radius);

/**
 * Functions rather than ready objects, since `corners` needs the width of the moment: 24 units are
 * 12 in a window 360 wide.
 */
const words: Record<string, () => ClassStyle> = {
  "flex-row": () => ({ flexDirection: "row" }),
  "flex-col": () => ({ flexDirection: "column" }),
  "flex-column": () => ({ flexDirection: "column" }),
  "flex-wrap": () => ({ flexWrap: "wrap" }),
  flex: () => ({ flex: 1 }),
  "flex-auto": () => ({ flexGrow: 1, flexShrink: 1, flexBasis: "auto" }),
  "flex-center": () => ({ alignItems: "center", justifyContent: "center" }),
  "align-center": () => ({ alignItems: "center" }),
  "items-center": () => ({ alignItems: "center" }),
  "align-flex-start": () => ({ alignItems: "flex-start" }),
  "align-flex-end": () => ({ alignItems: "flex-end" }),
  "align-items-stretch": () => ({ alignItems: "stretch" }),
  "align-self-center": () => ({ alignSelf: "center" }),
  "align-self-flex-start": () => ({ alignSelf: "flex-start" }),
  "align-self-flex-end": () => ({ alignSelf: "flex-end" }),
  "justify-center": () => ({ justifyContent: "center" }),
  "justify-flex-start": () => ({ justifyContent: "flex-start" }),
  "justify-flex-end": () => ({ justifyContent: "flex-end" }),
  "justify-space-between": () => ({ justifyContent: "space-between" }),
  "justify-space-around": () => ({ justifyContent: "space-around" }),
  "justify-between": () => ({ justifyContent: "space-between" }),
  absolute: () => ({ position: "absolute" }),
  relative: () => ({ position: "relative" }),
  "flex-shrink": () => ({ flexShrink: 1 }),
  "position-absolute": () => ({ position: "absolute" }),
  "position-relative": () => ({ position: "relative" }),
  "overflow-hidden": () => ({ overflow: "hidden" }),
  "overflow-visible": () => ({ overflow: "visible" }),
  "absolute-mx-center": () => ({
    position: "absolute",
    left: 0,
    right: 0,
    marginHorizontal: "auto",
  }),
  "w-full": () => ({ width: "100%" }),
  "h-full": () => ({ height: "100%" }),
  "w-auto": () => ({ width: "auto" }),
  "h-auto": () => ({ height: "auto" }),
  "ml-auto": () => ({ marginLeft: "auto" }),
  "mr-auto": () => ({ marginRight: "auto" }),
  "mt-auto": () => ({ marginTop: "auto" }),
  "text-center": () => ({ textAlign: "center" }),
  "text-left": () => ({ textAlign: "left" }),
  "text-start": () => ({ textAlign: "left" }),
  "text-right": () => ({ textAlign: "right" }),
  "text-underline": () => ({ textDecorationLine: "underline" }),
  "text-line-through": () => ({ textDecorationLine: "line-through" }),
  "font-bold": () => ({ fontWeight: "bold" }),
  "font-italic": () => ({ fontStyle: "italic" }),
  "font-style-italic": () => ({ fontStyle: "italic" }),
  "border-none": () => ({ borderWidth: 0 }),
  "img-cover": () => ({ objectFit: "cover" }),
  "rounded-top": () => corners(24, "borderTopLeftRadius", "borderTopRightRadius"),
  "rounded-bottom": () => corners(24, "borderBottomLeftRadius", "borderBottomRightRadius"),
  "rounded-left": () => corners(24, "borderTopLeftRadius", "borderBottomLeftRadius"),
  "rounded-bottom-small": () => corners(8, "borderBottomLeftRadius", "borderBottomRightRadius"),
  shadow: () => ({ boxShadow: "0 2px 8px rgba(5, 15, 66, 0.12)" }),
  shadow1: () => ({ boxShadow: "0 1px 4px rgba(5, 15, 66, 0.08)" }),
  shadow2: () => ({ boxShadow: "0 3px 12px rgba(5, 15, 66, 0.10)" }),
  shadow3: () => ({ boxShadow: "0 6px 20px rgba(5, 15, 66, 0.16)" }),
};

/**
 * An `n` before the digits makes them negative: `mt-n20` splits into `mt`, `n` and `20`, a margin
 * of -20 units, or -10 in a window 360 wide. Inner hyphens stay with the family, as in
 * `rounded-top-left-8`.
 */
const NUMBER_TOKEN = /^([a-z-]+?)-(n?)(\d+(?:\.\d+)?)$/;

function isColor(name: string): name is PaletteColor {
  return Object.hasOwn(palette, name);
}

/** One token's style; a token outside the vocabulary ("false", "undefined") styles nothing. */
function resolve(token: string): ClassStyle | undefined {
  // `hasOwn` keeps a token such as `constructor` from finding what every object inherits.
  const word = Object.hasOwn(words, token) ? words[token] : undefined;
  if (word) return word();

  const [, family = "", negative, digits] = NUMBER_TOKEN.exec(token) ?? [];
  if (Object.hasOwn(families, family)) {
    return families[family]?.(negative ? -Number(digits) : Number(digits));
  }

  // A `border-top-` token also starts with `border-`, but the name left over then begins with
  // `top-`; as long as no palette colour is called so, the loop goes on to the longer prefix.
  for (const [prefix, property] of Object.entries(colorProperties)) {
    const name = token.slice(prefix.length + 1);
    if (token.startsWith(`${prefix}-`) && isColor(name)) return { [property]: palette[name] };
  }
  return undefined;
}

const resolved = new Map<string, ClassStyle>();
let resolvedFor = 0;

/**
 * The style of a string of utility classes ("flex-row px-30 bg-slate50"). Runs for almost every view
 * drawn, so a string is parsed once for a window size; each caller gets an object of its own.
 */
export function classes(text?: string | null): ClassStyle {
  if (!text) return {};
  const { width } = Dimensions.get("window");
  // Sizes computed for another width no longer fit, so all entries go. The limit keeps strings put
  // together at run time from filling the memory.
  if (width !== resolvedFor || resolved.size > 5000) {
    resolved.clear();
    resolvedFor = width;
  }
  let style = resolved.get(text);
  if (!style) {
    // `Object.assign` skips the `undefined` of unknown tokens. A string of nothing else still
    // gives an empty object, which is truthy and so is cached too.
    style = Object.assign({}, ...text.split(/\s+/).map(resolve)) as ClassStyle;
    resolved.set(text, style);
  }
  return { ...style };
}
