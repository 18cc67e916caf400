/*
 * Draws the two halves of a keyword search: the field with its hint and spinner, and the list of
 * what was found. The state lives in `useKeywordSearch`: the field shows it and starts a request
 * through `submit`, and the `found` that comes out of a success is what the list takes. The list
 * knows nothing about its rows, so the screen supplies their ids and their drawing.
 */
import type { ReactElement } from "react";
import { ActivityIndicator, SectionList, type StyleProp, View, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { Search } from "@/ui/fields/Search";
import { useBottomInset } from "@/ui/modals/useBottomInset";

import type { Found, useKeywordSearch } from "./useKeywordSearch";

interface KeywordFieldProps {
  /**
   * Everything that the hook returns. The results must come from the same call of the hook, or
   * they won't follow this field.
   */
  search: ReturnType<typeof useKeywordSearch>;
  placeholder: string;
}

/**
 * Typing changes only the keyword; the request goes out when the keyboard submits. The hint for a
 * blank keyword therefore stays until the next submission, even while the user types.
 */
export function KeywordField({ search, placeholder }: KeywordFieldProps) {
  return (
    <>
      <View style={classes("px-30 pt-10 pb-20")}>
        <Search
          autoFocus
          placeholder={placeholder}
          returnKeyType="search"
          value={search.keyword}
          onChangeText={search.setKeyword}
          onSubmitEditing={search.submit}
        />
        {search.isMissing && <InvalidFeedback>검색어를 입력해주세요.</InvalidFeedback>}
      </View>
      {search.isPending && <ActivityIndicator color={palette.blue} style={classes("py-20")} />}
    </>
  );
}

interface KeywordResultsProps<Row> {
  found: Found<Row>;
  idOf: (row: Row) => Id;
  /**
   * `style` carries the line between rows, so the row has to apply it. The first row of each group
   * gets none.
   */
  renderRow: (
    row: Row,
    place: { isByRegion: boolean; style: StyleProp<ViewStyle> },
  ) => ReactElement;
  /**
   * Stays above the list when nothing was found, too.
   */
  header?: ReactElement;
  empty: ReactElement;
}

/** What a search found, in two groups. */
export function KeywordResults<Row>({
  found,
  idOf,
  renderRow,
  header,
  empty,
}: KeywordResultsProps<Row>) {
  // Room below the last row, so that it can scroll clear of the bottom inset.
  const paddingBottom = useBottomInset();
  // A group without rows is taken out here. Left in, it would still draw its heading, and the list
  // would not count as empty, so `empty` would never show.
  const sections = [
    { key: "키워드", isByRegion: false, data: found.keyword ?? [] },
    { key: "지역", isByRegion: true, data: found.distance ?? [] },
  ].filter(({ data }) => data.length > 0);

  return (
    <SectionList
      sections={sections}
      keyExtractor={(row) => String(idOf(row))}
      keyboardShouldPersistTaps="handled"
      stickySectionHeadersEnabled={false}
      contentContainerStyle={[classes("px-30"), { paddingBottom }]}
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      renderSectionHeader={({ section }) => (
        <View style={classes("flex-row align-center gap-14 pt-30 pb-6")}>
          <Base size={32} isBold role="heading">
            {section.key}
          </Base>
          <Base color={palette.gray200}>
            검색결과 <Base isBold>{section.data.length}</Base>개
          </Base>
        </View>
      )}
      renderItem={({ item, index, section: { isByRegion } }) =>
        renderRow(item, { isByRegion, style: index > 0 && classes("border-top-2 border-gray100") })
      }
    />
  );
}
