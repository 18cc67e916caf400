/*
 * Shows the market list and leads a member from the write button to the editor. The steps are
 * nested callbacks: the write gate comes first, then the member's location, then the choice of a
 * region, whose id goes to the editor. A member without a residence is sent to the location modal
 * that the parent opens, and the path ends there.
 */
import { useState } from "react";

import { BOARD_ID } from "@/core/boards";
import { haptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import type { Id } from "@/core/wire";
import { BuyCard } from "@/features/posts/shared/BuyCard";
import { SelectLocationModal } from "@/features/posts/shared/SelectLocationModal";
import { useUserLocation } from "@/features/posts/shared/useUserLocation";
import { useWriteGate } from "@/features/posts/shared/writeGate";

import { hasResidence } from "../typed/residence";
import { TypedList } from "../typed/TypedList";
import type { TypedListProps } from "../typed/types";

export function MarketsShow({ order, changeOrder, openLocationModal }: TypedListProps) {
  const asWriter = useWriteGate({ isMarket: true });
  const { whenKnown } = useUserLocation();
  const [isChoosingRegion, setChoosingRegion] = useState(false);

  // The feedback comes at once on the tap, before the gate or the location has answered.
  function write() {
    void haptics.impact("light");
    asWriter(() =>
      whenKnown((location) =>
        hasResidence(location) ? setChoosingRegion(true) : openLocationModal(),
      ),
    );
  }

  // Runs when a region is confirmed. The modal is closed before navigating, so it does not stay
  // open behind the editor.
  function openEditor(locationCenterId: Id) {
    setChoosingRegion(false);
    navigate("PostsCreate", { board_idx: BOARD_ID.MARKET, locationCenterId });
  }

  return (
    <>
      <TypedList
        type="markets"
        order={order}
        changeOrder={changeOrder}
        banner="MARKET_LIST_TOP"
        onSearch={() => navigate("BuysSearch")}
        onWrite={write}
        renderItem={({ item }) => <BuyCard post={item} />}
      />
      <SelectLocationModal
        isVisible={isChoosingRegion}
        confirm={openEditor}
        cancel={() => setChoosingRegion(false)}
      />
    </>
  );
}
