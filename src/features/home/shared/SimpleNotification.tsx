/*
 * Shows the title of the first banner that one query returns as a pressable row, and opens that
 * banner's link on a press.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { redirectWebUrl } from "@/core/navigation/links";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { bannersQuery } from "../queries";

/** The operator's one-line notice; its views and clicks are not counted. */
export function SimpleNotification() {
  const banner = useQuery(bannersQuery("SN")).data?.[0];
  // A blank spacer stands in while the query loads, after a failed first load, and for an empty
  // list. A banner with an empty title counts as none, since the row would have nothing to say.
  if (!banner?.title) return <View style={classes("h-20")} />;
  return (
    <ScaleButton
      scale={0.98}
      style={classes("flex-row align-center gap-20 h-90 mx-30 my-20 px-36 rounded-45 bg-slate50")}
      onPress={() => void redirectWebUrl(banner.link)}
    >
      <Base size={30} numberOfLines={1} style={classes("flex")}>
        {banner.title}
      </Base>
      <SmallIcon type="arrow-right" size={vw(24)} />
    </ScaleButton>
  );
}
