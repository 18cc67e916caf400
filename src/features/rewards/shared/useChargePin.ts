import { BALANCE_FAILED, getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { modalShow } from "@/core/store/slices/chargePinModal";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { flash } from "@/core/utils/flash";

/** The gate before actions that cost pins. */
export function useChargePin() {
  const dispatch = useAppDispatch();
  const { totalBalance, status } = useAppSelector((state) => state.bluepinInfo);

  function open() {
    if (status !== "failed") return void dispatch(modalShow());
    // The member may well have enough.
    flash(BALANCE_FAILED);
    dispatch(getBluePinInfo());
  }

  return {
    /** Whether the member is short of so many pins. */
    check: (pins: number) => totalBalance < pins,
    open,
  };
}
