import { lazy, Suspense, useState, type ComponentType, type ReactNode } from "react";

import { goBackOrHome } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";

import { ErrorBoundary } from "./ErrorBoundary";
import { SlowLoading } from "./loading/SlowLoading";

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

/** React's `lazy` remembers a failed load for good, so each failure is followed by a new one. */
function retryableLazy<Props extends object>(load: Load<Props>): () => ComponentType<Props> {
  function create(): ComponentType<Props> {
    return lazy(() =>
      load().catch((error: unknown) => {
        current = create();
        throw error;
      }),
    );
  }
  let current = create();
  return () => current;
}

interface LoadedProps<Props> {
  getComponent: () => ComponentType<Props>;
  props: Props;
  fallback?: ReactNode;
}

/** One attempt to load for each mount. */
function Loaded<Props extends object>({ getComponent, props, fallback }: LoadedProps<Props>) {
  const [Content] = useState(getComponent);
  return (
    <Suspense fallback={fallback}>
      <Content {...props} />
    </Suspense>
  );
}

/** A screen whose code loads when it first opens; `Waiting` stands there until then. */
export function lazyScreen<Props extends object>(
  load: Load<Props>,
  Waiting: ComponentType = SlowLoading,
): ComponentType<Props> {
  const getComponent = retryableLazy(load);
  return function LazyScreen(props: Props) {
    return (
      <ErrorBoundary onBack={goBackOrHome}>
        <Loaded getComponent={getComponent} props={props} fallback={<Waiting />} />
      </ErrorBoundary>
    );
  };
}

/** The same for a piece of a screen or dialog; use it in place of React's `lazy`. */
export function lazyComponent<Props extends object>(load: Load<Props>): ComponentType<Props> {
  const getComponent = retryableLazy(load);
  return function LazyComponent(props: Props) {
    return (
      <ErrorBoundary style={[classes("rounded-30"), { margin: "auto" }]}>
        <Loaded getComponent={getComponent} props={props} />
      </ErrorBoundary>
    );
  };
}
