import { useEffect, useState } from "react";

import { Loading } from "./Loading";

/** For what is mostly there before anybody would notice a loader. */
export function SlowLoading() {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), 300);
    return () => clearTimeout(timer);
  }, []);
  return isSlow ? <Loading /> : null;
}
