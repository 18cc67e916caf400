import { SectionList, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { NoSearchResult } from "@/ui/lists/NoSearchResult";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { Touch } from "@/ui/Touch";

import { CenterCard } from "../shared/CenterCard";
import type { CenterTo } from "../shared/centerTo";
import type { CenterSummary } from "../types";

export interface Found {
  searched: string;
  keyword: CenterSummary[];
  distance: CenterSummary[];
}

export function SearchResults({ found, centerTo }: { found: Found; centerTo?: CenterTo }) {
  const paddingBottom = useBottomInset();
  const sections = [
    { key: "키워드", data: found.keyword },
    { key: "지역", data: found.distance },
  ].filter(({ data }) => data.length > 0);

  return (
    <SectionList
      sections={sections}
      keyExtractor={({ center_idx }) => String(center_idx)}
      keyboardShouldPersistTaps="handled"
      stickySectionHeadersEnabled={false}
      contentContainerStyle={[classes("px-30"), { paddingBottom }]}
      ListHeaderComponent={centerTo && !centerTo.noCreate ? <RequestLink /> : null}
      ListEmptyComponent={
        <NoSearchResult
          keyword={found.searched}
          noun="볼링장"
          icon="location"
          color={palette.blue}
        />
      }
      renderSectionHeader={({ section }) => (
        <View style={classes("flex-row align-center gap-14 pt-30 pb-6")}>
          <Base size={32} isBold role="heading">
            {section.key}
          </Base>
          <Base color={palette.gray200}>
            검색결과 <Base isBold>{section.data.length}</Base>개
          </Base>
        </View>
      )}
      renderItem={({ item, index }) => (
        <CenterCard
          center={item}
          centerTo={centerTo}
          style={index > 0 && classes("border-top-2 border-gray100")}
        />
      )}
    />
  );
}

function RequestLink() {
  return (
    <Touch
      style={classes("align-self-flex-end py-16")}
      onPress={() => navigate(["CentersSearchNavigation", "Create"])}
    >
      <Base size={26} color={palette.green} style={classes("text-underline")}>
        찾는 볼링장이 없나요?
      </Base>
    </Touch>
  );
}
