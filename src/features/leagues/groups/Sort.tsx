/*
 * A pill button that shows the label of the current sort and opens a modal with the choices. The
 * sort belongs to the parent, so the label changes once the parent passes the new value back in;
 * just the open state of the modal is held here.
 */
import { useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { MenuRow } from "@/ui/modals/MenuRow";
import { ScaleButton } from "@/ui/ScaleButton";

import { FilterModal } from "./FilterModal";
import type { LeagueMemberSort } from "./types";

/**
 * The rows of the modal keep this order. The button looks its label up by value, so a sort without
 * an entry here would leave the button blank.
 */
const sorts: { value: LeagueMemberSort; label: string }[] = [
  { value: "name", label: "가나다순" },
  { value: "registed", label: "신청순" },
  { value: "average", label: "에버순" },
];

const arrows = [{ line: "M8 19V5M4 9L8 5L12 9M16 5V19M12 15L16 19L20 15" }];

interface SortProps {
  sort: LeagueMemberSort;
  onChangeSort: (sort: LeagueMemberSort) => void;
}

export function Sort({ sort, onChangeSort }: SortProps) {
  const [isOpen, setIsOpen] = useState(false);

  // Choosing the sort that is already set calls onChangeSort as well, so the parent has to accept
  // an unchanged value.
  function choose(value: LeagueMemberSort) {
    onChangeSort(value);
    setIsOpen(false);
  }

  return (
    <View>
      <ScaleButton
        style={classes(
          "w-200 h-80 px-28 rounded-40 bg-white flex-row align-center justify-between",
        )}
        onPress={() => setIsOpen(true)}
      >
        <Base size={26}>{sorts.find(({ value }) => value === sort)?.label}</Base>
        <Drawing
          shapes={arrows}
          grid={[24, 24]}
          width={vw(32)}
          height={vw(32)}
          color={palette.stone700}
        />
      </ScaleButton>
      <FilterModal isVisible={isOpen} close={() => setIsOpen(false)}>
        {sorts.map(({ value, label }, index) => (
          <View key={value} style={index > 0 && classes("border-top-2 border-gray100")}>
            <MenuRow text={label} onPress={() => choose(value)} />
          </View>
        ))}
      </FilterModal>
    </View>
  );
}
