/**
 * For the sake of old apps, React Native lays some styles out otherwise than a browser does. This lays the
 * mounted views out with its own engine, with and without those quirks, and names what differs: it would
 * look wrong on a phone. Texts only get a rough size, the same in both.
 */
import { Dimensions, StyleSheet, type ViewProps, type ViewStyle } from "react-native";
import type { screen } from "@testing-library/react-native/pure";
import * as yoga from "yoga-layout/load";

import { nameOf } from "./views.ts";

type View = typeof screen.container;
type Style = Record<string, unknown>;
type Box = [left: number, top: number, width: number, height: number];

const loading = yoga.loadYoga();
const { Edge } = yoga;

const edges: [suffix: string, yoga.Edge][] = [
  ["", Edge.All],
  ["Horizontal", Edge.Horizontal],
  ["Vertical", Edge.Vertical],
  ["Left", Edge.Left],
  ["Top", Edge.Top],
  ["Right", Edge.Right],
  ["Bottom", Edge.Bottom],
];

/** By style: the engine's setter, and its numbers for the words of the style. */
const keywords: Record<string, [setter: string, numbers: object]> = {
  alignContent: ["setAlignContent", yoga.Align],
  alignItems: ["setAlignItems", yoga.Align],
  alignSelf: ["setAlignSelf", yoga.Align],
  display: ["setDisplay", yoga.Display],
  flexDirection: ["setFlexDirection", yoga.FlexDirection],
  flexWrap: ["setFlexWrap", yoga.Wrap],
  justifyContent: ["setJustifyContent", yoga.Justify],
  overflow: ["setOverflow", yoga.Overflow],
  position: ["setPositionType", yoga.PositionType],
};
const amounts =
  "width height minWidth minHeight maxWidth maxHeight flex flexGrow flexShrink flexBasis aspectRatio";

const capitalized = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

function applyStyle(node: yoga.Node, style: Style): void {
  const setters = node as unknown as Record<string, (...values: unknown[]) => void>;
  const set = (setter: string, ...values: unknown[]) => {
    if ((values.at(-1) ?? undefined) !== undefined) setters[setter]?.call(node, ...values);
  };
  for (const name of amounts.split(" ")) set(`set${capitalized(name)}`, style[name]);
  for (const [name, [setter, numbers]] of Object.entries(keywords)) {
    const word = String(style[name]).split("-").map(capitalized).join("");
    set(setter, (numbers as Record<string, number>)[word]);
  }
  for (const [suffix, edge] of edges) {
    set("setMargin", edge, style[`margin${suffix}`]);
    set("setPadding", edge, style[`padding${suffix}`]);
    set("setBorder", edge, style[`border${suffix}Width`]);
    set("setPosition", edge, style[suffix.toLowerCase()]);
  }
  set("setGap", yoga.Gutter.All, style.gap);
}

interface AnimatedViewProps extends ViewProps {
  jestInlineStyle?: ViewProps["style"];
  jestAnimatedStyle?: { value: ViewStyle };
}

/** The style that a view has on a phone: some of it stands in native code, or comes by other props. */
function styleOf({ type, props, parent }: View): Style {
  // Under Jest, Reanimated keeps its styles beside that of the view.
  const { style, jestInlineStyle, jestAnimatedStyle } = props as AnimatedViewProps;
  const own = { ...StyleSheet.flatten([style, jestInlineStyle, jestAnimatedStyle?.value]) };
  if (parent?.type === "RCTScrollView") {
    const { horizontal, contentContainerStyle } = parent.props;
    const flexDirection = horizontal ? "row" : "column";
    return { flexDirection, ...StyleSheet.flatten<ViewStyle>(contentContainerStyle) };
  }
  if (type === "RCTScrollView") {
    const flexDirection = props.horizontal ? "row" : "column";
    return { flexGrow: 1, flexShrink: 1, flexDirection, ...own, overflow: "scroll" };
  }
  if (type === "KeyboardProvider") return { flex: 1 };
  if (/^(Modal|RNSFullWindowOverlay)$/.test(type)) {
    const { width, height } = Dimensions.get("window");
    return { position: "absolute", width, height };
  }
  return own;
}

const textOf = (node: View | string): string =>
  typeof node === "string" ? node : node.children.map(textOf).join("");

function measureText(view: View, style: Style): yoga.MeasureFunction {
  const size = Number(style.fontSize ?? 14);
  const lineHeight = Number(style.lineHeight ?? size * 1.2);
  const length = Math.max(textOf(view).length, 1) * size * 0.8;
  const mostLines = Number(view.props.numberOfLines ?? 0) || Infinity;
  return (room, mode) => {
    const width =
      mode === yoga.MeasureMode.Undefined ? length : Math.min(length, Math.max(room, size));
    return { width, height: Math.min(Math.ceil(length / width), mostLines) * lineHeight };
  };
}

/** What a screen covers was laid out when it was in front. */
const isCovered = ({ parent, props }: View) =>
  parent?.type === "RNSScreen" && Boolean(props["aria-hidden"]);

const isLaidOut = (node: View | string): node is View =>
  typeof node !== "string" &&
  !isCovered(node) &&
  !/RefreshControl|^RNSVG(?!SvgView)/.test(node.type);

const describe = (box: number[]) => {
  const [left, top, width, height] = box.map(Math.round);
  return `${width} × ${height} at ${left}, ${top}`;
};

/** The views that stand elsewhere on a phone than in a browser, or have another size. */
export async function quirks(container: View): Promise<string[]> {
  const { Config, Node } = await loading;
  const { width, height } = Dimensions.get("window");
  const config = Config.create();
  const nodes = new Map<View, yoga.Node>();

  function build(view: View): yoga.Node {
    const node = Node.createWithConfig(config);
    const style = styleOf(view);
    applyStyle(node, style);
    if (/^Text(Input)?$/.test(view.type)) node.setMeasureFunc(measureText(view, style));
    else view.children.filter(isLaidOut).forEach((child, at) => node.insertChild(build(child), at));
    nodes.set(view, node);
    return node;
  }
  const root = build(container);
  root.setWidth(width);
  root.setHeight(height);

  function boxesWith(errata: yoga.Errata): Box[] {
    config.setErrata(errata);
    root.calculateLayout(width, height);
    return [...nodes.values()].map((node) => {
      const box = node.getComputedLayout();
      return [box.left, box.top, box.width, box.height];
    });
  }
  const onPhones = boxesWith(yoga.Errata.All);
  const inBrowsers = boxesWith(yoga.Errata.None);
  root.freeRecursive();
  config.free();

  const found = [...nodes.keys()].flatMap((view, index) => {
    const phone = onPhones[index] ?? [];
    const browser = inBrowsers[index] ?? [];
    if (phone.every((length, side) => Math.abs(length - (browser[side] ?? 0)) <= 2)) return [];
    return `${nameOf(view)}: ${describe(phone)}, in a browser ${describe(browser)}`;
  });
  return [...new Set(found)];
}
