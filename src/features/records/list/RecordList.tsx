import { FlashList } from "@shopify/flash-list";
import { useRef, useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Picker } from "@/ui/fields/Picker";
import { EmptyIcon } from "@/ui/icons/EmptyIcon";
import { RefreshControl } from "@/ui/lists/RefreshControl";

import { MyRecordCard } from "../games/MyRecordCard";
import { type RecordDetailHandle, RecordDetailModal } from "../games/RecordDetailModal";
import { recordKey } from "../shared/score";
import type { ScoreRecord } from "../types";
import { PracticeSettings, type PracticeSettingsHandle } from "./PracticeSettings";

interface RecordListProps {
  records: ScoreRecord[];
  years: string[];
  year: string;
  changeYear: (year: string) => void;
  onRefresh: () => Promise<unknown>;
}

export function RecordList({ records, years, year, changeYear, onRefresh }: RecordListProps) {
  /** Kept after a dialog closes, so that it has content while it fades out. */
  const [selected, setSelected] = useState<ScoreRecord>();
  const detail = useRef<RecordDetailHandle>(null);
  const settings = useRef<PracticeSettingsHandle>(null);

  return (
    <>
      <FlashList
        data={records}
        keyExtractor={recordKey}
        renderItem={({ item }) => (
          <MyRecordCard
            game={item}
            onDetail={() => {
              setSelected(item);
              detail.current?.setVisible(true);
            }}
            onSettings={() => {
              setSelected(item);
              settings.current?.open();
            }}
          />
        )}
        refreshControl={<RefreshControl onRefresh={onRefresh} />}
        maintainVisibleContentPosition={{ disabled: true }}
        showsVerticalScrollIndicator={false}
        ListHeaderComponent={
          <View style={classes("align-center py-10")}>
            <Picker
              placeholder={null}
              boldable={false}
              fontSize={28}
              items={years.map((value) => ({ label: value, value }))}
              value={year}
              onChange={changeYear}
              style={{ input: classes("w-160 h-90 pl-20 border-bottom-0") }}
            />
          </View>
        }
        ListEmptyComponent={<Empty />}
      />
      <RecordDetailModal ref={detail} game={selected} />
      <PracticeSettings ref={settings} pgr_seq={selected?.pgr_seq} />
    </>
  );
}

function Empty() {
  return (
    <View style={classes("align-center pt-160")}>
      <View style={classes("w-200 h-200 mb-40 rounded-100 flex-center bg-white")}>
        <EmptyIcon type="logo" fill={palette.gray200} />
      </View>
      <Base size={30} isBold color={palette.gray200}>
        현재 등록된 기록이 없습니다.
      </Base>
      <Base size={26} color={palette.gray200} style={classes("mt-12")}>
        새로운 기록을 등록해주세요!
      </Base>
    </View>
  );
}
