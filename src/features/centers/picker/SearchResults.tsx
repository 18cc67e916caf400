/*
 * Shows the centres found for a keyword as cards, or a notice naming that keyword when there are
 * none. centerTo is passed on to each card, and it also decides whether the link to the request
 * form appears.
 */
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { NoSearchResult } from "@/ui/lists/NoSearchResult";
import { Touch } from "@/ui/Touch";

import { CenterCard } from "../shared/CenterCard";
import type { CenterTo } from "../shared/centerTo";
import { KeywordResults } from "../shared/KeywordSearch";
import type { Found } from "../shared/useKeywordSearch";
import type { CenterSummary } from "../types";

export function SearchResults({
  found,
  centerTo,
}: {
  found: Found<CenterSummary>;
  centerTo?: CenterTo;
}) {
  // The request link needs a centerTo whose noCreate isn't set; a plain search without a target
  // gets no header. The style that renderRow receives must reach the card, as nothing else here
  // applies it.
  return (
    <KeywordResults
      found={found}
      idOf={(center) => center.center_idx}
      header={centerTo && !centerTo.noCreate ? <RequestLink /> : undefined}
      empty={
        <NoSearchResult
          keyword={found.searched}
          noun="볼링장"
          icon="location"
          color={palette.blue}
        />
      }
      renderRow={(center, { style }) => (
        <CenterCard center={center} centerTo={centerTo} style={style} />
      )}
    />
  );
}

/**
 * The two-part route names the picker's navigator first and then the Create screen inside it.
 */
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
