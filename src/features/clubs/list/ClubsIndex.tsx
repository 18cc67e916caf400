/*
 * Shows the clubs under a panel of filters, with a button for creating one. `useClubFilter` holds
 * the choice, which goes down to the panel and into `useClubs`. The panel reports presses through
 * the two change functions, and the filter that comes out of them asks for the matching list.
 */
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { BoardList } from "@/features/posts/shared/board/BoardList";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { SLOW_REFRESH } from "@/ui/lists/useRefreshing";
import { ScaleButton } from "@/ui/ScaleButton";

import { ClubCardv2 } from "./ClubCardv2";
import { NEAR } from "./filter";
import { FilterPanel } from "./FilterPanel";
import { useClubs } from "./queries";
import { useClubFilter } from "./useClubFilter";

/** The list of clubs, open to everybody. */
export default function ClubsIndex() {
  // The way to the creation screen is passed to this as a callback, while browsing the list does
  // not go through it.
  const asMember = useMemberAction(null);
  const { filter, hasLookupEnded, changeLocation, changeSort } = useClubFilter();
  // The position is part of this filter but not of the list's `key` below. New coordinates alone
  // therefore ask for other rows without mounting the list anew, whereas a change of location,
  // sort or order does mount it anew.
  const clubs = useClubs({ type: "all", ...filter });

  return (
    <View style={classes("flex bg-slate50")}>
      <FilterPanel filter={filter} onLocation={changeLocation} onSort={changeSort} />
      <BoardList
        // Another choice begins at the top.
        key={[filter.location, filter.sort, filter.order].join()}
        list={clubs}
        renderItem={({ item }) => <ClubCardv2 row={item} />}
        empty={
          hasLookupEnded ? (
            "검색 결과가 없습니다."
          ) : (
            <NoPosition onRetry={() => changeLocation(NEAR)} />
          )
        }
        minRefreshTime={SLOW_REFRESH}
        contentContainerStyle={classes("px-16 pt-16")}
        hidesButtons="scrolling-down-and-at-end"
        writeLabel="클럽만들기"
        onWrite={() => asMember(() => navigate("ClubsCreate"))}
      />
    </View>
  );
}

/**
 * The retry belongs to the caller. Here it chooses the nearby chip again, which also puts the sort
 * back to distance, ascending, and looks up the position once more.
 */
function NoPosition({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={classes("align-center gap-30 py-200")}>
      <Base size={28} isBold color={palette.gray200}>
        위치 정보를 가져오지 못했습니다.
      </Base>
      <ScaleButton
        style={classes("flex-row align-center gap-10 h-72 px-36 rounded-36 bg-white")}
        onPress={onRetry}
      >
        <SmallIcon type="location2" fill={palette.blue} />
        <Base size={26} isBold color={palette.blue}>
          다시 시도하기
        </Base>
      </ScaleButton>
    </View>
  );
}
