/** What the mounted app shows, and what a phone would make of it. */
import { jest } from "@jest/globals";
import { screen } from "@testing-library/react-native/pure";
import { StyleSheet, type TextInputProps, type ViewProps } from "react-native";

type View = typeof screen.container;

export const allViews = () => screen.container.queryAll(() => true);

/** The texts of the screen in front, a line each: those beneath it are hidden from screen readers. */
export function shownText(view: View | string = screen.container): string {
  if (typeof view === "string") return view;
  const { style, "aria-hidden": isHidden } = view.props as ViewProps;
  if (isHidden || StyleSheet.flatten(style)?.display === "none") return "";
  if (view.type === "TextInput") {
    const field = view.props as TextInputProps;
    const label = field["aria-label"] ?? field.accessibilityLabel;
    return [label, field.placeholder, field.value ?? field.defaultValue].join("\n");
  }
  const parts = view.children.map((child) => shownText(child)).filter(Boolean);
  return parts.join(view.type === "Text" ? "" : "\n");
}

const wrappers = /^(Component|View|Text|ScrollViewMock|Animated\w*)$/i;

/** A view by its type and the components that made it, the nearest first. */
export function nameOf(view: View): string {
  const names: string[] = [];
  let fiber = view.unstable_fiber?._debugOwner;
  while (fiber && names.length < 3) {
    const { name } = (fiber.type ?? {}) as { name?: string };
    if (name && !wrappers.test(name)) names.push(name);
    fiber = fiber._debugOwner;
  }
  return [view.type, ...names].join(" in ");
}

const measured = new WeakSet<View>();

/** Nothing is measured here, so a view that waits for its size is told one, once. */
export function layOut(): void {
  const event = { nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 600 } }, persist() {} };
  for (const view of allViews()) {
    const { onLayout } = view.props as { onLayout?: (event: object) => void };
    if (!onLayout || measured.has(view)) continue;
    measured.add(view);
    onLayout(event);
  }
}

const isSideways = ({ type, props }: View) => type === "RCTScrollView" && Boolean(props.horizontal);

/** Whether a sideways swipe over a view turns a page or moves a carousel. */
function isInPages({ parent }: View): boolean {
  if (!parent) return false;
  const isPager = parent.type === "RNCViewPager" || isSideways(parent);
  return (isPager && parent.props.scrollEnabled !== false) || isInPages(parent);
}

/** The sideways scrollers that cannot be moved on Android, as the pages around them take every swipe. */
export const stuckScrollers = (): string[] =>
  allViews()
    .filter((view) => isSideways(view) && !view.props.nestedScrollEnabled && isInPages(view))
    .map(
      (view) => `${nameOf(view)} needs nestedScrollEnabled: the pages around it take its swipes`,
    );

const knownStyles = jest.requireActual<{
  default: Record<string, { process?: (value: unknown) => unknown }>;
}>("react-native/Libraries/Components/View/ReactNativeStyleAttributes").default;

function isReadable(name: string, value: unknown): boolean {
  // The stack of screens sets "visibility" for browsers, everywhere.
  if (value === undefined || value === null || name === "visibility") return true;
  const known = knownStyles[name];
  if (!known || Number.isNaN(value)) return false;
  if (typeof value === "string" && /NaN|calc\(|^fixed$/.test(value)) return false;
  return !known.process || (known.process(value) ?? undefined) !== undefined;
}

/** The styles that a phone doesn't know or can't read. */
export function unreadableStyles(): string[] {
  return allViews()
    .filter(({ type }) => !/^(RNSVG|ViewManager)/.test(type))
    .flatMap(({ type, props }) =>
      Object.entries(StyleSheet.flatten((props as ViewProps).style) ?? {})
        .filter(([name, value]) => !isReadable(name, value))
        .map(([name, value]) => `${type} has the style ${name}: ${JSON.stringify(value)}`),
    );
}
