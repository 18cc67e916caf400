import { createContext, use, useState, type ReactNode, type Ref } from "react";
import { View, type ScrollView, type ScrollViewProps } from "react-native";

import { classes, vw } from "@/core/styles";
import { KeyboardFooter, KeyboardScrollView } from "@/platform/keyboard";

export interface FormFrameProps {
  /** Stays at the bottom, and above the keyboard: the submit button. It pads for the home bar itself. */
  footer?: ReactNode;
  /** What stays visible under the focused field, in design units; by default room for its error. */
  clearance?: number;
}

type FormScrollViewProps = ScrollViewProps & { ref?: Ref<ScrollView> };

const Spacing = createContext({ clearance: 0, footerHeight: 0 });

/** A page of fields that fills its screen and keeps the focused field above the keyboard. */
export function FormPage({ footer, clearance, ...scroll }: FormFrameProps & FormScrollViewProps) {
  return (
    <FormFrame footer={footer} clearance={clearance}>
      <FormScrollView {...scroll} />
    </FormFrame>
  );
}

/** What `FormPage` and `FormList` share: a `FormScrollView` above a footer. */
export function FormFrame({
  footer,
  clearance = 100,
  children,
}: FormFrameProps & { children: ReactNode }) {
  const [footerHeight, setFooterHeight] = useState(0);
  return (
    <View style={classes("flex")}>
      <Spacing value={{ clearance: vw(clearance), footerHeight: footer ? footerHeight : 0 }}>
        {children}
      </Spacing>
      {footer ? (
        <KeyboardFooter onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}>
          {footer}
        </KeyboardFooter>
      ) : null}
    </View>
  );
}

export function FormScrollView(props: FormScrollViewProps) {
  return <KeyboardScrollView keyboardShouldPersistTaps="handled" {...props} {...use(Spacing)} />;
}
