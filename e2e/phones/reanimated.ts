/** Under Jest, Reanimated forgives what throws on a phone. This makes it as strict as there. */
import { jest } from "@jest/globals";

interface Worklet {
  __closure: Record<string, unknown>;
  __initData: { code: string; location: string };
}
type Hook = (worklet: Worklet, ...rest: unknown[]) => unknown;

/** Runs a worklet as the UI thread does: from its source, where only other worklets can be called. */
function mockUiThread({ __closure, __initData }: Worklet): (...values: unknown[]) => unknown {
  const captured = Object.entries(__closure).map(([name, value]) => {
    if (typeof value !== "function" || "__workletHash" in value) return [name, value];
    return [
      name,
      () => {
        throw new Error(`The worklet in ${__initData.location} calls "${name}", which is none.`);
      },
    ];
  });
  const compiled = (0, eval)(`(${__initData.code})`) as (...values: unknown[]) => unknown;
  return compiled.bind({ __closure: Object.fromEntries(captured) });
}

jest.mock("react-native-reanimated", () => {
  const real = jest.requireActual<Record<string, Hook>>("react-native-reanimated");
  const { useEffect } = jest.requireActual<typeof import("react")>("react");
  const hooks = ["useAnimatedStyle", "useAnimatedProps", "useDerivedValue", "useAnimatedReaction"];
  const strictHooks = hooks.map((name): [string, Hook] => [
    name,
    (worklet, ...rest) => {
      useEffect(() => void mockUiThread(worklet)(), []);
      return real[name]?.(worklet, ...rest);
    },
  ]);
  return { ...real, ...Object.fromEntries(strictHooks), __esModule: true };
});

interface CssManager {
  update(style: object): void;
}
interface AnimatedComponent {
  componentDidMount(): void;
  _CSSManager: CssManager;
  _cssStyle: object;
}

// The code that reads transitions and keyframes for a phone is skipped under Jest. The package is
// loaded from `lib/module`: hooking its `src` would silently do nothing.
jest.mock("react-native-reanimated/lib/module/css/native/proxy");
const { CSSManager } = jest.requireActual<{ CSSManager: new (view: object) => CssManager }>(
  "react-native-reanimated/lib/module/css/native",
);
const { prototype } = jest.requireActual<{ default: { prototype: AnimatedComponent } }>(
  "react-native-reanimated/lib/module/css/component/AnimatedComponent",
).default;
const { componentDidMount } = prototype;
let viewTag = 0;
prototype.componentDidMount = function () {
  componentDidMount.call(this);
  this._CSSManager = new CSSManager({ viewTag: ++viewTag, shadowNodeWrapper: {} });
  this._CSSManager.update(this._cssStyle);
};
