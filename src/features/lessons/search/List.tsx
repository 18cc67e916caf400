/*
 * Shows the lesson search as one scrolling list, with the filter and sort controls as its header
 * and the found lessons as cards. The filter is put together from the route's styleId and local
 * state for the rest, then handed to the controls and to useSearch. Changes come back through
 * changeFilter, which sends each field to the place that owns it, and the next render searches
 * with the result. Without lessons the list shows a skeleton, a failure with a retry, or an empty
 * notice, checked in that order.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { FlatList, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { EmptyIcon } from "@/ui/icons/EmptyIcon";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListSkeleton } from "@/ui/lists/ListSkeleton";
import { RefreshControl } from "@/ui/lists/RefreshControl";

import type { LessonTabs } from "../routes";
import { EmptyNotice } from "../shared/EmptyNotice";
import type { LessonFilter } from "./filter";
import { Filters } from "./Filters";
import { LessonCard } from "./LessonCard";
import { stylesQuery } from "./queries";
import { SortButton } from "./SortButton";
import { useSearch } from "./useSearch";

/** It is both a tab and a screen of the stack. */
interface ListProps {
  /**
   * Route and navigation are typed by the little that is used here, so the props of both
   * navigators can fit.
   */
  route: { params?: LessonTabs["List"] };
  navigation: { setParams: (params: { styleId: number | null }) => void };
}

export function List({ route, navigation }: ListProps) {
  // The style lives in the route, where the home tab sets it, too.
  const [choices, setChoices] = useState<Omit<LessonFilter, "styleId">>({ days: [] });
  // A new object on each render, which is harmless because useSearch encodes it to a string and
  // compares that.
  const filter = { ...choices, styleId: route.params?.styleId };
  const { lessons, isLoading, hasFailed, error, refetch } = useSearch(filter);
  const { data: styles } = useQuery(stylesQuery());

  function changeFilter({ styleId, ...others }: Partial<LessonFilter>) {
    // Undefined means the change does not concern the style, as with { days: [1] }. Null has to
    // pass, since it clears the style.
    if (styleId !== undefined) navigation.setParams({ styleId });
    // Merging into the latest state keeps the fields that did not change. The style was split off
    // above, so the route stays its single home.
    setChoices((before) => ({ ...before, ...others }));
  }

  return (
    <FlatList
      data={lessons}
      style={classes("bg-sky100")}
      contentContainerStyle={classes("pb-60")}
      keyboardShouldPersistTaps="handled"
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <LessonCard lesson={item} />}
      refreshControl={<RefreshControl onRefresh={() => refetch()} minRefreshTime={1000} />}
      ListHeaderComponent={
        <>
          <Filters filter={filter} styles={styles ?? []} onChange={changeFilter} />
          <SortButton chosen={filter.sort} onChoose={(sort) => changeFilter({ sort })} />
        </>
      }
      ListEmptyComponent={
        isLoading ? (
          <View style={classes("mx-30 px-28 rounded-24 bg-white overflow-hidden")}>
            <ListSkeleton rows={4} />
          </View>
        ) : hasFailed ? (
          <FailedNotice error={error} onRetry={() => void refetch()} />
        ) : (
          <EmptyNotice text="주변 볼링장에 등록된 레슨이 없습니다.">
            <EmptyIcon type="ball" fill={palette.blue} />
          </EmptyNotice>
        )
      }
    />
  );
}
