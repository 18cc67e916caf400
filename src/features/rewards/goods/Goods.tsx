/*
 * Shows the goods in two columns under a row of keyword tabs. The chosen keyword's id is the one
 * piece of state: it marks the tab, selects the query behind the list and serves as the list's
 * key, so a new keyword mounts a fresh list.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { PagedList } from "@/ui/lists/PagedList";
import { ScaleButton } from "@/ui/ScaleButton";

import { GoodsCardV2 } from "../shared/GoodsCardV2";
import { ALL_GOODS, goodsKeywordsQuery, useGoods } from "./queries";

export default function Goods() {
  // This entry is defined in the app, so the first list need not wait for the keywords to load.
  const [keywordId, setKeywordId] = useState<Id>(ALL_GOODS.id);
  // While these load, or if they fail, the row shows just the entry for all goods.
  const keywords = useQuery(goodsKeywordsQuery());
  const list = useGoods(keywordId);

  // Setting the same id again would change nothing in React, so a press on the current tab resets
  // the list instead.
  const onChangeKeyword = (id: Id) => (id === keywordId ? list.reset() : setKeywordId(id));

  return (
    <View style={classes("flex bg-white")}>
      <View role="tablist" style={classes("px-27 py-22 flex-row flex-wrap")}>
        {[ALL_GOODS, ...(keywords.data ?? [])].map(({ id, name }) => (
          <ScaleButton
            key={id}
            role="tab"
            aria-selected={id === keywordId}
            style={classes(
              `nw-153 h-80 m-5 px-16 rounded-10 flex-center ${id === keywordId ? "bg-dark-blue" : "bg-gray900"}`,
            )}
            onPress={() => onChangeKeyword(id)}
          >
            <Base size={28} isBold color={palette.white}>
              {name}
            </Base>
          </ScaleButton>
        ))}
      </View>
      <PagedList
        key={keywordId}
        list={list}
        numColumns={2}
        renderItem={({ item, index }) => (
          <GoodsCardV2 goods={item} style={classes(index % 2 ? "my-24 ml-auto" : "my-24")} />
        )}
        empty="등록된 굿즈가 없습니다."
        contentContainerStyle={classes("px-32")}
      />
    </View>
  );
}
