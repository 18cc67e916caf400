/*
 * Draws a prize box in the colours of its grade and gives the box its name. Both look in the same
 * table, so a new grade needs one entry there to get its name and its colours together.
 */
import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { Drawing } from "@/ui/icons/Drawing";

type Grade = Record<"name" | "box" | "lid" | "ribbon", string>;

const plain: Grade = { name: "", box: palette.sky300, lid: palette.blue100, ribbon: palette.blue };

const grades: Partial<Record<string, Grade>> = {
  gold: { name: "골드", box: "#ffd54a", lid: "#f5b400", ribbon: palette.red },
  silver: { name: "실버", box: "#d5dbe3", lid: "#aab4c2", ribbon: palette.blue },
  bronze: { name: "브론즈", box: "#dba273", lid: "#b87842", ribbon: palette.green500 },
};

/**
 * "gold" gives "골드박스".
 */
export const boxName = (grade: string) => `${grades[grade]?.name ?? ""}박스`;

/** The prize box of a grade. */
export function SoloGift({ grade }: { grade?: string | null }) {
  // A null, missing or unlisted grade ends at `plain`. The ribbon's colour is passed as that of
  // the whole drawing, for the two shapes that name none: the upright band and the bow.
  const { box, lid, ribbon } = grades[grade ?? ""] ?? plain;
  return (
    <Drawing
      grid={[40, 40]}
      width={vw(66)}
      height={vw(66)}
      color={ribbon}
      stroke={2.4}
      shapes={[
        { area: "M6 19H34V35A3 3 0 0 1 31 38H9A3 3 0 0 1 6 35Z", color: box },
        { area: "M5 12H35A2 2 0 0 1 37 14V20H3V14A2 2 0 0 1 5 12Z", color: lid },
        { area: "M17.5 12H22.5V38H17.5Z" },
        {
          line: "M20 11.5C17 2 9 2 10 7.5C10.6 10.5 15 11.5 20 11.5C25 11.5 29.4 10.5 30 7.5C31 2 23 2 20 11.5",
        },
      ]}
    />
  );
}
