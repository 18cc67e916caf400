/*
 * Loads one centre's record and shows it as a scrolling page with a bottom bar, a header and a
 * share sheet. Show owns the query and chooses between the skeleton, the failure notice and the
 * page. Content lays out the parts from the loaded record, so it needn't deal with a missing one,
 * and hands a pull to refresh back to Show. The header is set through navigation options and lies
 * outside this tree, so a ref links its share button to the sheet.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useLayoutEffect, useRef, useState } from "react";
import { ScrollView, View } from "react-native";

import { useStackId } from "@/core/navigation/stackIds";
import { useOnSignIn } from "@/core/session/useOnSignIn";
import { classes, vw } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { links } from "@/platform/links";
import { Base } from "@/ui/Base";
import { NewTab } from "@/ui/headers/NewTab";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { RefreshControl } from "@/ui/lists/RefreshControl";
import { ShareModal, type ShareHandle } from "@/ui/share/ShareModal";

import { centerQuery, fetchCenter } from "../queries";
import type { CenterRoutes } from "../routes";
import { CenterMapView } from "../shared/CenterMapView";
import type { Center } from "../types";
import { BottomBar } from "./BottomBar";
import { CenterNotification } from "./CenterNotification";
import { CenterSkeleton } from "./CenterSkeleton";
import { ResidentClubs, Schedule } from "./Clubs";
import { Details, Facilities, NameRow, Reporters } from "./Details";
import { LpsBox } from "./LpsBox";
import { addressOf, placeLink } from "./page";
import { InfoPictures, Photos } from "./Photos";

/** The page of a centre. */
export function Show({ navigation }: StackScreenProps<CenterRoutes, "Show">) {
  const centerId = useStackId("centerId");
  const { data: center, isError, error, refetch } = useQuery(centerQuery(centerId));
  const shareSheet = useRef<ShareHandle>(null);
  // The initializer runs once for each mount. A random choice made during render could give the
  // share sheet another picture each time.
  const [placeholder] = useState(() => `center/${Math.random() < 0.5 ? 1 : 2}.jpg`);

  // A guest's record doesn't name the managers.
  useOnSignIn(() => void fetchCenter(centerId));

  // The effect below depends on this boolean and not on the record, so a refetch that brings a new
  // object doesn't set the header again.
  const isLoaded = center !== undefined;
  // A layout effect runs before the screen is painted, so the header doesn't visibly change after
  // the first frame.
  useLayoutEffect(() => {
    // The sheet is mounted only together with the record, so until then the header gets no share
    // action. The ref is read at the press, not here, where it could still be null.
    const share = isLoaded ? () => shareSheet.current?.setVisible(true) : undefined;
    navigation.setOptions({ header: () => <NewTab navigation={navigation} share={share} /> });
  }, [navigation, isLoaded]);

  // The record is tested before the error: when a refetch fails, the query keeps its old data and
  // the page stays up. The failure notice appears only while there is nothing to show.
  if (!center) {
    return isError ? (
      <FailedNotice error={error} onRetry={() => void refetch()} />
    ) : (
      <CenterSkeleton />
    );
  }

  // The symbol may be an empty string, which || replaces with the placeholder and ?? would keep.
  return (
    <View style={classes("flex")}>
      <Content center={center} onRefresh={() => fetchCenter(centerId)} />
      <BottomBar center={center} />
      <ShareModal
        ref={shareSheet}
        title={center.center_name}
        description={addressOf(center)}
        imageURL={asset(center.symbol || placeholder)}
        redirect="center/detail"
        redirectParams={{ center_idx: center.center_idx }}
      />
    </View>
  );
}

function Content({ center, onRefresh }: { center: Center; onRefresh: () => Promise<void> }) {
  // While the map is being dragged the page must not scroll, or a vertical drag would move both.
  // The map has to report the end of a drag too, since the page stays locked until it passes
  // false.
  const [isMapDragged, setMapDragged] = useState(false);

  // The lists are tested with "length > 0" and not with the bare length, because React Native
  // can't render the number 0 outside a text. Schedule has no such test: it shows its own notice
  // for a day without games.
  return (
    <ScrollView
      scrollEnabled={!isMapDragged}
      refreshControl={<RefreshControl onRefresh={onRefresh} />}
    >
      {center.file.length > 0 && <Photos files={center.file} />}
      <View style={classes("px-30 pt-36 pb-50 gap-36")}>
        <NameRow center={center} />
        <CenterNotification center={center} />
        {center.is_lps === "T" && <LpsBox />}
        <Details center={center} />
        {center.reporterList.length > 0 && <Reporters reporters={center.reporterList} />}
        <Facilities center={center} />
        {center.centerInfoFile.length > 0 && <InfoPictures files={center.centerInfoFile} />}
        <View style={classes("gap-20")}>
          <View style={classes("flex-row gap-16")}>
            <SmallIcon type="location1" size={vw(30)} style={classes("mt-5")} />
            <Base size={26} wordBreak selectable style={classes("lh-40")}>
              {addressOf(center)}
            </Base>
          </View>
          <CenterMapView
            latitude={center.latitude}
            longitude={center.longitude}
            onPress={() => void links.open(placeLink(center))}
            onDragChange={setMapDragged}
            style={classes("h-400 rounded-20 overflow-hidden bg-slate50")}
          />
        </View>
        <Schedule schedule={center.schedule} />
        {center.club.length > 0 && <ResidentClubs clubs={center.club} />}
      </View>
    </ScrollView>
  );
}
