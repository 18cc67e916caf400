import type { ReactNode, Ref } from "react";

import type { ScrollReport } from "@/ui/lists/scrollPosition";

export interface UpsideDownHandle {
  toNewest(): void;
}

/** A list that opens at its end and grows at both, while what the reader looks at stays in place. */
export interface UpsideDownListProps<Row extends { id: string }> {
  ref?: Ref<UpsideDownHandle>;
  /** Newest first. */
  rows: Row[];
  renderRow: (row: Row, index: number) => ReactNode;
  /** Above the oldest row. */
  top: ReactNode;
  /** An offset of 0 is the newest end. */
  onScroll: (event: ScrollReport) => void;
  /** The oldest row comes near. */
  onOlder: () => void;
}
