/*
 * Shows the kit's form fields in named groups, from text inputs and searches to pickers, switches
 * and submit buttons, with a whole form at the end. Each group is its own component and holds the
 * values of its own fields, so typing in one doesn't render the others. Fields with a value prop
 * are driven by that state, while those with a defaultValue start from it and keep their text
 * themselves.
 */
import { useRef, useState } from "react";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { twoDigits } from "@/core/utils/format";

import { Base } from "../Base";
import { Autosize } from "../fields/Autosize";
import { DateTimePickerModal } from "../fields/DateTimePickerModal";
import { DefaultField } from "../fields/DefaultField";
import type { FieldHandle } from "../fields/defaultFieldProps";
import { InputSearch } from "../fields/InputSearch";
import { InvalidFeedback } from "../fields/InvalidFeedback";
import { Material } from "../fields/Material";
import { Picker } from "../fields/Picker";
import { Search } from "../fields/Search";
import { SelectPicker } from "../fields/SelectPicker";
import { SubmitButton, type SubmitButtonHandle } from "../fields/SubmitButton";
import { ToggleSwitch } from "../fields/ToggleSwitch";
import { ClubForm } from "./ClubForm";
import { Group } from "./Group";

/**
 * The groups are function declarations further down, which are hoisted, so they can be used here.
 * Turned into const arrows they would still work, as long as nothing renders them while the module
 * loads.
 */
export default function Fields() {
  return (
    <View style={classes("gap-70 pb-100")}>
      <Materials />
      <Plain />
      <Searches />
      <Pickers />
      <Switches />
      <Submits />
      <Group name="react-hook-form">
        <ClubForm />
      </Group>
    </View>
  );
}

function Materials() {
  const [email, setEmail] = useState("");
  const [password, setPassword] = useState("");
  // Lets the email field's submit key move focus on to the password. The optional call does
  // nothing while that field isn't mounted.
  const passwordField = useRef<FieldHandle>(null);
  // An empty password isn't an error yet. Lengths 1 to 7 mark the field and show the message, and
  // the eighth character clears both.
  const isShort = password.length > 0 && password.length < 8;

  return (
    <Group name="Material">
      <Material
        label="이메일"
        value={email}
        onChangeText={setEmail}
        keyboardType="email-address"
        autoCompleteType="email"
        returnKeyType="next"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <View>
        <Material
          ref={passwordField}
          label="비밀번호"
          value={password}
          onChangeText={setPassword}
          secureTextEntry
          autoCompleteType="current-password"
          invalid={isShort}
        />
        {isShort && <InvalidFeedback>비밀번호는 8자 이상 입력해주세요.</InvalidFeedback>}
      </View>
      <Material label="닉네임" defaultValue="스트라이크장인" alwaysShowLabel />
      <Material label="추천인 코드" defaultValue="TOVRIN77" alwaysShowLabel editable={false} />
      <Material label="인증번호" clearButton={false} keyboardType="number-pad">
        <Base size={26} color={palette.blue}>
          2:59
        </Base>
      </Material>
    </Group>
  );
}

/**
 * Just the comment is held in state. Autosize is given vw(38) and vw(153) as the bounds of its
 * height, while the multiline DefaultField above has one set height.
 */
function Plain() {
  const [comment, setComment] = useState("");

  return (
    <Group name="DefaultField, Autosize">
      <DefaultField placeholder="제목을 입력해주세요." />
      <DefaultField
        placeholder="모임 소개를 입력해주세요."
        multiline
        height={220}
        style={classes("py-20")}
      />
      <DefaultField
        aria-label="점수"
        defaultValue="217"
        textAlignCenter
        bold
        fontSize={40}
        keyboardType="number-pad"
        style={classes("w-200 align-self-center")}
      />
      <View style={classes("rounded-20 bg-slate50")}>
        <Autosize
          value={comment}
          onChangeText={setComment}
          placeholder="댓글을 입력해주세요."
          minHeight={vw(38)}
          maxHeight={vw(153)}
        />
      </View>
    </Group>
  );
}

function Searches() {
  const [centre, setCentre] = useState("");
  // Copied from centre on submit, so the line below the field keeps the last submitted word while
  // typing goes on. Submitting an empty field shows 전체 again, as an empty string is falsy.
  const [found, setFound] = useState("");
  const [keyword, setKeyword] = useState("");

  return (
    <Group name="Search, InputSearch">
      <Search
        placeholder="볼링장 이름이나 지역"
        value={centre}
        onChangeText={setCentre}
        returnKeyType="search"
        onSubmitEditing={() => setFound(centre)}
      />
      <Base>찾은 말: {found || "전체"}</Base>
      <View style={classes("bg-slate100 p-30")}>
        <InputSearch keyword={keyword} setKeyword={setKeyword} />
      </View>
    </Group>
  );
}

const genders = [
  { label: "남성", value: "M" },
  { label: "여성", value: "F" },
];
/**
 * Runs from 2015 at index 0 down to 1926 at index 89, newest first. Values are numbers, not
 * strings, so the year state is a number too; its start, 1988, sits at index 27.
 */
const years = Array.from({ length: 90 }, (_, index) => ({
  label: `${2015 - index}년`,
  value: 2015 - index,
}));

/**
 * The second gender picker has no value and an empty handler, so it stands for a field left
 * unfilled and marked invalid.
 */
function Pickers() {
  const [gender, setGender] = useState("");
  const [year, setYear] = useState(1988);
  const [date, setDate] = useState("2024-02-29");
  const [time, setTime] = useState("19:30");
  // One state for both modals, so the two can't be visible at once. Undefined means that both are
  // closed.
  const [open, setOpen] = useState<"date" | "time">();

  return (
    <Group name="Picker, SelectPicker, DateTimePickerModal">
      <Picker items={genders} placeholder="성별" value={gender} onChange={setGender} />
      <Picker items={genders} placeholder="성별을 선택해주세요." invalid onChange={() => {}} />
      <SelectPicker
        items={years}
        placeholder={null}
        value={year}
        fontSize={28}
        onChange={(next: number) => setYear(next)}
      />
      <View style={classes("flex-row gap-20")}>
        {(["date", "time"] as const).map((mode) => (
          <Pressable
            key={mode}
            role="button"
            style={classes("flex p-30 rounded-16 bg-sky600 align-center")}
            onPress={() => setOpen(mode)}
          >
            <Base size={28}>{mode === "date" ? date : time}</Base>
          </Pressable>
        ))}
      </View>
      <DateTimePickerModal
        value={date}
        isVisible={open === "date"}
        onCancel={() => setOpen(undefined)}
        onConfirm={(chosen) => {
          setOpen(undefined);
          // The Date is turned back into the same year-month-day text the state began with.
          // getMonth counts from 0, so February comes as 1 and needs the 1 added. The local
          // getters keep the day that was picked, where toISOString could shift it to a
          // neighbouring one.
          setDate(
            `${chosen.getFullYear()}-${twoDigits(chosen.getMonth() + 1)}-${twoDigits(chosen.getDate())}`,
          );
        }}
      />
      <DateTimePickerModal
        mode="time"
        value={time}
        isVisible={open === "time"}
        onCancel={() => setOpen(undefined)}
        onConfirm={(chosen) => {
          setOpen(undefined);
          // Only hours and minutes are kept, in the same form as the starting "19:30"; the date
          // part of chosen is dropped.
          setTime(`${twoDigits(chosen.getHours())}:${twoDigits(chosen.getMinutes())}`);
        }}
      />
    </Group>
  );
}

function Switches() {
  const [isOn, setIsOn] = useState(true);
  // The first two switches share this and show opposite states, so pressing either one flips both.
  // The third is disabled and its active prop is fixed to false.
  const toggle = () => setIsOn(!isOn);

  return (
    <Group name="ToggleSwitch">
      <View style={classes("flex-row align-center gap-40")}>
        <ToggleSwitch aria-label="푸시 알림" active={isOn} onToggle={toggle} />
        <ToggleSwitch
          aria-label="핸디 적용"
          active={!isOn}
          onToggle={toggle}
          activeBackgroundColor={palette.blue}
          inactiveBackgroundColor={palette.gray500}
          inactiveBorderColor={palette.gray500}
          activeColor={palette.white}
          inactiveColor={palette.white}
        />
        <ToggleSwitch aria-label="꺼둔 설정" active={false} disabled onToggle={toggle} />
      </View>
    </Group>
  );
}

function Submits() {
  const steps = useRef<SubmitButtonHandle>(null);
  const [step, setStep] = useState(1);
  // White by default, for the valid buttons. The one without isValid passes blue instead.
  const label = (text: string, color: string = palette.white) => (
    <Base size={30} isBold color={color}>
      {text}
    </Base>
  );

  return (
    <Group name="SubmitButton">
      <SubmitButton isValid style={classes("h-100")}>
        {label("클럽 만들기")}
      </SubmitButton>
      <SubmitButton style={classes("h-100")}>{label("클럽 만들기", palette.blue)}</SubmitButton>
      <SubmitButton isValid isSubmitting style={classes("h-100")} />
      <SubmitButton
        ref={steps}
        isValid
        overlay={{ enable: true, steps: 2, color: palette.gray200 }}
        style={classes("h-100")}
        submit={() => {
          // 3 - step swaps 1 and 2: at step 1 it gives 2, at step 2 it gives 1. Both calls read
          // the step of the same render, so the button's handle and the label get the same number.
          steps.current?.stepped(3 - step);
          setStep(3 - step);
        }}
      >
        {label(step === 1 ? "다음" : "게임 등록")}
      </SubmitButton>
    </Group>
  );
}
