/*
 * Shows the statements an applicant has to tick, with notes below them. The parent owns the ticks:
 * a press only reports the statement's name, and the circle changes once the parent passes a new
 * record.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Circle } from "@/ui/icons/Circle";
import { Touch } from "@/ui/Touch";

/**
 * Each entry pairs a name with its text. The names are the keys of the parent's record, and as
 * const keeps them as literal types.
 */
const consents = [
  ["accept", "활동기간 동안 성실히 미션을 수행할것을\n동의합니다."],
  [
    "accept2",
    "리포터 지원에 관한 내용을 모두\n확인했으며, 선정결과에 이의를 제기하지\n않을것을 동의합니다.",
  ],
] as const;

/**
 * The text of a note doubles as its React key, so no two notes may be the same.
 */
const notes = [
  "합격자 선정은 당사 내부기준에 따르므로 외부에 공개되지 않음을 양해부탁드립니다.",
  "리포터의 선정 관련한 모든 활동은 (주)던미어의 고유권한입니다.",
];

/**
 * Derived from the list above, giving "accept" | "accept2". A further entry there widens this
 * type, and the compiler then asks each caller for its value.
 */
type Consent = (typeof consents)[number][0];

interface ConsentsProps {
  given: Record<Consent, boolean>;
  onToggle: (consent: Consent) => void;
}

export function Consents({ given, onToggle }: ConsentsProps) {
  return (
    <View style={classes("p-30 gap-30 rounded-24 bg-white")}>
      {consents.map(([name, text]) => (
        <Touch
          key={name}
          role="checkbox"
          aria-checked={given[name]}
          style={classes("flex-row align-center gap-24")}
          onPress={() => onToggle(name)}
        >
          <Circle value={given[name]} color={palette.red} size="lg" />
          <Base size={28} wordBreak style={classes("lh-40")}>
            {text}
          </Base>
        </Touch>
      ))}
      <View style={classes("pt-24 gap-8 border-top-2 border-gray100")}>
        {notes.map((note) => (
          <View key={note} style={classes("flex-row gap-10")}>
            <Base color={palette.gray200}>-</Base>
            <Base wordBreak color={palette.gray200}>
              {note}
            </Base>
          </View>
        ))}
      </View>
    </View>
  );
}
