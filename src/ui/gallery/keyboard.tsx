/*
 * Tries the same name fields in two scrolling containers, FormPage and FormList, with a footer
 * button that swaps one for the other. The fields and the footer are built once for both, and the
 * typed text is held above them.
 */
import { useState } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";

import { Base } from "../Base";
import { Collapsible } from "../Collapsible";
import { FormPage } from "../fields/FormPage";
import { Material } from "../fields/Material";
import { FormList } from "../lists/FormList";
import { Open } from "./Open";

const labels = Array.from({ length: 12 }, (_, index) => `${index + 1}번 선수`);

/** Fills the gallery's page, as it scrolls by itself. */
export default function KeyboardSection() {
  const [isList, setIsList] = useState(false);
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  // Keyed by label, so labels must differ. It outlives the swap, so a name typed in one container
  // is there in the other.
  const [names, setNames] = useState<Record<string, string>>({});

  // A label not typed in yet has no entry, and the empty string keeps its field controlled from
  // the start.
  const field = (label: string) => (
    <View key={label} style={classes("px-30 py-16")}>
      <Material
        label={label}
        value={names[label] ?? ""}
        onChangeText={(name) => setNames({ ...names, [label]: name })}
      />
    </View>
  );
  const footer = (
    <View style={classes("p-30 bg-white")}>
      <Open name={isList ? "FormPage 보기" : "FormList 보기"} onPress={() => setIsList(!isList)} />
    </View>
  );

  if (isList) {
    return <FormList data={labels} renderItem={({ item }) => field(item)} footer={footer} />;
  }
  return (
    <FormPage footer={footer}>
      <View style={classes("p-30")}>
        <Open name="Collapsible" onPress={() => setIsHelpOpen(!isHelpOpen)} />
        <Collapsible collapsed={!isHelpOpen}>
          <Base style={classes("p-30")}>함께 치는 선수의 이름을 적어주세요.</Base>
          {field("팀 이름")}
        </Collapsible>
      </View>
      {labels.map(field)}
    </FormPage>
  );
}
