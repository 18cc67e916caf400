/*
 * Shows the kit's pressable, toggling and loading pieces in titled rows. The plain buttons and the
 * loaders keep no state here, while the switches, the check boxes and the pin balance each live in
 * a small component with its own state, so a press there redraws that row alone. The save button
 * and the club line just call flash with a message.
 */
import { useState, type ReactNode } from "react";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";

import { Base } from "../Base";
import { DefaultIcon } from "../icons/DefaultIcon";
import { SmallIcon } from "../icons/SmallIcon";
import { AnimatedCheckBox } from "../loading/AnimatedCheckBox";
import { CountUp } from "../loading/CountUp";
import { Loading } from "../loading/Loading";
import { LoadingOverlay } from "../loading/LoadingOverlay";
import { SkeletonBlock } from "../loading/SkeletonBlock";
import { ScaleButton } from "../ScaleButton";
import { Switch } from "../switches/Switch";

/**
 * Children share a line until the width runs out. One styled w-full, like the save buttons, takes
 * a line of its own.
 */
function Row({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={classes("gap-16")}>
      <Base isBold>{title}</Base>
      <View style={classes("flex-row flex-wrap items-center gap-24")}>{children}</View>
    </View>
  );
}

/**
 * Four switches share two values: the first and third follow value, the second and fourth follow
 * other. Turning 푸시 off therefore turns the small reversed 올커버 off too, so both looks can be
 * compared in the same state.
 */
function Switches() {
  const [value, setValue] = useState(true);
  const [other, setOther] = useState(false);
  return (
    <Row title="스위치">
      <Switch aria-label="푸시" value={value} onChange={setValue} />
      <Switch aria-label="채팅 알림" value={other} onChange={setOther} />
      <Switch aria-label="올커버" size="sm" reverse value={value} onChange={setValue} />
      <Switch
        aria-label="퍼펙트"
        size="sm"
        reverse
        theme={palette.red}
        value={other}
        onChange={setOther}
      />
    </Row>
  );
}

function Checks() {
  // The flags match the names below by index, so both arrays must keep the same length and order.
  // A press builds a new array with one flag flipped: pressing the second name turns [true, false,
  // false] into [true, true, false].
  const [checked, setChecked] = useState([true, false, false]);
  return (
    <Row title="참가자 선택">
      {["김하늘", "박지훈", "이서연"].map((name, index) => (
        <Pressable
          key={name}
          role="checkbox"
          aria-checked={checked[index]}
          onPress={() => setChecked(checked.map((on, at) => (at === index ? !on : on)))}
          style={classes("flex-row items-center gap-10 nh-88")}
        >
          <AnimatedCheckBox
            checked={checked[index] ?? false}
            color={index === 2 ? palette.red : undefined}
          />
          <Base size={28}>{name}</Base>
        </Pressable>
      ))}
    </Row>
  );
}

/**
 * Each press raises the total handed to CountUp by 3000, from 12500 to 15500 and then 18500, so
 * its move between two totals can be watched.
 */
function Pins() {
  const [pins, setPins] = useState(12500);
  return (
    <Row title="핀 잔액">
      <Base size={48} isBold color={palette.blue}>
        <CountUp max={pins} />
      </Base>
      <ScaleButton
        onPress={() => setPins(pins + 3000)}
        style={classes("h-88 px-40 flex-center rounded-44 bg-blue")}
      >
        <Base size={26} isBold color="white">
          충전하기
        </Base>
      </ScaleButton>
    </Row>
  );
}

/**
 * The club line's pressed style pairs a margin of -20 with a padding of 20 on both sides, so the
 * background spreads outwards while the text stays in place. Loading and LoadingOverlay are given
 * no size themselves, so the Views around them set the space they have.
 */
export default function Section() {
  return (
    <>
      <Row title="버튼">
        <ScaleButton
          onPress={() => flash("기록이 저장되었습니다.")}
          style={classes("w-full h-100 flex-center rounded-50 bg-blue")}
        >
          <Base size={30} isBold color="white">
            기록 저장하기
          </Base>
        </ScaleButton>
        <ScaleButton disabled style={classes("w-full h-100 flex-center rounded-50 bg-slate150")}>
          <Base size={30} isBold color="white">
            기록 저장하기
          </Base>
        </ScaleButton>
        <ScaleButton
          scale={0.98}
          pressedStyle={classes("bg-slate50 mx-n20 px-20 rounded-20")}
          style={classes("w-full flex-row items-center py-25")}
          onPress={() => flash("강남볼링클럽")}
        >
          <View style={classes("flex gap-10")}>
            <Base size={30} isBold>
              강남볼링클럽
            </Base>
            <Base color={palette.gray200}>매주 수요일 저녁 8시 · 회원 32명</Base>
          </View>
          <SmallIcon type="arrow-right" fill={palette.gray200} />
        </ScaleButton>
        {(["heart", "share", "dots"] as const).map((type) => (
          <ScaleButton key={type} aria-label={type} scale={1.2} hitSlop={10}>
            <DefaultIcon type={type} />
          </ScaleButton>
        ))}
      </Row>
      <Switches />
      <Checks />
      <Pins />
      <Row title="불러오는 중">
        <View style={classes("w-full h-400")}>
          <Loading isLogo loadingText="볼링장 정보를 불러오고 있습니다" />
        </View>
        <View style={classes("w-200 h-200 rounded-20 bg-slate50")}>
          <LoadingOverlay />
        </View>
        <SkeletonBlock width={vw(400)} height={vw(200)} />
      </Row>
    </>
  );
}
