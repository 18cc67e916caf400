import { Component, type ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { queryClient } from "@/core/query";
import { classes } from "@/core/styles";

import { Base } from "./Base";
import { SlowLoading } from "./loading/SlowLoading";
import { ScaleButton } from "./ScaleButton";

interface ErrorBoundaryProps {
  /** Of the error page; it fills the screen by default. */
  style?: StyleProp<ViewStyle>;
  onError?: () => void;
  /** Runs before the children are mounted again. */
  onRetry?: () => void;
  /** Offers "뒤로" as well. */
  onBack?: () => void;
  children: ReactNode;
}

interface ErrorBoundaryState {
  status: "ok" | "loadFailed" | "crashed" | "retrying";
}

/** The bundler's error for a script that could not be downloaded. */
const isLoadError = (error: unknown) =>
  error instanceof Error && error.name === "AsyncRequireError";

/**
 * The cached answer that a screen threw on would make it throw again. Queries that other screens still
 * show are refetched, not removed, so that those screens keep their content.
 */
async function renewCache(): Promise<void> {
  queryClient.removeQueries({ predicate: (query) => query.getObserversCount() === 0 });
  await queryClient.refetchQueries({ type: "active" });
}

/** Shows an error page with "다시 시도" in place of children that fail to load or to render. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state: ErrorBoundaryState = { status: "ok" };

  static getDerivedStateFromError(error: unknown): ErrorBoundaryState {
    return { status: isLoadError(error) ? "loadFailed" : "crashed" };
  }

  override componentDidCatch() {
    this.props.onError?.();
  }

  private async retry() {
    if (this.state.status === "crashed") {
      this.setState({ status: "retrying" });
      await renewCache();
    }
    this.props.onRetry?.();
    this.setState({ status: "ok" });
  }

  override render() {
    const { status } = this.state;
    const { style = classes("flex"), onBack, children } = this.props;
    if (status === "ok") return children;
    if (status === "retrying") return <SlowLoading />;
    return (
      <View role="alert" style={[classes("flex-center gap-40 p-60 bg-white"), style]}>
        <Base size={28} color={palette.gray200} style={classes("text-center lh-42")}>
          {status === "loadFailed"
            ? "화면을 불러오지 못했어요.\n연결 상태를 확인하고 다시 시도해주세요."
            : "화면을 불러오지 못했어요.\n예상하지 못한 문제가 생겼어요."}
        </Base>
        <ScaleButton
          onPress={() => void this.retry()}
          style={classes("px-50 h-80 rounded-80 bg-blue flex-center")}
        >
          <Base size={28} isBold color={palette.white}>
            다시 시도
          </Base>
        </ScaleButton>
        {onBack && (
          <Base role="button" onPress={onBack} style={classes("text-underline")}>
            뒤로
          </Base>
        )}
      </View>
    );
  }
}
