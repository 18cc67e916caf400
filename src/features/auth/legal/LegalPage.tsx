import { ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { AgreeBar } from "./AgreeBar";
import type { LegalText } from "../types";

/** A numbered item; a text in red is marked with "**" around it. */
type Item = string | { text: string; items: string[] };

export interface Article {
  heading?: string;
  text?: string;
  items?: Item[];
}

interface LegalPageProps {
  type: LegalText;
  title: string;
  articles: Article[];
  accept?: boolean;
}

/** A legal text that is built into the app. */
export function LegalPage({ type, title, articles, accept = false }: LegalPageProps) {
  return (
    <View style={classes("flex")}>
      <ScrollView contentContainerStyle={classes("px-60 pt-20 pb-80 gap-36")}>
        <Base role="heading" size={34} isBold style={classes("text-center mb-20")}>
          {title}
        </Base>
        {articles.map(({ heading, text, items = [] }, index) => (
          <View key={index}>
            {heading && (
              <Base isBold style={classes("lh-36")}>
                {heading}
              </Base>
            )}
            {text && <Paragraph>{text}</Paragraph>}
            {items.map((item, place) => (
              <Numbered key={place} number={place + 1}>
                {item}
              </Numbered>
            ))}
          </View>
        ))}
      </ScrollView>
      {accept && <AgreeBar type={type} />}
    </View>
  );
}

function Numbered({ number, children }: { number: number; children: Item }) {
  const { text, items } = typeof children === "string" ? { text: children, items: [] } : children;
  return (
    <View style={classes("pl-30")}>
      <Base style={classes("position-absolute left-0 lh-36")}>{`${number}.`}</Base>
      <Paragraph>{text}</Paragraph>
      {items.map((item, place) => (
        <Numbered key={place} number={place + 1}>
          {item}
        </Numbered>
      ))}
    </View>
  );
}

function Paragraph({ children }: { children: string }) {
  return (
    <Base style={classes("lh-36")}>
      {children.split("**").map((part, index) =>
        index % 2 === 0 ? (
          part
        ) : (
          <Base key={index} color={palette.red}>
            {part}
          </Base>
        ),
      )}
    </Base>
  );
}
