import { Component, lazy, Suspense, useState, type ComponentType, type ReactNode } from "react";
import { View } from "react-native";

import { goBack } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "./Base";
import { SlowLoading } from "./loading/SlowLoading";
import { ScaleButton } from "./ScaleButton";

interface BoundaryProps {
  retry: () => void;
  children: ReactNode;
}

/** A screen that can't load or draw takes nothing else of the app with it. */
class ScreenBoundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <View style={classes("flex flex-center gap-40 p-60 bg-white")}>
        <Base size={28} color={palette.gray200} style={classes("text-center lh-42")}>
          {"화면을 불러오지 못했어요.\n연결 상태를 확인하고 다시 시도해주세요."}
        </Base>
        <ScaleButton
          onPress={this.props.retry}
          style={classes("px-50 h-80 rounded-80 bg-blue flex-center")}
        >
          <Base size={28} isBold color={palette.white}>
            다시 시도
          </Base>
        </ScaleButton>
        <Base role="button" onPress={goBack} style={classes("text-underline")}>
          뒤로
        </Base>
      </View>
    );
  }
}

/** A screen whose code loads when it first opens; `Waiting` stands there until then. */
export function lazyScreen<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  Waiting: ComponentType = SlowLoading,
): ComponentType<Props> {
  let Screen = lazy(load);
  return function LazyScreen(props: Props) {
    const [attempt, setAttempt] = useState(0);
    function retry() {
      // What failed to load once stays failed.
      Screen = lazy(load);
      setAttempt(attempt + 1);
    }
    return (
      <ScreenBoundary key={attempt} retry={retry}>
        <Suspense fallback={<Waiting />}>
          <Screen {...props} />
        </Suspense>
      </ScreenBoundary>
    );
  };
}
