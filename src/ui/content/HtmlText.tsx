/*
 * Draws one text block as a single selectable text with a nested text for each run, so that
 * weight, color, size and links can change within a line. A run without text is drawn as a space.
 */
import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import type { Look, TextBlock } from "./blocks";
import { followLink } from "./followLink";

const BODY_SIZE = 26;

/**
 * The style takes a single value, so an underline and a strike have to be joined in it.
 */
function decoration({ isUnderlined, isStruck, link }: Look) {
  const isLined = isUnderlined || link !== undefined;
  if (isLined && isStruck) return "underline line-through";
  if (isStruck) return "line-through";
  return isLined ? "underline" : "none";
}

export function HtmlText({ block }: { block: TextBlock }) {
  // The largest run sets the height for the whole block: 26 units in a paragraph give 36.4, raised
  // to 40, and a run of 40 units gives 56.
  const largest = Math.max(BODY_SIZE, ...block.runs.map(({ size = BODY_SIZE }) => size));
  const lineHeight = Math.max(block.isParagraph ? 40 : 35, largest * 1.4);

  return (
    <Base
      size={BODY_SIZE}
      selectable
      style={{ lineHeight: vw(lineHeight), letterSpacing: vw(-1.45), textAlign: block.align }}
    >
      {block.runs.map(({ text, ...look }, index) => {
        const { link, size = BODY_SIZE, isBold, isItalic, color, background } = look;
        return (
          <Base
            key={index}
            size={size}
            isBold={isBold}
            role={link ? "link" : undefined}
            onPress={link ? () => followLink(link) : undefined}
            style={[
              {
                letterSpacing: vw(-1.45),
                fontStyle: isItalic ? "italic" : "normal",
                textDecorationLine: decoration(look),
                backgroundColor: background,
              },
              link ? classes("text-blue") : color ? { color } : null,
            ]}
          >
            {text || " "}
          </Base>
        );
      })}
    </Base>
  );
}
