/*
 * Draws the bar at the foot of a centre's page, with a button that calls the centre and, for its
 * staff, one that opens the edit screen.
 */
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { links } from "@/platform/links";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { ScaleButton } from "@/ui/ScaleButton";

import { isAdminOrReporter } from "../shared/rights";
import type { Center } from "../types";

export function BottomBar({ center }: { center: Center }) {
  const user = useUser();
  // Added to the bar's own padding, so the buttons stay above the inset while the white background
  // runs on to the edge.
  const inset = useBottomInset();
  // Goes along as the parameter of the centre stack. The edit screen takes none of its own and
  // reads the id from the stack.
  const { center_idx } = center;

  return (
    <View
      style={[
        classes("flex-row gap-16 px-30 pt-16 border-top-2 border-gray100 bg-white"),
        { paddingBottom: inset + vw(16) },
      ]}
    >
      <ScaleButton
        scale={0.98}
        aria-label="전화 걸기"
        onPress={() => void links.open(`tel:${center.tel}`)}
        style={classes("flex h-96 rounded-20 flex-center bg-red")}
      >
        <SmallIcon type="tel" size={vw(42)} fill={palette.white} />
      </ScaleButton>
      {isAdminOrReporter(center, user) && (
        <ScaleButton
          scale={0.98}
          onPress={() => navigate(["CentersNavigation", "Edit"], { center_idx })}
          style={classes("flex h-96 rounded-20 flex-center bg-black")}
        >
          <Base size={30} isBold color={palette.white}>
            관리
          </Base>
        </ScaleButton>
      )}
    </View>
  );
}
