/*
 * Lets a manager choose whether typed scores hold no handicap, the whole handicap or just the one
 * for women. The cached setting decides which stop is checked and which explanation is shown. A
 * choice goes to the mutation, which writes the saved setting back into the same query, so the
 * screen follows the cache and holds no copy of the choice.
 */
import { useQuery } from "@tanstack/react-query";
import { ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FailedNotice } from "@/ui/lists/FailedNotice";

import { handicapSettingQuery } from "../../queries";
import type { Club, HandicapInclusion } from "../../types";
import { CheckTrack } from "../CheckTrack";
import { PolicyTitle } from "./pieces";
import { useUpdateHandiData } from "./queries";

/**
 * The order counts: it sets the order of the stops and of the labels below them, and
 * RecordTypeDiscription falls back on the third entry. Line breaks in a label are for the narrow
 * columns; the track gets the label with a space instead.
 */
const MODES = [
  {
    include: "F",
    label: "핸디미포함",
    typed: "핸디미포함 스코어",
    effect: "스코어보드에는 클럽핸디 정책에따라 개인별로\n자동계산되어 노출됩니다.",
  },
  {
    include: "T",
    label: "핸디포함",
    typed: "핸디포함 스코어",
    effect: "클럽핸디 정책에서 설정된 핸디는\n반영되지 않습니다.",
  },
  {
    include: "FM",
    label: "여성핸디만\n포함",
    typed: "여성핸디만 포함된 스코어",
    effect: "장애인, 시니어, 프로 핸디는 클럽핸디 정책에 따라 개인별로\n자동계산되어 노출됩니다.",
  },
] as const;

/** How much of the handicap the scores hold that the club's members type. */
export function RecordTypes({ club }: { club: Club }) {
  const { data: setting, isError, error, refetch } = useQuery(handicapSettingQuery(club.id));
  const { updateRecordType } = useUpdateHandiData(club.id);
  // A failed reload with a setting in the cache keeps the screen. While the first load runs, the
  // track is drawn with no stop checked and the explanation is left out.
  if (!setting && isError) return <FailedNotice error={error} onRetry={() => void refetch()} />;

  return (
    <ScrollView style={classes("flex bg-white")} contentContainerStyle={classes("pt-14")}>
      <PolicyTitle>{"우리 클럽의 기록실에\n점수입력방식을 설정해주세요."}</PolicyTitle>
      <RecordTypeSetting current={setting?.include} onChoose={updateRecordType} />
      {setting && <RecordTypeDiscription current={setting.include} />}
    </ScrollView>
  );
}

interface ModeProps {
  current?: HandicapInclusion | null;
}

function RecordTypeSetting({
  current,
  onChoose,
}: ModeProps & { onChoose: (include: HandicapInclusion) => void }) {
  // The labels are given twice: to the track as names of its stops, and as visible text below it.
  // The visible row is aria-hidden so that a screen reader doesn't read them again.
  return (
    <View style={classes("px-40 pt-20 pb-48")}>
      <Base size={28} isBold style={classes("mb-20")}>
        점수입력 방식
      </Base>
      <CheckTrack
        role="radio"
        stops={MODES.map(({ include, label }) => ({
          label: label.replace("\n", " "),
          isChecked: include === current,
          color: include === current ? palette.blue : palette.gray100,
          barColor: palette.gray400,
          // This works before the setting has loaded, too, because the mutation fetches the stored
          // setting itself before it posts.
          onPress: () => onChoose(include),
        }))}
      />
      <View aria-hidden style={classes("flex-row")}>
        {MODES.map(({ include, label }) => (
          <Base
            key={include}
            size={26}
            color={include === current ? palette.black : palette.gray200}
            style={classes("flex text-center")}
          >
            {label}
          </Base>
        ))}
      </View>
    </View>
  );
}

function RecordTypeDiscription({ current }: ModeProps) {
  // A value that matches no mode, such as null, gets the text of "FM", so there is an entry to
  // destructure in every case. The track checks no stop then.
  const { typed, effect } = MODES.find(({ include }) => include === current) ?? MODES[2];
  return (
    <View style={classes("p-40 bg-gray400")}>
      <Base style={classes("lh-40 text-center")}>
        기록실에 스코어입력시{" "}
        <Base isBold color={palette.red}>
          {typed}
        </Base>
        {`로 올립니다.\n${effect}`}
      </Base>
    </View>
  );
}
