import { lazy, Suspense, useEffect, useState, type ComponentType } from "react";

import { Loading } from "./loading/Loading";

/** Most screens are there before anybody would notice a loader. */
function SlowLoading() {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), 300);
    return () => clearTimeout(timer);
  }, []);
  return isSlow ? <Loading /> : null;
}

/** A screen whose code loads when it first opens. */
export function lazyScreen<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
): ComponentType<Props> {
  const Screen = lazy(load);
  return function LazyScreen(props: Props) {
    return (
      <Suspense fallback={<SlowLoading />}>
        <Screen {...props} />
      </Suspense>
    );
  };
}
