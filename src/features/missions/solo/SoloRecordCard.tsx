/*
 * Draws one practice game as a checkbox row. The parent owns the choice: the card reads the
 * selection from its props and reports a tap through a callback, so it keeps no state. A game that
 * is already entered turns dark with white text and answers a tap with a toast instead of the
 * callback. With a handicap the card shows the raw score, a slash and the raised or lowered total;
 * without one, just the total.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { CheckIcon } from "@/ui/icons/CheckIcon";
import { drawing } from "@/ui/icons/drawings";
import { Touch } from "@/ui/Touch";

import type { SoloPracticeGame } from "./types";

interface SoloRecordCardProps {
  record: SoloPracticeGame;
  handicap: number;
  selected: boolean;
  onSelectRecord: () => void;
}

const Slash = drawing(26, [26, 56], 2, [{ line: "M24 2L2 54" }]);

/** A practice game that is offered for an entry. */
export function SoloRecordCard({
  record,
  handicap,
  selected,
  onSelectRecord,
}: SoloRecordCardProps) {
  const isEntered = Boolean(record.isRecorded);
  // The dark card of an entered game needs light text, so there each colour, the score colours
  // included, gives way to white.
  const ink = (color: string) => (isEntered ? palette.white : color);
  // A score of 190 with a handicap of 12 reads 190 / 202, and each figure takes the colour of its
  // own value. With a handicap of 0 both would be equal, so the first one is left out.
  const total = record.score + handicap;

  return (
    <Touch
      role="checkbox"
      aria-checked={selected}
      style={[
        classes("flex-row align-center gap-16 mx-28 mb-12 px-32 h-132 rounded-32 border-2"),
        classes(isEntered ? "bg-gray900" : "bg-white"),
        { borderColor: selected ? palette.red : palette.transparent },
      ]}
      onPress={() =>
        isEntered ? flash("이미 참가한 기록입니다.\n다른기록을 선택해주세요") : onSelectRecord()
      }
    >
      <View style={classes("flex-row align-center")}>
        {handicap !== 0 && (
          <>
            <Base size={26} color={ink(scoreColor(record.score))} style={classes("mb-36")}>
              {record.score}
            </Base>
            <Slash color={ink(palette.slate150)} />
          </>
        )}
        <Base
          size={48}
          isBold
          color={ink(scoreColor(total))}
          style={handicap !== 0 && classes("mt-20")}
        >
          {total}
        </Base>
      </View>
      {selected && (
        <CheckIcon
          name="check-circle"
          width={vw(40)}
          height={vw(40)}
          isChecked
          activeColor={palette.red}
        />
      )}
      <View style={classes("flex align-flex-end gap-4")}>
        <Base size={22} color={ink(palette.stone700)}>
          {dayjs(record.regdate).format("YYYY.MM.DD HH:mm:ss")}
        </Base>
        <Base size={26} color={ink(palette.black)} numberOfLines={1}>
          {record.center}
        </Base>
      </View>
    </Touch>
  );
}
