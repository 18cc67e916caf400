/*
 * Puts the whole festival page into one section list: the tabs are the list header, the keyword
 * chips are a sticky section header, and the goods are the rows. Choosing a chip changes the
 * keyword that the goods hook loads, and reaching the end of the list pulls the next page. Scroll
 * and layout events keep two measurements in refs, from which a choice decides whether to move the
 * page. The screen also connects the share button in its navigation header to the sheet inside the
 * tabs.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { Pressable, SectionList, useWindowDimensions, View } from "react-native";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { chunk } from "@/core/utils/lists";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { NewTab } from "@/ui/headers/NewTab";
import { RetryButton } from "@/ui/lists/RetryButton";
import type { ShareHandle } from "@/ui/share/ShareModal";

import { ALL_GOODS, goodsKeywordsQuery, useGoods } from "../goods/queries";
import { GoodsCardV2 } from "../shared/GoodsCardV2";
import type { GoodsItem } from "../types";
import { FestivalTabs } from "./FestivalTabs";
import { generateTotalRecords } from "./queries";
import { useBalanceRefresh } from "./useBalanceRefresh";

/**
 * The section list has no columns of its own, so each item is a row of up to two goods. Five goods
 * make rows of 2, 2 and 1.
 */
const inPairs = (goods: readonly GoodsItem[]) => chunk(goods, 2);

export default function Festival({ navigation }: RootScreenProps<"Festival">) {
  const { height } = useWindowDimensions();
  const list = useRef<SectionList<GoodsItem[]>>(null);
  const shareSheet = useRef<ShareHandle>(null);
  // The scroll position and the header's height are refs because only event handlers read them; as
  // state they would render the page again on each scroll event.
  const offset = useRef(0);
  // Equals the scroll position at which the chips become stuck to the top, and changes with the
  // height of the chosen tab.
  const bodyHeight = useRef(0);
  const [keywordId, setKeywordId] = useState<Id>(ALL_GOODS.id);
  const goods = useGoods(keywordId);

  useEffect(() => generateTotalRecords(), []);
  useBalanceRefresh();

  // A layout effect puts the custom header in place before the screen is painted. The sheet is
  // looked up when share is pressed, as its ref may still be empty when the header is set.
  useLayoutEffect(() => {
    const share = () => shareSheet.current?.setVisible(true);
    navigation.setOptions({ header: () => <NewTab navigation={navigation} share={share} /> });
  }, [navigation]);

  const scrollTo = (y: number, animated: boolean) =>
    list.current?.getScrollResponder()?.scrollTo({ y, animated });

  // With a body 3000 high, a page scrolled to 4200 jumps back to 3000, so the new goods start at
  // their first row. A page at 1000 stays where it is. The jump is not animated because the rows
  // are about to be replaced.
  function choose(id: Id) {
    if (offset.current > bodyHeight.current) scrollTo(bodyHeight.current, false);
    // Setting the same id again would change no state, so pressing the chosen chip resets the
    // goods instead.
    if (id === keywordId) goods.reset();
    else setKeywordId(id);
  }

  // Covers a failed load of the goods as well as of a following page; the retry button calls pull
  // in both cases.
  const hasFailed = goods.state === "failed" || goods.next === "failed";

  // The end of the list triggers a pull only while the next page is "waiting". In other states, a
  // failure included, scrolling starts nothing and the retry button is the way on.
  return (
    <SectionList
      ref={list}
      stickySectionHeadersEnabled
      showsVerticalScrollIndicator={false}
      sections={[{ data: inPairs(goods.rows) }]}
      keyExtractor={(_, row) => String(row)}
      ListHeaderComponent={
        <View onLayout={({ nativeEvent }) => (bodyHeight.current = nativeEvent.layout.height)}>
          <FestivalTabs shareRef={shareSheet} scrollToTop={() => scrollTo(0, true)} />
        </View>
      }
      renderSectionHeader={() => <GoodsHeading keywordId={keywordId} onChoose={choose} />}
      renderItem={({ item: pair }) => (
        <View style={classes("flex-row justify-between px-32 py-24 bg-white")}>
          {pair.map((item) => (
            <GoodsCardV2 key={item.goodsId} goods={item} />
          ))}
        </View>
      )}
      ListFooterComponent={
        // While the grid is empty the page keeps its length, so that the chips stay under the finger.
        <View style={{ minHeight: goods.state === "loading" ? height : vw(48) }}>
          {hasFailed && (
            <View style={classes("py-48 align-center")}>
              <RetryButton onPress={goods.pull} />
            </View>
          )}
        </View>
      }
      onScroll={({ nativeEvent }) => (offset.current = nativeEvent.contentOffset.y)}
      onEndReached={goods.next === "waiting" ? goods.pull : undefined}
    />
  );
}

function GoodsHeading({ keywordId, onChoose }: { keywordId: Id; onChoose: (id: Id) => void }) {
  // Until the keywords arrive, or if they fail to, the chip for all goods stands alone.
  const { data: keywords = [] } = useQuery(goodsKeywordsQuery());
  return (
    <View style={classes("px-32 py-24 gap-24 bg-white")}>
      <Base role="heading" size={44} isBold>
        토브린 pick 볼러템
      </Base>
      <View style={classes("flex-row flex-wrap gap-14")}>
        {[ALL_GOODS, ...keywords].map(({ id, name }) => (
          <Pressable
            key={id}
            role="radio"
            aria-checked={id === keywordId}
            style={classes(
              `nw-153 h-80 px-24 rounded-80 flex-center ${id === keywordId ? "bg-dark-blue" : "bg-gray700"}`,
            )}
            onPress={() => onChoose(id)}
          >
            <Base size={28} isBold color={palette.white}>
              {name}
            </Base>
          </Pressable>
        ))}
      </View>
    </View>
  );
}
