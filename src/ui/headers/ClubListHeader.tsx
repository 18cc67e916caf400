/*
 * Gives NewTab a fixed club title and a search button that navigates to ClubsSearch.
 */
import { TouchableOpacity } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";

import { SearchMark } from "../icons/drawings";
import { NewTab, type NewTabProps } from "./NewTab";

/**
 * `title` and `right` follow the spread, so they win over whatever the caller passes in props.
 */
export function ClubListHeader(props: NewTabProps) {
  return (
    <NewTab
      {...props}
      title="클럽"
      right={
        <TouchableOpacity
          role="button"
          aria-label="클럽 검색"
          onPress={() => navigate("ClubsSearch")}
          style={classes("w-100 h-100 flex-center mr-n30")}
        >
          <SearchMark />
        </TouchableOpacity>
      }
    />
  );
}
