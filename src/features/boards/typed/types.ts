export type BoardType = "events" | "markets" | "publicity" | "competitions";

/** The whole board, or the posts of the member's region. */
export type ListOrder = "latest" | "location";

/** What the index hands to the list of its board. */
export interface TypedListProps {
  order: ListOrder;
  changeOrder: (next: ListOrder) => void;
  /** Asks the member to set a residence. */
  openLocationModal: () => void;
}
