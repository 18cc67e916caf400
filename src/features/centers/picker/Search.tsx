/*
 * Puts a keyword field over either a hint or the results, with a waiting layer on top while the
 * position is looked up. All search state comes from useKeywordSearch, which is given
 * searchCenters to run. The field stays mounted throughout; the layer covers it and offers a
 * button that starts the lookup again.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { ActivityIndicator, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { RetryButton } from "@/ui/lists/RetryButton";

import type { CenterSearchRoutes } from "../routes";
import { KeywordField } from "../shared/KeywordSearch";
import { useKeywordSearch } from "../shared/useKeywordSearch";
import { searchCenters } from "./queries";
import { SearchResults } from "./SearchResults";

/**
 * route.params may be absent, in which case centerTo is undefined and the results leave out the
 * link for requesting a centre.
 */
export function Search({ route }: StackScreenProps<CenterSearchRoutes, "Search">) {
  const search = useKeywordSearch(searchCenters);
  const { isLocating, locate, found } = search;

  // The results are keyed by the searched keyword, so a search for another word mounts a fresh
  // SearchResults and carries over no state from the old one, while new data for the same word
  // keeps it mounted. The waiting layer comes last among its siblings, which draws it over the
  // field.
  return (
    <View style={classes("flex")}>
      {/* Laid out while the position is looked for, so that the field has the focus afterwards. */}
      <View style={classes(isLocating ? "flex opacity-0" : "flex")}>
        <KeywordField search={search} placeholder="볼링장 검색" />
        {found ? (
          <SearchResults key={found.searched} found={found} centerTo={route.params?.centerTo} />
        ) : (
          !isLocating && <Hint />
        )}
      </View>
      {isLocating && (
        <View style={classes("absolute w-full h-full align-center gap-30 pt-200 bg-white")}>
          <ActivityIndicator size="large" color={palette.blue} />
          <Base size={28} color={palette.stone700}>
            위치 정보를 불러오는 중입니다.
          </Base>
          <RetryButton onPress={locate} />
        </View>
      )}
    </View>
  );
}

/**
 * Appears only when nothing has been found yet and no lookup is running, so it gives way to the
 * results once found is set.
 */
function Hint() {
  return (
    <View style={classes("mx-30 mt-10 px-24 py-36 gap-20 rounded-20 bg-slate50")}>
      <Base size={22} color={palette.stone700} style={classes("text-center lh-36")}>
        {"oo볼링장, oo볼링센터 등 등록된 볼링장명과\n"}
        정확히 일치 하지 않은 경우 검색 결과가 비노출될 수 있습니다.
      </Base>
      <Base size={22} color={palette.stone700} style={classes("text-center lh-36")}>
        {"'oo볼링' 까지만 검색어로 사용하시면\n조금 더 정확한 검색이 가능합니다."}
      </Base>
      <Base size={22} isBold color={palette.red} style={classes("text-center lh-36")}>
        ex) 토브린, 토브린볼링(O) / 토브린볼링장, 토브린볼링센터(X)
      </Base>
    </View>
  );
}
