/*
 * Draws the rows in an inverted FlatList, so that the first row sits at the bottom and offset 0 is
 * the newest end. For the same reason the footer, which holds `top`, appears above the oldest row,
 * and the end that triggers onOlder is the upper one.
 */
import { useImperativeHandle, useRef } from "react";
import { FlatList } from "react-native";

import { classes } from "@/core/styles";

import type { UpsideDownListProps } from "./upsideDown";

export function UpsideDownList<Row extends { id: string }>({
  ref,
  rows,
  renderRow,
  top,
  onScroll,
  onOlder,
}: UpsideDownListProps<Row>) {
  const list = useRef<FlatList<Row>>(null);
  // The caller's ref gets this one method, not the FlatList itself.
  useImperativeHandle(ref, () => ({
    toNewest: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
  }));

  return (
    <FlatList
      ref={list}
      inverted
      data={rows}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => <>{renderRow(item, index)}</>}
      initialNumToRender={20}
      maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 20 }}
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={onScroll}
      onEndReachedThreshold={2}
      onEndReached={onOlder}
      contentContainerStyle={classes("pt-40 pb-30")}
      ListFooterComponent={<>{top}</>}
    />
  );
}
