import { useEffect, useState, type ComponentType, type ReactNode } from "react";

import { goBackOrHome } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";

import { ErrorBoundary } from "./ErrorBoundary";
import { SlowLoading } from "./loading/SlowLoading";

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

/** The components that have been loaded: they show at once the next time. */
const loaded = new WeakMap<object, object>();

type Outcome<Props> = { Content: ComponentType<Props> } | { error: unknown };

interface LoadedProps<Props> {
  load: Load<Props>;
  props: Props;
  fallback?: ReactNode;
}

/**
 * One attempt to load for each mount. React's `lazy` won't do: it remembers a failed load for good,
 * and `Suspense` holds the content back for 300 ms once its fallback has shown.
 */
function Loaded<Props extends object>({ load, props, fallback }: LoadedProps<Props>) {
  const [outcome, setOutcome] = useState(() => loaded.get(load) as Outcome<Props> | undefined);
  useEffect(() => {
    if (outcome) return;
    load().then(
      ({ default: Content }) => {
        loaded.set(load, { Content });
        setOutcome({ Content });
      },
      (error: unknown) => setOutcome({ error }),
    );
  }, [load, outcome]);

  if (!outcome) return fallback;
  if ("error" in outcome) throw outcome.error;
  return <outcome.Content {...props} />;
}

/** A screen whose code loads when it first opens; `Waiting` stands there until then. */
export function lazyScreen<Props extends object>(
  load: Load<Props>,
  Waiting: ComponentType = SlowLoading,
): ComponentType<Props> {
  return function LazyScreen(props: Props) {
    return (
      <ErrorBoundary onBack={goBackOrHome}>
        <Loaded load={load} props={props} fallback={<Waiting />} />
      </ErrorBoundary>
    );
  };
}

/** The same for a piece of a screen or dialog; use it in place of React's `lazy`. */
export function lazyComponent<Props extends object>(load: Load<Props>): ComponentType<Props> {
  return function LazyComponent(props: Props) {
    return (
      <ErrorBoundary style={[classes("rounded-30"), { margin: "auto" }]}>
        <Loaded load={load} props={props} />
      </ErrorBoundary>
    );
  };
}
