import { modalShow } from "@/core/store/slices/chargePinModal";
import { useAppDispatch, useAppSelector } from "@/core/store/store";

/** The gate before actions that cost pins. */
export function useChargePin() {
  const dispatch = useAppDispatch();
  const balance = useAppSelector((state) => state.bluepinInfo.totalBalance);

  return {
    /** Whether the member is short of so many pins. */
    check: (pins: number) => balance < pins,
    open: () => void dispatch(modalShow()),
  };
}
