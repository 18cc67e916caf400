/*
 * Reads an element's inline style, and the older color, align, width and height attributes, into a
 * look and a few layout values. Sizes, colors and alignments have to match a fixed pattern, and
 * what doesn't match is dropped.
 */
import { clamp } from "@/core/utils/numbers";

import type { Alignment, Look } from "./blocks";

/** Design units in one point and one pixel of a web page. */
const UNITS = { pt: 2.55, px: 2.55 * 0.75 };
const BODY_SIZE = 26;
const COLOR = /^(#[0-9a-f]{3,8}|rgba?\([\d\s.,%/]+\)|[a-z]{3,20})$/i;

interface InlineStyle {
  look: Look;
  align?: Alignment;
  isHidden: boolean;
  width?: number;
  height?: number;
}

function sizeOf(text = ""): number | undefined {
  const [, digits, unit] = /^(\d*\.?\d+)(pt|px|r?em|%)$/.exec(text) ?? [];
  if (!digits) return undefined;
  // 12pt gives 30.6 units and 1.5em gives 39; 50% gives 13, which is raised to 18. Relative units
  // count from the body size, not from the parent's.
  const scale = unit === "pt" || unit === "px" ? UNITS[unit] : BODY_SIZE / (unit === "%" ? 100 : 1);
  // Neither unreadable nor wider than the screen, whatever was pasted.
  return clamp(Number(digits) * scale, 18, 72);
}

/**
 * A width of 0, "50%" or "auto" reads as no width at all.
 */
function pixels(text = ""): number | undefined {
  const [, digits] = /^(\d+(?:\.\d+)?)(?:px)?$/.exec(text.trim()) ?? [];
  return Number(digits) || undefined;
}

function alignment(text?: string): Alignment | undefined {
  return text === "center" || text === "right" || text === "left" ? text : undefined;
}

const color = (text = "") => (COLOR.test(text) ? text : undefined);

/** What of an element's `style` and of the old attributes in its place is followed. */
export function readStyle(attributes: Record<string, string | undefined>): InlineStyle {
  const rules = new Map(
    (attributes.style ?? "").split(";").map((rule) => {
      // Values that hold colons are joined again, and a later rule replaces an earlier one of the
      // same name.
      const [name = "", ...value] = rule.split(":");
      return [name.trim().toLowerCase(), value.join(":").replace("!important", "").trim()];
    }),
  );
  const lines = `${rules.get("text-decoration")} ${rules.get("text-decoration-line")}`;
  // A weight that isn't bold gives false, not undefined, so 400 undoes an inherited bold.
  const weight = rules.get("font-weight");

  const look: Look = {
    isBold: weight ? /^(bold|bolder|[6-9]00)$/.test(weight) : undefined,
    isItalic: rules.get("font-style") === "italic" || undefined,
    isUnderlined: lines.includes("underline") || undefined,
    isStruck: lines.includes("line-through") || undefined,
    color: color(rules.get("color") ?? attributes.color),
    background: color(rules.get("background-color") ?? rules.get("background")),
    size: sizeOf(rules.get("font-size")),
  };
  // Undefined keys are taken out because the look is spread over the outer one, where they would
  // wipe out what is inherited.
  return {
    look: Object.fromEntries(Object.entries(look).filter(([, value]) => value !== undefined)),
    align: alignment(rules.get("text-align") ?? attributes.align),
    isHidden: rules.get("display") === "none",
    width: pixels(rules.get("width") ?? attributes.width),
    height: pixels(rules.get("height") ?? attributes.height),
  };
}
