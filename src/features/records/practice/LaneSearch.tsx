/*
 * Asks for the name and the lane that a search for lane games goes by, and starts that search.
 * Both values live in the form and not in this component, so they survive the change to the
 * results page and back. The search itself belongs to `entry`, which also supplies the lanes on
 * offer and tells when a search is running.
 */
import { type UseFormReturn, useWatch } from "react-hook-form";
import { ActivityIndicator, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultField } from "@/ui/fields/DefaultField";
import { Picker } from "@/ui/fields/Picker";
import { Drawing } from "@/ui/icons/Drawing";
import { ScaleButton } from "@/ui/ScaleButton";

import type { PracticeFields } from "./form";
import type { GameEntry } from "./useGameEntry";

interface LaneSearchProps {
  form: UseFormReturn<PracticeFields>;
  entry: GameEntry;
}

/** Finds the games of a lane by the name on its monitor. */
export function LaneSearch({ form: { control, getValues, setValue }, entry }: LaneSearchProps) {
  const [bname, lane] = useWatch({ control, name: ["bname", "lane"] });
  // While `isSearching` holds, the button is disabled and shows a spinner, so a second press can't
  // start another search.
  const { lanes, isSearching } = entry;

  // Games picked under the old name no longer fit the new one, so a rename drops them. The length
  // check spares the form a write, and its watchers a redraw, on each further keystroke.
  function rename(name: string) {
    setValue("bname", name);
    if (getValues("lpsData").length > 0) setValue("lpsData", []);
  }

  return (
    <View style={classes("p-40 rounded-20 bg-white align-center")}>
      <View style={classes("flex-row gap-24 w-full")}>
        <View style={classes("flex")}>
          <DefaultField
            bold={bname !== ""}
            fontSize={32}
            maxLength={8}
            placeholder="이름"
            placeholderTextColor="#868686"
            value={bname}
            onChangeText={rename}
            style={classes("px-0")}
          />
          <Base size={22} color={palette.blue} style={classes("lh-32 mt-16")}>
            {"볼링장 레인 모니터에 입력된\n이름을 입력해주세요!"}
          </Base>
        </View>
        <View style={classes("w-200")}>
          <Picker
            fontSize={32}
            placeholder="레인"
            items={lanes.map((number) => ({ label: String(number), value: String(number) }))}
            value={lane}
            onChange={(number: string) => setValue("lane", number || null)}
            icon={<Triangle />}
          />
        </View>
      </View>
      <ScaleButton
        disabled={isSearching}
        aria-busy={isSearching}
        onPress={entry.search}
        style={classes("w-180 h-180 mt-50 rounded-90 flex-center bg-red shadow3")}
      >
        {isSearching ? (
          <ActivityIndicator color={palette.white} />
        ) : (
          <Base size={32} isBold color={palette.white} style={classes("text-center lh-42")}>
            {"내기록\n검색하기"}
          </Base>
        )}
      </ScaleButton>
    </View>
  );
}

/**
 * Points down, as the mark of a picker: from (1, 1) across to (17, 1) and down to (9, 11), on a
 * grid 18 wide and 12 high.
 */
function Triangle() {
  return (
    <Drawing
      shapes={[{ area: "M1 1H17L9 11Z" }]}
      grid={[18, 12]}
      width={vw(18)}
      height={vw(12)}
      color={palette.dark100}
    />
  );
}
