/*
 * Draws a share service's logo as a glyph on a filled circle, with colours and path looked up by
 * service in one table. The paths share a 60-unit view box, so `ShareLogo` can scale them to the
 * size asked for.
 */
import { Circle, Path, Svg } from "react-native-svg";

import { vw } from "@/core/styles";

/** Neutral glyphs on the services' colours, on a grid of 60. */
const logos = {
  kakao: {
    color: "#F4E02C",
    ink: "#3B2A1E",
    glyph:
      "M30 17C21 17 14 22.6 14 29.5C14 34 17 37.9 21.5 40.1L19.8 46.2C19.7 46.7 20.2 47.1 20.7 46.8L27.9 41.9C28.6 42 29.3 42 30 42C39 42 46 36.4 46 29.5S39 17 30 17Z",
  },
  band: {
    color: "#3BB449",
    ink: "#ffffff",
    glyph:
      "M21 15C21 14.2 21.7 13.5 22.5 13.5H24.5C25.3 13.5 26 14.2 26 15V24.3C27.6 23.4 29.5 22.9 31.5 22.9C38 22.9 43.2 28 43.2 34.4S38 46 31.5 46S21 40.9 21 34.4ZM32 28A6.4 6.4 0 1 0 32 40.8A6.4 6.4 0 1 0 32 28Z",
  },
  line: {
    color: "#3BB449",
    ink: "#ffffff",
    glyph:
      "M30 15C20.6 15 13 21.1 13 28.7C13 35.5 19 41.2 27.2 42.2C28.6 42.5 28.3 43.4 27.8 46.5C27.7 47.3 28.3 47.6 29 47.2C34 44.3 47 37 47 28.7C47 21.1 39.4 15 30 15ZM21.5 26.5H38.5V29H21.5ZM24.5 31.8H35.5V34.3H24.5Z",
  },
  cafe: {
    color: "#00C73C",
    ink: "#ffffff",
    glyph:
      "M16 22.5C16 21.7 16.7 21 17.5 21H39.5C40.3 21 41 21.7 41 22.5V24H42.5C46 24 48.5 26.6 48.5 30S46 36 42.5 36H40.2C38.7 39.6 35.2 42 31 42H26C20.5 42 16 37.5 16 32ZM41 27.5V32.5H42.3C43.9 32.5 45 31.4 45 30S43.9 27.5 42.3 27.5ZM18 45H39V47.5H18Z",
  },
};

/**
 * Taken from the table's keys, so an entry added to `logos` is accepted as a service without a
 * second list to keep in step.
 */
export type ShareService = keyof typeof logos;

/** `size` is in design units. */
export function ShareLogo({ service, size = 120 }: { service: ShareService; size?: number }) {
  const { color, ink, glyph } = logos[service];
  // At the default size of 120 one grid unit covers two design units. The even-odd rule leaves a
  // shape nested inside another unfilled, so the circle's colour shows through it.
  return (
    <Svg width={vw(size)} height={vw(size)} viewBox="0 0 60 60">
      <Circle cx={30} cy={30} r={30} fill={color} />
      <Path d={glyph} fill={ink} fillRule="evenodd" />
    </Svg>
  );
}
