import { usePins } from "@/core/prompts/usePins";
import { BALANCE_FAILED, getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { modalShow } from "@/core/store/slices/chargePinModal";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { flash } from "@/core/utils/flash";

/** The gate before actions that cost pins. */
export function useChargePin() {
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector((state) => state.bluepinInfo.status === "failed");
  const balance = usePins();

  function open() {
    if (!hasFailed) return void dispatch(modalShow());
    // The member may well have enough.
    flash(BALANCE_FAILED);
    dispatch(getBluePinInfo());
  }

  return {
    /** Whether the member is short of so many pins. Before the balance has come, the server decides. */
    check: (pins: number) => hasFailed || (balance !== undefined && balance < pins),
    open,
  };
}
