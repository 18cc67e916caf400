/*
 * Draws records under a year picker, with pull to refresh and a message for an empty list. The
 * records arrive already narrowed: picking a year only calls the parent, which passes another
 * list. The cards' hook supplies the row renderer, the detail modal and the record last tapped,
 * whose practice id goes on to the settings. One modal of each kind thus serves all rows.
 */
import { FlashList } from "@shopify/flash-list";
import { useRef } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Picker } from "@/ui/fields/Picker";
import { EmptyIcon } from "@/ui/icons/EmptyIcon";
import { RefreshControl } from "@/ui/lists/RefreshControl";

import { useRecordCards } from "../games/useRecordCards";
import { recordKey } from "../shared/score";
import type { ScoreRecord } from "../types";
import { PracticeSettings, type PracticeSettingsHandle } from "./PracticeSettings";

interface RecordListProps {
  records: ScoreRecord[];
  /**
   * Must contain the chosen year, or the picker has no item for its value. The records screen
   * ensures this by handing that year to yearsOf.
   */
  years: string[];
  year: string;
  changeYear: (year: string) => void;
  onRefresh: () => Promise<unknown>;
}

export function RecordList({ records, years, year, changeYear, onRefresh }: RecordListProps) {
  const settings = useRef<PracticeSettingsHandle>(null);
  // A card stores its record as selected and then calls this in the same press, so pgr_seq follows
  // with the next render. The ref is read at the press, as it is still null during the first
  // render.
  const { selected, renderCard, detailModal } = useRecordCards(() => settings.current?.open());

  // The modals stand beside the list, so a row that is recycled while scrolling does not take them
  // along.
  return (
    <>
      <FlashList
        data={records}
        keyExtractor={recordKey}
        renderItem={renderCard}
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
      {detailModal}
      <PracticeSettings ref={settings} pgr_seq={selected?.pgr_seq} />
    </>
  );
}

/**
 * Also appears when only the chosen tab and year have no records.
 */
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
