import { Loading } from "./Loading";
import { useHasLasted } from "./useHasLasted";

/** For what is mostly there before anybody would notice a loader. */
export function SlowLoading() {
  return useHasLasted(300) ? <Loading /> : null;
}
