import { useNavigation } from "@react-navigation/native";
import type { ReactNode } from "react";
import { Platform, useWindowDimensions, View } from "react-native";
import Animated from "react-native-reanimated";

import { useBackButton } from "@/core/navigation/useBackButton";
import { classes } from "@/core/styles";
import { leave } from "@/ui/headers/back";
import { inert } from "@/ui/inert";

interface TwoPagesProps {
  page: 1 | 2;
  first: ReactNode;
  second: ReactNode;
  /** The way back from the second page, by the header or the phone's button. */
  previous: () => void;
}

/** A browser scrolls what is only "hidden" sideways, to bring a focused field into view. */
const clipped: object = { overflow: Platform.OS === "web" ? "clip" : "hidden" };

/** A screen whose second page slides in. Each keeps what was entered while the other shows. */
export function TwoPages({ page, first, second, previous }: TwoPagesProps) {
  const navigation = useNavigation();
  const { width } = useWindowDimensions();
  useBackButton(() => (page === 2 ? previous() : leave(navigation)));

  const place = (own: number) => [
    classes("absolute w-full h-full bg-white"),
    {
      transform: [{ translateX: (own - page) * width }],
      transitionProperty: "transform",
      transitionDuration: 300,
    },
  ];
  return (
    <View style={[classes("flex"), clipped]}>
      <Animated.View {...inert(page !== 1)} style={place(1)}>
        {first}
      </Animated.View>
      <Animated.View {...inert(page !== 2)} style={place(2)}>
        {second}
      </Animated.View>
    </View>
  );
}
