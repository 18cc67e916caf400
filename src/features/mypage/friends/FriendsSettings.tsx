/*
 * Lets the member allow or refuse being followed, with one switch. The switch has no state of its
 * own: its value is read from the cached member info, which the mutation patches, so both must use
 * the same id.
 */
import { useQuery } from "@tanstack/react-query";
import { Pressable, View } from "react-native";

import { ownInfoQuery } from "@/core/member/queries";
import { palette } from "@/core/palette";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { classes } from "@/core/styles";
import { toFlag } from "@/core/wire";
import { Base } from "@/ui/Base";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { Switch } from "@/ui/switches/Switch";

import { useSetFollowable } from "./queries";

export default function FriendsSettings() {
  const user = useMemberGuard();
  // Without a user the id is 0, but the query is disabled then and does not load for it.
  const ownId = Number(user?.member_idx ?? 0);
  const info = useQuery({ ...ownInfoQuery(ownId), enabled: user !== undefined });
  const saving = useSetFollowable(ownId);

  if (info.isLoadingError) return <FailedNotice error={info.error} onRetry={info.refetch} />;
  if (!info.data) return <SlowLoading />;

  const isAllowed = info.data.member.is_followable === "T";
  // Shared by the row and the switch; it sends the opposite of the value now shown.
  const flip = () => saving.mutate(toFlag(!isAllowed));

  // An accessible parent would group its children into one element, so `accessible={false}` leaves
  // the labelled switch reachable for screen readers.
  return (
    <View style={classes("px-30")}>
      <Pressable
        accessible={false}
        style={classes(
          "flex-row align-center justify-space-between h-130 border-bottom-2 border-gray100",
        )}
        onPress={flip}
      >
        <Base size={30} isBold>
          팔로우 허용
        </Base>
        <Switch aria-label="팔로우 허용" value={isAllowed} onChange={flip} />
      </Pressable>
      <Base color={palette.gray200} style={classes("mt-20 text-right")}>
        나를 팔로우 할수있도록 허용합니다.
      </Base>
    </View>
  );
}
