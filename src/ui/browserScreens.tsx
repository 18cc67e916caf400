import { Component, type ReactNode } from "react";
import { Animated, View, type ViewProps } from "react-native";

interface ScreenProps extends ViewProps {
  /** 0 once another screen covers it and nothing slides any more. */
  activityState: number;
  children: ReactNode;
}

/** Neither drawn, laid out nor reached by the Tab key, but with its size. */
const covered: object = { contentVisibility: "hidden" };

/** `Animated` renders a component anew only if it can be given a ref. */
class BrowserScreen extends Component<ScreenProps> {
  override render() {
    const { activityState, style, pointerEvents, children } = this.props;
    return (
      <View style={[style, activityState === 0 && covered]} pointerEvents={pointerEvents}>
        {children}
      </View>
    );
  }
}

/**
 * metro.config.js gives the stacks these in place of react-native-screens, which takes a covered screen
 * out of the browser's layout: a list that is measured without a size loses its place and, as all of its
 * rows seem to be in view, loads itself to the end.
 */
export const Screen = Animated.createAnimatedComponent(BrowserScreen);
export const ScreenContainer = View;
