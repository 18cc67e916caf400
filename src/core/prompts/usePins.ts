import { useAppSelector } from "../store/store";

/** The pins that the member holds; undefined until they are known, which is neither none nor too few. */
export const usePins = (): number | undefined =>
  useAppSelector(({ bluepinInfo }) =>
    bluepinInfo.status === "known" ? bluepinInfo.totalBalance : undefined,
  );
