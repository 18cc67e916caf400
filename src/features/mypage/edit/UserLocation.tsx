/*
 * Shows the member's home address and activity centres as rows on one card, with a hint below. The
 * fetched data is first reduced to plain strings; an empty string makes its row fall back to the
 * placeholder, and pressing any row opens the same editor.
 */
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Touch } from "@/ui/Touch";

import { useFetchUserLocation } from "../locations/queries";
import { FactRow } from "./FactRow";

/** Where the member lives and bowls; every row leads to the editor. */
export function UserLocation() {
  const { residence, centers, isKnown } = useFetchUserLocation();
  // Missing parts are dropped before joining, so no stray spaces appear: "서울" and "마포구" without a
  // dong give "서울 마포구", and no residence gives "".
  const address = [residence?.sido, residence?.gugun, residence?.dong].filter(Boolean).join(" ");
  // Without centres, one empty entry keeps a single row on screen to carry the placeholder.
  const places = centers?.length
    ? centers.map(({ dong, centerName }) => (dong ? `(${dong}) ${centerName}` : ""))
    : [""];

  return (
    <View style={classes("gap-20")}>
      <View style={classes("bg-white rounded-40 px-40 py-6")}>
        <PlaceRow
          place={address}
          placeholder={isKnown ? "거주지역을 알려주세요." : ""}
          label="거주지역"
        />
        {places.map((place, slot) => (
          <View key={slot} style={classes("border-top-2 border-gray100")}>
            <PlaceRow
              place={place}
              placeholder={isKnown ? "주 활동지역을 알려주세요." : ""}
              label="활동지역"
            />
          </View>
        ))}
      </View>
      <Base color={palette.stone700} style={classes("text-center")}>
        지역설정을 하시면 <Base color={palette.red}>나의 지역 맞춤 콘텐츠</Base>가 노출됩니다.
      </Base>
    </View>
  );
}

/**
 * The placeholder is itself empty until `isKnown`, so a row stays blank rather than asking too
 * early.
 */
function PlaceRow({
  place,
  placeholder,
  label,
}: Record<"place" | "placeholder" | "label", string>) {
  return (
    <Touch style={classes("py-6")} onPress={() => navigate("UserLocationEdit")}>
      <FactRow value={place || placeholder} isPlaceholder={!place} label={label} />
    </Touch>
  );
}
