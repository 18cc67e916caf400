/*
 * Lists a group's entrants, a settings card for each, under a search field and a choice of order.
 * The keyword and the order are state of this screen and arguments of the query, so the list
 * follows whatever was typed or chosen last.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { FlashList } from "@shopify/flash-list";
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { parseId } from "@/core/wire";
import { Base } from "@/ui/Base";

import { Input } from "../Input";
import type { LeagueStackRoutes } from "../routes";
import { useLeagueId } from "../useLeagueId";
import { entryList } from "./entryPieces";
import { MemberHandiSettingCard } from "./MemberHandiSettingCard";
import { NoEntrants } from "./NoEntrants";
import { settingsQuery } from "./queries";
import { Sort } from "./Sort";
import type { LeagueMemberSort } from "./types";

/** Where organisers enter a group's entrants in the side game and invite them to the final. */
export default function HandiSetting({
  route,
}: StackScreenProps<LeagueStackRoutes, "HandiSetting">) {
  // A missing competition becomes 0 instead of ending the render early, because the hooks below
  // must run every time. As 0 is falsy, the group id is then `undefined` whatever the route holds.
  const leagueId = useLeagueId(route.params.leagueId) ?? 0;
  const groupId = leagueId ? parseId(route.params.groupId) : undefined;
  const [keyword, setKeyword] = useState("");
  const [sort, setSort] = useState<LeagueMemberSort>("name");
  const entrants = useQuery(settingsQuery(leagueId, groupId, { keyword, sort }));
  // Empty `rows` alone cannot tell loading, failure and a group without entrants apart, so
  // `NoEntrants` receives the whole query.
  const rows = entrants.data ?? [];

  // The header is passed as an element. An inline component function would be a new type on each
  // render, and the search field would be remounted and lose the focus with every letter.
  // `handled` lets a tap reach a card's control while the keyboard is open, instead of just
  // closing the keyboard.
  return (
    <FlashList
      {...entryList(rows, (item, place) => (
        <MemberHandiSettingCard member={item} leagueId={leagueId} {...place} />
      ))}
      ListHeaderComponent={
        <View style={classes("py-20 gap-24")}>
          <Base role="heading" size={44} isBold style={classes("mx-10")}>
            특별핸디 및 사이드
          </Base>
          <View style={classes("flex-row align-center gap-16")}>
            <Input
              aria-label="이름 검색"
              value={keyword}
              onChangeText={setKeyword}
              size={26}
              placeholderTextColor={palette.gray200}
              className="flex nw-0 h-80"
              style={classes("border-none")}
            />
            <Sort sort={sort} onChangeSort={setSort} />
          </View>
          <View
            style={[
              classes("h-64 px-30 rounded-32 flex-row align-center justify-flex-end gap-16"),
              { backgroundColor: "#E7EFF2" },
            ]}
          >
            <Base style={classes("w-75 text-center")}>사이드</Base>
            <Base style={classes("w-75 text-center")}>결선</Base>
          </View>
        </View>
      }
      ListEmptyComponent={<NoEntrants query={entrants} />}
      keyboardShouldPersistTaps="handled"
    />
  );
}
