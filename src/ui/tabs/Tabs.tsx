/*
 * Reads the props of its child elements into a list, draws a row of pressable titles from it and
 * shows the children of the selected entry below. An entry's position in that list identifies it
 * throughout: for the selection, the measured places, the callbacks and the handle. A press and a
 * call through the ref run the same function, which moves the selection, reports it and restarts
 * the fade of the panel. Layout events supply the places from which the line is drawn.
 */
import {
  Children,
  Fragment,
  isValidElement,
  useImperativeHandle,
  useState,
  type ReactNode,
  type Ref,
} from "react";
import {
  TouchableOpacity,
  View,
  type LayoutRectangle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import type { TabProps } from "./Tab";

/**
 * Either one value for the whole row or a function asked per tab. A value that is itself a
 * function cannot be given plainly, since `valueFor` would call it.
 */
type PerTab<Value> = Value | ((index: number, data: unknown) => Value);

export interface TabsHandle {
  tab: (index: number) => void;
}

interface TabsProps {
  /** `Tab` elements. A tab left out by a condition keeps its position. */
  children: ReactNode;
  containerStyles?: StyleProp<ViewStyle>;
  tabStyles?: PerTab<StyleProp<ViewStyle>>;
  titleStyle?: PerTab<StyleProp<TextStyle>>;
  titleBold?: PerTab<boolean>;
  titleSize?: number;
  /** "transparent" for tabs that show in another way which one is selected. */
  activeLineColor?: string;
  /** Between the titles and the panel. */
  between?: ReactNode;
  /**
   * Applied before the fade, so an `opacity` given here is overridden.
   */
  contentStyles?: StyleProp<ViewStyle>;
  /**
   * Also called when the tab was already selected, but not for the initial selection.
   */
  onChange?: (index: number) => void;
  ref?: Ref<TabsHandle>;
}

function readTabs(children: ReactNode): (TabProps | undefined)[] {
  const tabs: (TabProps | undefined)[] = [];
  // `Children.forEach` passes `false` and `null` on as `null`, so [A, false, C] becomes [A's
  // props, undefined, C's props] and C keeps index 2. A fragment counts as one child; its contents
  // are not unpacked.
  Children.forEach(children, (child) => {
    tabs.push(isValidElement<TabProps>(child) ? child.props : undefined);
  });
  return tabs;
}

function valueFor<Value>(value: PerTab<Value>, index: number, tab: TabProps): Value {
  return value instanceof Function ? value(index, tab.data) : value;
}

/** Titles in a row over the panel of the selected one; the other panels are not there at all. */
export function Tabs({
  children,
  containerStyles,
  tabStyles,
  titleStyle,
  titleBold = true,
  titleSize = 26,
  activeLineColor = palette.red,
  between,
  contentStyles,
  onChange,
  ref,
}: TabsProps) {
  const tabs = readTabs(children);
  // Read on the first render only: a later change of `active` does not move the selection. The
  // first active tab wins; with none the index is -1, which gives no line and an empty panel.
  const [activeIndex, setActiveIndex] = useState(() => tabs.findIndex((tab) => tab?.active));
  const [places, setPlaces] = useState<Record<number, LayoutRectangle>>({});
  // Undefined until the selected title has been measured, and the line waits for that.
  const place = places[activeIndex];

  const opacity = useSharedValue(1);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  function tab(index: number) {
    setActiveIndex(index);
    onChange?.(index);
    // The timing starts from the current value, so without this reset a fade from 1 to 1 would
    // show nothing.
    opacity.set(0);
    opacity.set(withTiming(1, { duration: 300 }));
  }
  // Without a dependency list the handle is renewed after a render, so it calls the current
  // `onChange`.
  useImperativeHandle(ref, () => ({ tab }));

  return (
    <>
      <View
        role="tablist"
        style={[
          classes("flex-row px-30 mx-n31 border-bottom-2"),
          { borderBottomColor: palette.gray300 },
          containerStyles,
        ]}
      >
        {tabs.map(
          (entry, index) =>
            entry && (
              <TouchableOpacity
                key={index}
                role="tab"
                aria-selected={index === activeIndex}
                onPress={() => tab(index)}
                onLayout={({ nativeEvent: { layout } }) =>
                  setPlaces((known) => ({ ...known, [index]: layout }))
                }
                style={[
                  classes("h-93 px-16 mx-31 flex-row flex-center gap-10"),
                  valueFor(tabStyles, index, entry),
                ]}
              >
                {entry.icon}
                <Base
                  size={titleSize}
                  isBold={valueFor(titleBold, index, entry)}
                  style={valueFor(titleStyle, index, entry)}
                >
                  {entry.title}
                </Base>
              </TouchableOpacity>
            ),
        )}
        {place && activeLineColor !== "transparent" && (
          <Animated.View
            style={{
              ...glide,
              height: vw(4),
              backgroundColor: activeLineColor,
              top: place.y + place.height - vw(2),
              width: place.width,
              transform: [{ translateX: place.x }],
            }}
          />
        )}
      </View>
      {between}
      <Animated.View style={[contentStyles, fading]}>
        {/* Keyed, so that the same component in two tabs does not share its state. */}
        <Fragment key={activeIndex}>{tabs[activeIndex]?.children}</Fragment>
      </Animated.View>
    </>
  );
}

/** The line under the selected title moves over to the next one. */
const glide = {
  position: "absolute",
  left: 0,
  transitionProperty: ["transform", "width"],
  transitionDuration: 250,
} as const;
