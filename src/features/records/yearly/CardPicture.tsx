/*
 * Lays out one card between the member's profile and a line with the diary's year, as a single
 * view that the caller reaches through `ref`.
 */
import type { ReactNode, Ref } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";

import { AroundCards } from "./Card";
import { Garland } from "./Garland";
import { Profile } from "./Profile";
import type { SummaryUser } from "./types";

interface CardPictureProps {
  ref: Ref<View>;
  year: number;
  user: SummaryUser;
  /** Everything in it is drawn. */
  onReady: () => void;
  children: ReactNode;
}

/** A card as it leaves the app: with whose it is, beside the screen where nobody sees it. */
export function CardPicture({ ref, year, user, onReady, children }: CardPictureProps) {
  // As wide as its offset from the left, 720, and positioned absolutely, so it takes no room in
  // the layout. `collapsable={false}` matters on Android, which may otherwise flatten the view
  // away and leave the ref without a native view.
  return (
    <View
      ref={ref}
      aria-hidden
      collapsable={false}
      style={classes("position-absolute top-0 left-720 w-720 align-center gap-30 pb-40 bg-sky100")}
    >
      <Garland />
      <View style={classes("w-660")}>
        <Profile user={user} onLoad={onReady} />
      </View>
      <AroundCards value={{}}>{children}</AroundCards>
      <View style={classes("flex-row align-center gap-20")}>
        <Logo width={vw(120)} />
        <Base size={26} color={palette.stone700}>
          {year}’ 볼링 다이어리
        </Base>
      </View>
    </View>
  );
}
