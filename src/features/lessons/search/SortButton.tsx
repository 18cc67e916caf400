/*
 * Shows the current sort order as a button and opens a bottom sheet to pick another. The choice
 * itself belongs to the parent, which gets it through onChoose and passes it back as chosen; just
 * the sheet's visibility is kept here.
 */
import { useState } from "react";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Triangle } from "@/ui/icons/Triangle";
import { BottomSheet } from "@/ui/modals/BottomSheet";

import { LessonButton } from "../shared/LessonButton";
import type { LessonSort } from "../types";
import { sorts } from "./filter";

interface SortButtonProps {
  chosen?: LessonSort;
  onChoose: (sort: LessonSort) => void;
}

/**
 * The default is for display: with nothing chosen the label and the sheet both point to "near",
 * while the filter holds no sort and the request carries none until an entry is pressed.
 */
export function SortButton({ chosen = "near", onChoose }: SortButtonProps) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <Pressable
        role="button"
        style={classes("align-self-flex-end flex-row align-center gap-10 h-84 px-36")}
        onPress={() => setIsOpen(true)}
      >
        <Base size={26}>{sorts.find(({ sort }) => sort === chosen)?.label}</Base>
        <Triangle points="down" color={palette.stone700} />
      </Pressable>
      <BottomSheet isVisible={isOpen} stop={50} label="정렬" onClose={close}>
        <View style={classes("f-1 p-30 justify-between")}>
          {sorts.map(({ sort, label }) => (
            <Pressable
              key={sort}
              role="radio"
              aria-checked={sort === chosen}
              style={classes("h-100 flex-center")}
              onPress={() => {
                // Reports the entry even when it is already the chosen one, then closes the sheet.
                // The close button and the sheet's own onClose close it without reporting.
                onChoose(sort);
                close();
              }}
            >
              <Base
                size={30}
                isBold={sort === chosen}
                color={sort === chosen ? palette.blue : palette.black}
              >
                {label}
              </Base>
            </Pressable>
          ))}
          <LessonButton text="닫기" onPress={close} />
        </View>
      </BottomSheet>
    </>
  );
}
