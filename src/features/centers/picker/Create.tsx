/*
 * Collects the name, region and district of a centre and hands them back to whoever opened the
 * picker, without sending anything itself. The values feed requestErrors on every render, and its
 * result decides the button's look, whether submit goes through and, after a first try, the
 * messages under the fields. The chosen region also selects which districts are fetched for the
 * second picker.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { Material } from "@/ui/fields/Material";
import { Picker } from "@/ui/fields/Picker";
import type { PickerHandle } from "@/ui/fields/SelectField";
import { SubmitButton } from "@/ui/fields/SubmitButton";
import { useBottomInset } from "@/ui/modals/useBottomInset";

import type { CenterSearchRoutes } from "../routes";
import { returnCenter } from "../shared/centerPicker";
import { citiesQuery, districtsQuery } from "./queries";
import { districtChoices, requestErrors } from "./request";

/** Describes a centre that the search doesn't know. The form that gets it registers it when it saves. */
export default function Create({ route }: StackScreenProps<CenterSearchRoutes, "Create">) {
  // A district belongs to its region, so picking another region empties area2 in the same update,
  // or a district of the old region could be submitted with the new one. Picking the same region
  // again changes nothing and keeps the district.
  const [values, setValues] = useState({ center_name: "", area1: "", area2: "" });
  const [isTried, setTried] = useState(false);
  // Both lists default to empty, so the pickers have something to map over while a query has no
  // data yet or has failed.
  const { data: cities = [] } = useQuery(citiesQuery());
  const { data: districts = [] } = useQuery(districtsQuery(values.area1));
  // Lets the keyboard's next key on the name field open the region picker.
  const regionPicker = useRef<PickerHandle>(null);
  const paddingBottom = useBottomInset();

  const errors = requestErrors(values);
  const isValid = !Object.values(errors).some(Boolean);
  // Errors are worked out from the start but shown only after the first press of the button. From
  // then on they follow the values, so a message disappears as soon as its field is corrected.
  const shown = isTried ? errors : undefined;
  const pickerStyle = { input: classes("h-122") };

  // An invalid press only reveals the messages. A valid one returns the three values with "0" as
  // center_idx, since a centre that is not registered has no id of its own yet.
  function submit() {
    setTried(true);
    if (isValid) returnCenter(route.params?.centerTo, { ...values, center_idx: "0" });
  }

  // The bottom inset is padding on the coloured wrapper, not a margin, so the button's colour runs
  // on through the inset.
  const button = (
    <View style={[classes(isValid ? "bg-blue" : "bg-gray400"), { paddingBottom }]}>
      <SubmitButton
        isValid={isValid}
        submit={submit}
        validColors={palette.blue}
        invalidColors={palette.gray400}
        style={classes("h-110 border-none")}
      >
        <Base size={30} isBold={isValid} color={isValid ? palette.white : palette.blue}>
          볼링장 추가
        </Base>
      </SubmitButton>
    </View>
  );

  return (
    <FormPage footer={button} contentContainerStyle={classes("px-30 pt-30")}>
      <Material
        autoFocus
        label="요청할 볼링장명"
        labelSize={30}
        fontSize={30}
        height={122}
        returnKeyType="next"
        invalid={Boolean(shown?.name)}
        value={values.center_name}
        onChangeText={(center_name) => setValues({ ...values, center_name })}
        onSubmitEditing={() => regionPicker.current?.togglePicker()}
      />
      {shown?.name && <InvalidFeedback>{shown.name}</InvalidFeedback>}

      <View style={classes("flex-row justify-between")}>
        <View style={classes("w-315")}>
          <Picker
            ref={regionPicker}
            placeholder="지역"
            fontSize={30}
            style={pickerStyle}
            items={cities.map((city) => ({ label: city.item_value, value: city.item_key }))}
            invalid={Boolean(shown?.area1)}
            value={values.area1}
            onChange={(area1) =>
              area1 !== values.area1 && setValues({ ...values, area1, area2: "" })
            }
          />
          {shown?.area1 && <InvalidFeedback>{shown.area1}</InvalidFeedback>}
        </View>
        <View style={classes("w-315")}>
          <Picker
            placeholder="상세 지역"
            fontSize={30}
            style={pickerStyle}
            items={districtChoices(districts)}
            invalid={Boolean(shown?.area2)}
            value={values.area2}
            onChange={(area2) => setValues({ ...values, area2 })}
          />
          {shown?.area2 && <InvalidFeedback>{shown.area2}</InvalidFeedback>}
        </View>
      </View>
    </FormPage>
  );
}
