/*
 * Draws two pairs of choices as radio buttons and saves a tap at once, without a submit button.
 * The shown values come from the latest save in progress or else from the user, and a tap sends
 * both facts together, built on what is shown.
 */
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { haptics } from "@/platform/haptics";
import { Base } from "@/ui/Base";

import { type HandicapFacts, useSaveHandicap } from "./queries";

/**
 * The fact names double as keys of the saved object, and as const keeps them literal so that
 * choose accepts them.
 */
const pairs = [
  {
    fact: "is_disabled_person",
    halves: [
      { value: "F", text: "비장애" },
      { value: "T", text: "장애" },
    ],
  },
  {
    fact: "player_type",
    halves: [
      { value: "A", text: "아마추어" },
      { value: "P", text: "프로" },
    ],
  },
] as const;

/** The two facts that clubs and competitions give handicaps for. */
export function UserHandicap({ user }: { user: HandicapFacts }) {
  const { mutate, pending } = useSaveHandicap();
  // A tapped value shows only while it is being saved, so a failure brings the stored one back.
  const { is_disabled_person, player_type } = pending.at(-1) ?? user;
  // Picks out the two facts, because the user passed in may carry many more fields that must not
  // be sent.
  const facts = { is_disabled_person, player_type };

  function choose(fact: keyof HandicapFacts, value: string) {
    // Felt even when the app's vibrations are off.
    haptics.impact("light");
    // Tapping the chosen half saves nothing. From F and A, a tap on T sends T and A; a tap on P
    // during that save sends T and P, so the first choice is not lost.
    if (facts[fact] !== value) mutate({ ...facts, [fact]: value });
  }

  return (
    <View style={classes("bg-white rounded-40 px-40 pt-30 pb-40 gap-20")}>
      <Base size={26} color={palette.gray200}>
        핸디설정
      </Base>
      {pairs.map(({ fact, halves }) => (
        <View key={fact} role="radiogroup" style={classes("flex-row rounded-40 bg-gray100")}>
          {halves.map(({ value, text }) => {
            const isChosen = facts[fact] === value;
            return (
              <Pressable
                key={value}
                role="radio"
                aria-checked={isChosen}
                style={classes(`flex h-80 rounded-40 flex-center ${isChosen ? "bg-blue" : ""}`)}
                onPress={() => choose(fact, value)}
              >
                <Base
                  size={28}
                  isBold={isChosen}
                  color={isChosen ? palette.white : palette.stone700}
                >
                  {text}
                </Base>
              </Pressable>
            );
          })}
        </View>
      ))}
    </View>
  );
}
