/*
 * Picks the list component for a type of board and holds the state around it: the order in use and
 * whether the prompt for a residence is open. stateFor derives both from the stored location, at
 * first and again when that record changes, and the callbacks given to the list and the modal
 * change them in between.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState, type ComponentType } from "react";

import { navigate } from "@/core/navigation/navigate";
import { useUser } from "@/core/session/useAuth";
import { getUserLocations } from "@/core/store/slices/userLocation";
import { useAppDispatch } from "@/core/store/store";
import { LocationModal } from "@/features/posts/shared/LocationModal";
import { useUserLocation } from "@/features/posts/shared/useUserLocation";

import { CompetitionsShow } from "../competitions/CompetitionsShow";
import { EventsShow } from "../events/EventsShow";
import { MarketsShow } from "../market/MarketsShow";
import { PublicitiesShow } from "../publicity/PublicitiesShow";
import { hasResidence, stateFor } from "./residence";
import type { BoardType, ListOrder, TypedListProps } from "./types";

const lists: Record<BoardType, ComponentType<TypedListProps>> = {
  events: EventsShow,
  markets: MarketsShow,
  publicity: PublicitiesShow,
  competitions: CompetitionsShow,
};

/** Holds the order of a regional board, and asks for a residence where one is missing. */
export function TypedBoardIndex({ type }: { type: BoardType }) {
  const dispatch = useAppDispatch();
  const user = useUser();
  const isFocused = useIsFocused();
  const { location, whenKnown } = useUserLocation();
  // The location is kept next to what was derived from it, so a render can tell by comparison that
  // another record has arrived.
  const [state, setState] = useState({ location, ...stateFor(location, false) });

  // Every reload of the residence decides anew, whatever the member has picked.
  if (state.location !== location)
    setState({ location, ...stateFor(location, state.isPromptOpen) });

  // Asks for the residence on mounting and again whenever user changes, since the record belongs
  // to the member.
  useEffect(() => {
    dispatch(getUserLocations());
  }, [dispatch, user]);

  const showPrompt = (isPromptOpen: boolean) => setState((last) => ({ ...last, isPromptOpen }));

  // Going back to "latest" needs no residence and happens at once. "location" waits for whenKnown,
  // and a record without a dong leaves the order as it was and opens the prompt.
  function changeOrder(order: ListOrder) {
    if (order === "latest") return setState((last) => ({ ...last, order }));
    whenKnown((known) => {
      if (hasResidence(known)) setState((last) => ({ ...last, order }));
      else showPrompt(true);
    });
  }

  // The prompt is closed first, because isFocused merely hides it and it would show again on the
  // return to this screen.
  function editResidence() {
    showPrompt(false);
    navigate("UserLocationEdit");
  }

  const List = lists[type];
  return (
    <>
      <List
        order={state.order}
        changeOrder={changeOrder}
        openLocationModal={() => showPrompt(true)}
      />
      <LocationModal
        isVisible={state.isPromptOpen && isFocused}
        confirm={editResidence}
        cancel={() => showPrompt(false)}
      />
    </>
  );
}
