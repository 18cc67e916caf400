/*
 * Shows the members of one club page by page, narrowed by the keyword in the store.
 * `SearchMember`, inside the caller's header, writes that keyword and this list reads it, so the
 * two need no props between them. The caller decides how a row looks.
 */
import type { ReactElement } from "react";
import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { PagedList } from "@/ui/lists/PagedList";
import { Loader } from "@/ui/loading/Loader";

import { useClubMembers } from "../members/queries";
import type { ClubMember } from "../types";
import { NoSearchMember, useMemberKeyword } from "./SearchMember";

interface MemberListProps {
  clubId: number;
  /** Scrolls with the rows, and holds the `SearchMember` that narrows them. */
  header: ReactElement;
  renderMember: (member: ClubMember) => ReactElement;
  /** What a pull loads beside the members. */
  onRefresh?: () => Promise<unknown>;
  minRefreshTime?: number;
}

/** The paged members of a club that fit the search keyword. */
export function MemberList({
  clubId,
  header,
  renderMember,
  onRefresh,
  minRefreshTime,
}: MemberListProps) {
  // With "" nothing is being searched, so an empty list stays blank; the "no results" text appears
  // only for a keyword.
  const keyword = useMemberKeyword();
  const list = useClubMembers({ clubId, keyword });
  // A pull lasts until both the members and the caller's `onRefresh` are done. Without an
  // `onRefresh`, `Promise.all` gets undefined, which counts as finished.
  return (
    <View style={classes("flex bg-white")}>
      <PagedList
        list={list}
        renderItem={({ item }) => renderMember(item)}
        ListHeaderComponent={header}
        empty={keyword ? <NoSearchMember /> : <View />}
        skeleton={
          <View style={classes("h-600 pt-120 align-center")}>
            <Loader size={vw(80)} />
          </View>
        }
        onRefresh={() => Promise.all([list.refresh(), onRefresh?.()])}
        minRefreshTime={minRefreshTime}
        onEndReachedThreshold={0.5}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      />
    </View>
  );
}
