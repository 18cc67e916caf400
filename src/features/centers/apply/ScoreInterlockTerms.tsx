/*
 * Lays out the terms as a scrolling list of numbered articles with an accept button fixed below
 * it. The words come from the terms module, while the numbers are made here from array positions,
 * so reordering an entry renumbers it. Accepting stores nothing; it goes back to the application
 * screen with a parameter.
 */
import { Pressable, ScrollView, View } from "react-native";

import { returnTo } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { useBottomInset } from "@/ui/modals/useBottomInset";

import { articles, termsTitle } from "./terms";

/** The terms that an application for partnership accepts. */
export default function ScoreInterlockTerms() {
  // Added as padding below the label, so the black of the button reaches the bottom edge while the
  // label stays above the inset.
  const inset = useBottomInset();
  // The consent travels as a route parameter, and the receiving screen has to read accept and tick
  // its own box.
  const accept = () => returnTo("CentersAppliesIndex", { accept: true });

  return (
    <View style={classes("flex")}>
      <ScrollView contentContainerStyle={classes("p-30 pb-60 gap-36")}>
        <Base role="heading" size={28} isBold style={classes("text-center")}>
          {termsTitle}
        </Base>
        {articles.map(({ subject, opening, items, closing }, article) => (
          <View key={subject}>
            <Base isBold style={classes("lh-36")}>
              제 {article + 1}조 {subject}
            </Base>
            {opening ? <Base style={classes("lh-36")}>{opening}</Base> : null}
            {items?.map(({ text, subItems }, item) => (
              <View key={text}>
                <Numbered mark={`${item + 1}.`} text={text} />
                <View style={classes("ml-36")}>
                  {subItems?.map((subItem, index) => (
                    <Numbered key={subItem} mark={`${index + 1})`} text={subItem} />
                  ))}
                </View>
              </View>
            ))}
            {closing ? <Base style={classes("lh-36")}>{closing}</Base> : null}
          </View>
        ))}
      </ScrollView>
      <Pressable
        role="button"
        style={[classes("bg-black"), { paddingBottom: inset }]}
        onPress={accept}
      >
        <View style={classes("h-100 flex-center")}>
          <Base size={28} isBold color={palette.white}>
            동의하기
          </Base>
        </View>
      </Pressable>
    </View>
  );
}

/**
 * The mark has a column of fixed width and the text takes the rest, so wrapped lines align with
 * the text and not with the mark. Sub-items are indented by the same 36, which puts their marks
 * under the parent's text.
 */
function Numbered({ mark, text }: { mark: string; text: string }) {
  return (
    <View style={classes("flex-row")}>
      <Base style={classes("w-36 lh-36")}>{mark}</Base>
      <Base style={classes("flex lh-36")}>{text}</Base>
    </View>
  );
}
