import { Pressable, View } from "react-native";

import { navigate, type PlainRoutePath } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";

import { Base } from "../Base";
import { SmallIcon } from "../icons/SmallIcon";

interface CategoryTitleProps {
  title: string;
  /** The route of the full list, or "" where there is none. */
  root: PlainRoutePath | "";
}

/** Heads a section of a screen and leads to all that the section shows a part of. */
export function CategoryTitle({ title, root }: CategoryTitleProps) {
  return (
    <View style={classes("flex-row align-center justify-space-between mb-30")}>
      <Base size={40} isBold role="heading">
        {title}
      </Base>
      {root !== "" && (
        <Pressable
          role="button"
          aria-label={`${title} 더보기`}
          hitSlop={12}
          onPress={() => navigate(root)}
          style={classes("w-48 h-48 flex-center")}
        >
          <SmallIcon type="arrow-right" size={15} />
        </Pressable>
      )}
    </View>
  );
}
