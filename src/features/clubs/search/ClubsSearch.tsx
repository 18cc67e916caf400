/*
 * Searches clubs by keyword. `useKeywordSearch` runs `searchClubs` and holds the state, which the
 * field and the results both receive; this screen only decides how a row looks. Clubs found by
 * region get a card with the distance, the others the usual club card.
 */
import { type StyleProp, View, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { KeywordField, KeywordResults } from "@/features/centers/shared/KeywordSearch";
import { useKeywordSearch } from "@/features/centers/shared/useKeywordSearch";
import { ClubCard, ClubOutline } from "@/ui/cards/ClubCard";
import { NoSearchResult } from "@/ui/lists/NoSearchResult";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { Touch } from "@/ui/Touch";

import { Distance } from "../shared/Distance";
import { searchClubs } from "./queries";
import type { FoundClub } from "./types";

export default function ClubsSearch() {
  // Has to stay above the early return, since hooks must run in the same order on every render.
  const search = useKeywordSearch(searchClubs, { errorMessage: false });
  const { isLocating, found } = search;
  // Takes the place of the whole screen, the field included, so no keyword can be typed until
  // locating has ended.
  if (isLocating) return <SlowLoading />;

  // Nothing stands under the field until there is a result. The results are keyed by the keyword,
  // so another one mounts them afresh and no state of the former list is carried over.
  return (
    <View style={classes("flex")}>
      <KeywordField search={search} placeholder="클럽명으로 검색하세요." />
      {found && (
        <KeywordResults
          key={found.searched}
          found={found}
          idOf={(club) => club.club_idx}
          empty={<NoSearchResult keyword={found.searched} noun="클럽" />}
          renderRow={(club, { isByRegion, style }) =>
            isByRegion ? (
              <ClubCard4 club={club} style={style} />
            ) : (
              <ClubCard club={club} style={style} />
            )
          }
        />
      )}
    </View>
  );
}

/** A club that was found by its place: the distance stands in place of the head count. */
function ClubCard4({ club, style }: { club: FoundClub; style: StyleProp<ViewStyle> }) {
  // A missing, unreadable or zero distance fails the comparison, and the badge is then `false`,
  // which React draws as nothing.
  return (
    <Touch
      style={[classes("py-25"), style]}
      onPress={() => navigate("ClubsNavigation", { club_idx: club.club_idx })}
    >
      <ClubOutline
        club={club}
        badge={Number(club.my_distance) > 0 && <Distance km={club.my_distance} />}
      />
    </Touch>
  );
}
