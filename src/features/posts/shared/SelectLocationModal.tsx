/*
 * Lists the centres kept in the store as radio buttons and passes the id of the chosen one to
 * `confirm`. The choice is local state that lasts for one opening of the sheet. The button stays
 * disabled until there is a choice, so `confirm` isn't called without an id.
 */
import { useState } from "react";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { useAppSelector } from "@/core/store/store";
import { classes } from "@/core/styles";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { BottomModal } from "@/ui/modals/BottomModal";

import { SheetButton } from "./SheetButton";

const TITLE = "매물이 노출될 지역을 선택해주세요.";

interface SelectLocationModalProps {
  isVisible: boolean;
  cancel: () => void;
  confirm: (centerId: Id) => void;
}

/** Asks around which of the member's activity centres a market post is shown. Its owner closes it. */
export function SelectLocationModal({ isVisible, cancel, confirm }: SelectLocationModalProps) {
  // Without a stored location the list is empty, nothing can be chosen and the button stays
  // disabled.
  const centers = useAppSelector((state) => state.userLocation?.center) ?? [];
  // Undefined means that nothing is chosen. The button compares with undefined instead of testing
  // for truth, so an id of 0 would count as a choice.
  const [selectedId, setSelectedId] = useState<Id>();
  const [wasVisible, setWasVisible] = useState(isVisible);
  // Setting state during render makes React render again before it paints, so an old choice
  // doesn't flash up as the sheet opens. The comparison ends the loop, as both values are equal on
  // the second pass. If centre 7 was chosen and the sheet is closed and reopened, `isVisible` goes
  // from false to true and the choice is cleared. Closing alone leaves it in place.
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible) setSelectedId(undefined);
  }

  return (
    <BottomModal isVisible={isVisible} onCancel={cancel} label={TITLE}>
      <View style={classes("align-center py-56")}>
        <Base size={40} isBold>
          {TITLE}
        </Base>
        <Base size={28} color={palette.dark100} style={classes("mt-12")}>
          (관심지역은 마이페이지에서 변경할 수 있습니다.)
        </Base>
        <View role="radiogroup" style={classes("mt-40 gap-20")}>
          {centers.map(({ centerId, centerName, dong }, index) => {
            // `selectedId` is taken from this same list, so the strict comparison works whether
            // ids are strings or numbers.
            const isSelected = centerId === selectedId;
            const color = isSelected ? palette.white : palette.black;
            return (
              <Pressable
                key={index}
                role="radio"
                aria-checked={isSelected}
                style={[
                  classes("w-560 h-100 px-30 rounded-50 flex-row flex-center gap-10"),
                  classes(isSelected ? "bg-blue" : "bg-gray100"),
                ]}
                onPress={() => setSelectedId(centerId)}
              >
                {dong ? (
                  <Base size={28} isBold color={color}>
                    ({dong.split(" ")[0]})
                  </Base>
                ) : null}
                <Base size={28} isBold color={color} wordBreak numberOfLines={1}>
                  {centerName}
                </Base>
              </Pressable>
            );
          })}
        </View>
      </View>
      <SheetButton
        disabled={selectedId === undefined}
        onPress={() => selectedId !== undefined && confirm(selectedId)}
      >
        확인
      </SheetButton>
    </BottomModal>
  );
}
