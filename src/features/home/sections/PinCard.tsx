/*
 * Shows the member's two pin balances on a card that leads to the pin shop. The session state
 * decides what is fetched: a member's balances are queried and refetched around focus changes,
 * while a guest sees zeros without a request. Failures go to a toast, and the press goes through
 * the member action.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useAuth } from "@/core/session/useAuth";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes, vw } from "@/core/styles";
import { useFailureToast } from "@/core/useFailureToast";
import { Base } from "@/ui/Base";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { pin, ring } from "@/ui/icons/shapes";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { pinBalancesQuery } from "../queries";
import { useRefetchOnFocusChange } from "../shared/useRefetchOnFocusChange";

/**
 * The pin shape names no colour of its own; Balance hands Drawing the blue that goes with it.
 */
const coin = (color: string): Shape[] => [
  { area: ring(18, 18, 18), color },
  { area: pin(18, 6, 24) },
];

/** The member's free and purchased pins, and the way to the pin shop. */
export function PinCard() {
  const { state, user } = useAuth();
  const asMember = useMemberAction(null);
  const query = useQuery(pinBalancesQuery(user?.member_idx));
  const { data, refetch } = query;
  // The membership condition is needed although the query is disabled for a guest: calling refetch
  // by hand ignores that setting.
  useRefetchOnFocusChange(refetch, state === "member");
  useFailureToast(query);
  // Stands in for a missing balance. A guest gets 0, and so does a member whose loaded answer
  // lacks one: with only a reward balance of 30, the card shows 30 and 0. While nothing has
  // loaded, or the first load failed, it is undefined and the number stays blank instead of
  // claiming zero.
  const none = state === "guest" || data ? 0 : undefined;

  return (
    <ScaleButton
      scale={0.97}
      style={classes("w-495 h-240 px-32 pt-26 rounded-30 bg-blue")}
      onPress={() => asMember(() => navigate("PointShop"))}
    >
      <View style={classes("flex-row align-center justify-space-between h-48 mb-10")}>
        <Base size={34} isBold color="white">
          핀상점
        </Base>
        <SmallIcon type="arrow-right" size={vw(26)} fill={palette.white} />
      </View>
      <Balance label="무료획득" icon={coin("#FFD94A")} pins={data?.rewardBalance ?? none} />
      <View style={classes("h-2 bg-white opacity-0.25")} />
      <Balance label="구매" icon={coin(palette.white)} pins={data?.balance ?? none} />
    </ScaleButton>
  );
}

/**
 * Undefined pins render as nothing, leaving only the unit; a 0 is drawn as a digit.
 */
function Balance({ label, icon, pins }: { label: string; icon: Shape[]; pins?: number }) {
  return (
    <View style={classes("flex-row align-center gap-14 h-68")}>
      <Drawing shapes={icon} grid={[36, 36]} width={vw(36)} height={vw(36)} color={palette.blue} />
      <Base size={28} color="white" style={classes("flex")}>
        {label}
      </Base>
      <Base size={28} color="white">
        <Base size={32} isBold color="white">
          {pins}
        </Base>
        핀
      </Base>
    </View>
  );
}
