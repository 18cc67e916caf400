import { useEffect, useRef } from "react";

import { queryClient } from "../query";
import { loginAsync } from "../store/slices/auth";
import { useAppDispatch, useAppSelector } from "../store/store";
import { onForeground } from "../useForeground";

/** In ms: a server may answer everything but the question who the member is. */
const PAUSE = 10_000;

/**
 * A login that is kept on the phone, but got no answer at the start, is tried again when the app returns
 * and when a request gets through.
 */
export function useCutOffLogin(): void {
  const dispatch = useAppDispatch();
  const { token, user, isRestoring } = useAppSelector(({ auth }) => auth);
  const isCutOff = token !== "" && !user && !isRestoring;
  const lastTry = useRef(0);

  useEffect(() => {
    if (!isCutOff) return;
    function tryAgain() {
      lastTry.current = Date.now();
      dispatch(loginAsync.request(token));
    }
    const stopReturns = onForeground(tryAgain);
    const stopWatching = queryClient.getQueryCache().subscribe((event) => {
      const isAnswer =
        event.type === "updated" && event.action.type === "success" && !event.action.manual;
      if (isAnswer && Date.now() - lastTry.current > PAUSE) tryAgain();
    });
    return () => {
      stopReturns();
      stopWatching();
    };
  }, [isCutOff, token, dispatch]);
}
