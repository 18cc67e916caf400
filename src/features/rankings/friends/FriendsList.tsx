/*
 * Lists the friends in rows of equal height and keeps the scale beside them in step. The list and
 * the scale share one number, `topRow`: it starts at the row where the list is to open, and
 * scrolling then updates it. Position and row number are converted into each other by `rowHeight`,
 * which also sets the height of each row, so all three uses have to agree. A row opens the
 * member's page when pressed.
 */
import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { useRef, useState } from "react";
import { Pressable, View } from "react-native";

import type { FriendRank } from "@/core/friends/types";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { picture } from "@/core/utils/images";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";

import { ChangeArrow } from "../drawings";
import { oneDecimal } from "../rules";
import { openingRow, ROW_HEIGHT } from "./band";
import { Scale } from "./Scale";

/** In whole points: the list rounds what it measures, which would add up over many rows. */
const rowHeight = () => Math.floor(vw(ROW_HEIGHT));

/** The rows, opened at the own one, and the scale that follows their scrolling. */
export function FriendsList({ rows }: { rows: FriendRank[] }) {
  // Needed for the opening scroll, which goes through the list's own method rather than through a
  // prop.
  const list = useRef<FlashListRef<FriendRank>>(null);
  // Starts at the opening row and not at 0, so the band is right before the first scroll event
  // arrives.
  const [topRow, setTopRow] = useState(() => openingRow(rows));

  function scrollToOwnRow() {
    // With 20 rows and the own one at index 9 the list opens at row 6, an offset of six row
    // heights. The padding of 10 is left out of the sum, so it shows as a gap above that row.
    list.current?.scrollToOffset({ offset: openingRow(rows) * rowHeight(), animated: false });
  }

  // The list scrolls inside the page's ScrollView, which Android allows just with
  // `nestedScrollEnabled`. Rounding makes a row count as the top one until half of it is hidden:
  // an offset of 6.4 rows gives 6, and 6.5 gives 7. A bounce can report rows outside the list,
  // which `bandOf` brings back into range.
  return (
    <View style={classes("flex")}>
      <FlashList
        ref={list}
        testID="friends"
        data={rows}
        keyExtractor={({ member_idx }) => member_idx}
        renderItem={({ item }) => <FriendRow row={item} />}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={classes("py-10")}
        scrollEventThrottle={100}
        onLoad={scrollToOwnRow}
        onScroll={({ nativeEvent }) =>
          setTopRow(Math.round(nativeEvent.contentOffset.y / rowHeight()))
        }
      />
      <Scale rows={rows} topRow={topRow} />
    </View>
  );
}

/**
 * FlashList reuses its cells for other rows, so this component derives everything from `row` and
 * keeps no state.
 */
function FriendRow({ row }: { row: FriendRank }) {
  const { member_idx, average } = row;
  // A missing place becomes 0: the row is dimmed, shows "-" and leaves out the change.
  const place = Number(row.ranking ?? 0);
  return (
    <Pressable
      role="button"
      style={[
        { height: rowHeight() },
        classes(`justify-center ${row.is_me === "T" ? "bg-pink50" : ""}`),
      ]}
      onPress={() => navigate("MembersShow", { member_idx })}
    >
      <View style={classes(`flex-row ${place ? "" : "opacity-0.3"}`)}>
        <View style={classes("w-116 flex-center")}>
          <Base size={40} isBold style={classes("font-italic lh-50 px-6")}>
            {place || "-"}
          </Base>
          {place > 0 && (
            <View style={classes("flex-row flex-center gap-4 nw-46 h-20 px-6 rounded-10 bg-white")}>
              <Change places={row.rankingInc} />
            </View>
          )}
        </View>
        <View style={classes("flex-row align-center w-440 h-88 pl-8 pr-28 rounded-44 bg-white")}>
          <Picture
            source={picture(row)}
            fallback={picture()}
            style={classes("w-72 h-72 rounded-36")}
          />
          <View style={classes("flex mx-14")}>
            <Base size={28} isBold numberOfLines={1} style={classes("lh-36")}>
              {row.nick_name}
              {row.member_name ? <Base size={18}>({row.member_name})</Base> : null}
            </Base>
            {row.tier ? (
              <Base size={18} color={palette.gray700}>
                {row.tier}
              </Base>
            ) : null}
          </View>
          <View style={classes("align-flex-end")}>
            <Base size={28} isBold color={scoreColor(average)} style={classes("lh-36")}>
              {oneDecimal(average)}
            </Base>
            <Base size={20} color={palette.gray700}>
              {row.game_count}G
            </Base>
          </View>
        </View>
      </View>
    </Pressable>
  );
}

function Change({ places }: { places?: number | null }) {
  // The comparisons are strict because the cases differ: undefined means nothing is known and
  // draws nothing, 0 draws the dash, and null means a new entry.
  if (places === undefined) return null;
  if (places === 0) return <View style={classes("w-12 h-2 bg-black")} />;
  // Here `places` is null or a nonzero number. Null gives a red "new" without an arrow; -3 gives
  // the downward arrow and a 3, as the sign is told by the arrow alone.
  return (
    <>
      {places !== null && <ChangeArrow isUp={places > 0} />}
      <Base
        size={16}
        isBold
        color={places === null ? palette.red : palette.gray700}
        style={classes("lh-20")}
      >
        {places === null ? "new" : KrCurrency(Math.abs(places))}
      </Base>
    </>
  );
}
