/*
 * Writes one sentence in a footer band, with the two counts picked out in cyan.
 */
import { palette } from "@/core/palette";
import { Base } from "@/ui/Base";

import type { PracticeAverage } from "../types";
import { FooterBand } from "./FooterBand";

interface VisitsLineProps extends Pick<PracticeAverage, "nickName" | "visited"> {
  when: string;
}

/** How many centres the member saw, and how often. */
export function VisitsLine({ nickName, visited, when }: VisitsLineProps) {
  // Makes a coloured run of text inside the white sentence; the unit goes in with the number, so
  // both are cyan.
  const figure = (text: string) => (
    <Base isBold color={palette.cyan}>
      {text}
    </Base>
  );
  return (
    <FooterBand>
      <Base isBold wordBreak numberOfLines={1} color={palette.white}>
        {nickName}
      </Base>
      <Base isBold color={palette.white}>
        님은 {when} {figure(`${visited.centers}개 `)}볼링장을 {figure(`${visited.count}회`)}{" "}
        방문했습니다.
      </Base>
    </FooterBand>
  );
}
