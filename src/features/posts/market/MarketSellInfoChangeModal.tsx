/*
 * Lists the sale statuses as radio rows and saves the one pressed at once, without a confirm
 * button. The current status comes from the parent, so the mark moves only when the parent passes
 * a new one after `refresh`.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { BottomModal } from "@/ui/modals/BottomModal";
import { Touch } from "@/ui/Touch";

import { useChangeSaleStatus } from "./queries";
import { SALE_STATUSES, saleBadgeOf, type SaleStatus } from "./sale";

interface MarketSellInfoChangeModalProps {
  post_idx: Id;
  /**
   * May be text such as "1", hence the `Number(status)` before it is compared with a row.
   */
  status: number | string;
  isOpen: boolean;
  refresh: () => void;
  close: () => void;
}

/** The sheet in which the author marks an offer as on sale, reserved or sold. */
export function MarketSellInfoChangeModal({
  post_idx,
  status,
  isOpen,
  refresh,
  close,
}: MarketSellInfoChangeModalProps) {
  const changeStatus = useChangeSaleStatus(post_idx, refresh);

  // Closes only on success; after a failure the sheet stays open for another try.
  const pick = (next: SaleStatus) => changeStatus.mutate(next, { onSuccess: close });

  return (
    <BottomModal isVisible={isOpen} onCancel={close} label="판매상태">
      <View style={classes("nh-500 px-40")}>
        <View
          style={[
            classes("w-80 h-5 rounded-5 my-30 align-self-center"),
            { backgroundColor: "#BFBFBF" },
          ]}
        />
        {SALE_STATUSES.map((row) => (
          <Touch
            key={row}
            role="radio"
            aria-checked={row === Number(status)}
            style={classes(`h-130 flex-center ${row > 0 ? "border-top-2 border-gray100" : ""}`)}
            onPress={() => pick(row)}
          >
            <Base size={30} isBold={row === Number(status)}>
              {saleBadgeOf(row).label}
            </Base>
          </Touch>
        ))}
      </View>
    </BottomModal>
  );
}
