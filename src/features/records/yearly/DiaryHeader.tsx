/*
 * Puts a title and, for an owner, a share button into the navigator's header, and renders the
 * sheet which that button opens. The two live in different trees, so the button reaches the sheet
 * through a ref. Both wait for the period query, as the title needs its year.
 */
import { useNavigation } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useLayoutEffect, useRef } from "react";

import type { AuthUser } from "@/core/session/types";
import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { NewTab } from "@/ui/headers/NewTab";
import { type ShareHandle, ShareModal } from "@/ui/share/ShareModal";

import { summaryPeriodQuery } from "../queries";

/** Sets the screen's header. With `sharer`, the owner of the diary, it has a share button. */
export function DiaryHeader({ sharer }: { sharer: AuthUser | undefined }) {
  const navigation = useNavigation();
  const shareSheet = useRef<ShareHandle>(null);
  const { data: period } = useQuery(summaryPeriodQuery());
  const title = period && `${period.prevYear}’ 볼링 다이어리(feat. tovrin)`;
  // As a constant made from both checks, it also lets TypeScript treat `sharer` as defined after
  // the early return below.
  const canShare = sharer !== undefined && title !== undefined;

  // The ref is read at the press, not here, so the sheet may mount after the header is set. The
  // boolean `canShare` is the dependency, so a new `sharer` object alone does not set the header
  // again.
  useLayoutEffect(() => {
    const share = canShare ? () => shareSheet.current?.setVisible(true) : undefined;
    navigation.setOptions({
      header: () => (
        <NewTab navigation={navigation} title={title} share={share} style={classes("bg-sky100")} />
      ),
    });
  }, [navigation, title, canShare]);

  // This must stay below the hooks: the header is set even where no sheet is rendered.
  if (!canShare) return null;
  return (
    <ShareModal
      ref={shareSheet}
      title={sharer.nick_name}
      description={title}
      imageURL={asset(sharer.picture || "profile.jpg")}
      redirect="record/summary"
      redirectParams={{ memberId: sharer.member_idx }}
    />
  );
}
