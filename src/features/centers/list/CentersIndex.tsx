/*
 * Lists bowling centres in one scrolling list, in one of two modes: those near the phone, or those
 * of a chosen region. The state lives in useCenterList. Each tap on a chip, on the position or on
 * a sort toggle builds a new filter with chooseLocation or toggleSort and hands it to load, and
 * the rows, spinner and notices follow from what the hook returns. The header carries the controls
 * and the footer explains why rows are missing.
 */
import { FlashList } from "@shopify/flash-list";
import { ActivityIndicator, View } from "react-native";

import { haptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { onDialogSettings } from "@/core/utils/position";
import { Base } from "@/ui/Base";
import { RegionChips } from "@/ui/fields/RegionChips";
import { EmptyIcon } from "@/ui/icons/EmptyIcon";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { GoToSearch } from "@/ui/lists/GoToSearch";
import { Touch } from "@/ui/Touch";

import { CenterCard } from "../shared/CenterCard";
import { openCenterPicker } from "../shared/centerPicker";
import { chooseLocation, NEARBY, toggleSort } from "./filter";
import { ManagedCenterBox } from "./ManagedCenterBox";
import { SortToggles } from "./SortToggles";
import { useCenterList } from "./useCenterList";

/**
 * The value is the same NEARBY that chooseLocation and isSurrounding test, so this chip and the
 * region names can share one onChange handler.
 */
const nearbyChip = [{ label: "내주변 볼링장", value: NEARBY }];

/** The tab of bowling centres. */
export default function CentersIndex() {
  const { filter, load, hasLocation, nearby, region } = useCenterList();
  const asMember = useMemberAction();
  // The hook returns whichever filter has the higher turn, the nearby one or the region one, so
  // this follows the latest tap even though both lists are kept.
  const isSurrounding = filter.location === NEARBY;
  const rows = isSurrounding && hasLocation ? nearby.rows : region.rows;

  // Picking the current location again still loads, because load raises the turn each time; the
  // position button below relies on that to look the phone up anew. Choosing a region while
  // nothing sorts turns on game_count, while going back to NEARBY clears the sort but keeps the
  // remembered directions.
  function onChangeLocation(location: string) {
    void haptics.selection();
    load(chooseLocation(filter, location));
  }

  // The picker opens only when the last lookup that finished gave a position; a failed one sets
  // hasLocation to false and leads to onDialogSettings.
  function onSearchCenter() {
    void haptics.selection();
    if (hasLocation) openCenterPicker();
    else onDialogSettings();
  }

  const toApply = () => asMember(() => navigate("CentersAppliesIndex"));

  const header = (
    <View>
      <View style={classes("px-30 pb-24 gap-16")}>
        <Touch role="link" style={classes("ml-auto h-60 justify-flex-end")} onPress={toApply}>
          <Base color={palette.blue} style={classes("text-underline")}>
            제휴 볼링장 신청하세요!
          </Base>
        </Touch>
        {nearby.manages.map((center) => (
          <ManagedCenterBox key={center.center_idx} center={center} />
        ))}
        <GoToSearch text="볼링장 검색" onPress={onSearchCenter} />
      </View>
      <RegionChips leading={nearbyChip} value={filter.location} onChange={onChangeLocation} />
      <View style={classes("flex-row px-30 mt-10")}>
        {isSurrounding && (
          <Touch
            aria-label={`내 위치 다시 찾기: ${nearby.dong || "-"}`}
            style={classes("flex-row align-center gap-8 pr-30")}
            onPress={() => onChangeLocation(NEARBY)}
          >
            <SmallIcon type="location2" fill={palette.blue} />
            <Base color={palette.blue}>{nearby.dong || "-"}</Base>
          </Touch>
        )}
        <SortToggles filter={filter} order={(key) => load(toggleSort(filter, key))} />
      </View>
      {isSurrounding && nearby.isLoading && (
        <ActivityIndicator size="large" color={palette.blue} style={classes("my-40")} />
      )}
    </View>
  );

  // Called for its element and not passed as a component: it is a new function on each render, and
  // React would remount the footer if it were used as a component type. The missing position is
  // tested before failure and emptiness, since the nearby query is disabled without one.
  function renderFooter() {
    if (!isSurrounding) {
      if (region.state !== "failed") return null;
      return <FailedNotice error={region.error} onRetry={region.pull} />;
    }
    if (!hasLocation) {
      return (
        <Notice
          icon="location"
          title="위치를 찾을 수 없습니다."
          text="GPS를 사용하시면 주변 추천 클럽을 찾을 수 있습니다."
        />
      );
    }
    // useNearby keeps the last answer when a reload fails, so the failure is shown only if there
    // is nothing to show instead. With 12 rows from before, those rows stay and no notice appears;
    // with 0 rows, the notice offers a retry.
    if (nearby.isFailed && rows.length === 0) {
      return <FailedNotice error={nearby.error} onRetry={nearby.retry} />;
    }
    // isEmpty needs an answer to the current request with zero rows. While one is on its way it is
    // false, so the notice doesn't flash during loading.
    return nearby.isEmpty ? (
      <Notice
        icon="ball"
        title="내주변 볼링장을 찾을 수 없습니다."
        text="더욱 많은 볼링장을 등록 할 수 있도록 하겠습니다."
      />
    ) : null;
  }

  // Nearby centres are requested as page 1 only, so just the region list pulls more at its end,
  // until next is "done".
  const hasMore = !isSurrounding && region.next !== "done";
  return (
    <View style={classes("flex bg-white")}>
      <FlashList
        data={rows}
        keyExtractor={(center) => String(center.center_idx)}
        renderItem={({ item }) => (
          <View style={classes("px-30")}>
            <CenterCard center={item} />
          </View>
        )}
        ItemSeparatorComponent={Hairline}
        ListHeaderComponent={header}
        ListFooterComponent={renderFooter()}
        onEndReached={hasMore ? region.pull : undefined}
        onEndReachedThreshold={0.1}
        showsVerticalScrollIndicator={false}
        maintainVisibleContentPosition={{ disabled: true }}
      />
    </View>
  );
}

/**
 * Declared at module level so that its identity is the same on every render and the separators
 * aren't remounted.
 */
function Hairline() {
  return <View style={classes("mx-30 border-bottom-2 border-gray100")} />;
}

function Notice({ icon, title, text }: { icon: "location" | "ball"; title: string; text: string }) {
  return (
    <View style={classes("align-center py-100 px-30 gap-12")}>
      <View style={classes("w-180 h-180 rounded-90 bg-gray400 flex-center mb-20")}>
        <EmptyIcon type={icon} fill={palette.gray200} />
      </View>
      <Base size={28} isBold>
        {title}
      </Base>
      <Base color={palette.gray200}>{text}</Base>
    </View>
  );
}
