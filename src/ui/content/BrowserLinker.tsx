/*
 * Draws a plain string as one selectable text in which each address found by splitLinks becomes a
 * nested, pressable run that hands its address to followLink. The pieces keep their order and
 * spelling, so the text reads as it was given; a null or missing value draws an empty text.
 */
import type { StyleProp, TextStyle } from "react-native";

import { classes } from "@/core/styles";

import { Base } from "../Base";
import { followLink } from "./followLink";
import { LINK_PATTERN, splitLinks } from "./linkText";

interface BrowserLinkerProps {
  value?: string | null;
  /** In design units. */
  fontSize?: number;
  isBold?: boolean;
  linkStyle?: StyleProp<TextStyle>;
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
}

/** A plain text whose web addresses can be pressed. */
export function BrowserLinker({
  value,
  fontSize = 24,
  isBold = false,
  linkStyle = classes("text-underline text-blue"),
  style,
  numberOfLines,
}: BrowserLinkerProps) {
  return (
    <Base size={fontSize} isBold={isBold} style={style} numberOfLines={numberOfLines} selectable>
      {splitLinks(value ?? "").map(({ text, address }, index) =>
        address ? (
          <Base
            key={index}
            role="link"
            size={fontSize}
            isBold={isBold}
            style={linkStyle}
            onPress={() => followLink(address)}
          >
            {text}
          </Base>
        ) : (
          text
        ),
      )}
    </Base>
  );
}

// The pattern has the global flag, so test and exec on it carry lastIndex from one call to the
// next.
BrowserLinker.LINK_PATTERN = LINK_PATTERN;
