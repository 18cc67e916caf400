import { useRef, useState } from "react";

import type { ScoreRecord } from "../types";
import { MyRecordCard } from "./MyRecordCard";
import { RecordDetailModal, type RecordDetailHandle } from "./RecordDetailModal";

/** The cards of a list of records, and the one detail modal that they share. */
export function useRecordCards(openSettings: () => void) {
  /** Kept after a dialog closes, so that it has content while it fades out. */
  const [selected, setSelected] = useState<ScoreRecord>();
  const detail = useRef<RecordDetailHandle>(null);

  const renderCard = ({ item }: { item: ScoreRecord }) => (
    <MyRecordCard
      game={item}
      onDetail={() => {
        setSelected(item);
        detail.current?.setVisible(true);
      }}
      onSettings={() => {
        setSelected(item);
        openSettings();
      }}
    />
  );
  return { selected, renderCard, detailModal: <RecordDetailModal ref={detail} game={selected} /> };
}
