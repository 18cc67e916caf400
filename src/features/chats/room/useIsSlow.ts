import { useHasLasted } from "@/ui/loading/useHasLasted";

/** True once something has lasted for half a second, so that quick sends show no indicator. */
export const useIsSlow = (isRunning: boolean) => useHasLasted(500, isRunning);
