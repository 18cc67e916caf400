/*
 * Supplies the white cards from which the registration screens are built, with rows that pair a
 * value with its label. The member's summary and the handicap choice are composed from the same
 * card. None of the components keeps state: the handicap choice passes a complete new value to its
 * parent and shows whatever comes back as `value`.
 */
import type { ReactNode } from "react";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import type { AuthUser } from "@/core/session/types";
import { classes } from "@/core/styles";
import { scoreColor } from "@/core/utils/score";
import { Base, type BaseProps } from "@/ui/Base";

export function Card({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View style={classes("bg-white rounded-30 p-40 gap-20")}>
      {title ? (
        <Base size={32} isBold style={classes("mb-10")}>
          {title}
        </Base>
      ) : null}
      {children}
    </View>
  );
}

/** A value, and at the right what it is. */
export function Fact({ label, ...value }: BaseProps & { label?: string }) {
  // The spread follows the default size, so a caller's own size wins: a name given 34 is drawn at
  // 34, while its label stays at 28. The children travel in the same spread.
  return (
    <View style={classes("flex-row align-center justify-between gap-20")}>
      <Base size={30} wordBreak {...value} />
      <Base size={28} color={palette.gray900}>
        {label}
      </Base>
    </View>
  );
}

interface EntrantProps {
  title?: string;
  user: AuthUser;
  /**
   * Undefined until the form has loaded; its row is then drawn without a value.
   */
  average: number | undefined;
}

/** The head of both forms: the competition, and who enters it. */
export function Entrant({ title, user, average }: EntrantProps) {
  return (
    <>
      <Base size={40} isBold numberOfLines={2} role="heading" style={classes("mx-10 mb-10")}>
        {title}
      </Base>
      <Card>
        <Fact label="실명" size={34} isBold>
          {user.member_name}
        </Fact>
        <Fact label="성별">{user.gender === "male" ? "남자" : "여자"}</Fact>
        <Fact label="생년월일">{user.birth}</Fact>
        <Fact label="휴대폰">{user.phone}</Fact>
      </Card>
      <Card>
        <Fact label="기준에버" size={34} isBold color={scoreColor(average)}>
          {average}
        </Fact>
      </Card>
    </>
  );
}

/** In the letters of the member's record; without one, neither half is chosen. */
export type Declarations = Pick<AuthUser, "player_type" | "is_disabled_person">;

interface HandicapCardProps {
  value: Declarations;
  /** Also hears of a tap on what is chosen already. */
  onChange: (value: Declarations, tapped: keyof Declarations) => void;
}

export function HandicapCard({ value, onChange }: HandicapCardProps) {
  // Builds one half of a two-way choice. `Key` ties the letter to its field, so a letter of the
  // other field does not compile. A tap copies the whole value and replaces one field: from P and
  // F, tapping the amateur half reports A and F.
  function half<Key extends keyof Declarations>(text: string, key: Key, letter: Declarations[Key]) {
    const isChosen = value[key] === letter;
    return (
      <Pressable
        role="radio"
        aria-checked={isChosen}
        style={classes(`flex h-90 flex-center ${isChosen ? "bg-blue" : "bg-slate50"}`)}
        onPress={() => onChange({ ...value, [key]: letter }, key)}
      >
        <Base size={30} color={isChosen ? palette.white : palette.black}>
          {text}
        </Base>
      </Pressable>
    );
  }

  // Hiding the overflow clips the square halves to the rounded corners of the row.
  const row = classes("flex-row rounded-20 overflow-hidden");
  return (
    <Card title="🚀 핸디를 확인해주세요.">
      <View role="radiogroup" style={row}>
        {half("프로", "player_type", "P")}
        {half("아마추어", "player_type", "A")}
      </View>
      <View role="radiogroup" style={row}>
        {half("장애", "is_disabled_person", "T")}
        {half("비장애", "is_disabled_person", "F")}
      </View>
    </Card>
  );
}
