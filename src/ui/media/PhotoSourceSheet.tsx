import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { BottomModal } from "../modals/BottomModal";
import { MenuRow } from "../modals/MenuRow";
import type { PhotoSource } from "./usePhotoUpload";

interface PhotoSourceMenuProps {
  /** `choose` of `usePhotoUpload`. */
  onChoose: (source: PhotoSource) => void;
  /** Adds the row "사진 삭제". */
  onDelete?: () => void;
  deleteColor?: string;
}

interface PhotoSourceSheetProps extends PhotoSourceMenuProps {
  isVisible: boolean;
  onClose: () => void;
  /** Shown in place of the rows: a question before deleting. */
  children?: ReactNode;
}

/** Asks where a photo shall come from. */
export function PhotoSourceSheet({ isVisible, onClose, children, ...menu }: PhotoSourceSheetProps) {
  return (
    <BottomModal isVisible={isVisible} onCancel={onClose} radius={30} label="사진 선택">
      {children || <PhotoSourceMenu deleteColor={palette.red} {...menu} />}
    </BottomModal>
  );
}

/** The rows alone, for a dialog of another shape. */
export function PhotoSourceMenu({ onChoose, onDelete, deleteColor }: PhotoSourceMenuProps) {
  return (
    <>
      <MenuRow text="카메라" onPress={() => onChoose("camera")} />
      <View style={classes("h-2 bg-gray100")} />
      <MenuRow text="앨범에서 선택" onPress={() => onChoose("album")} />
      {onDelete && (
        <>
          <View style={classes("h-2 bg-gray100")} />
          <MenuRow text="사진 삭제" color={deleteColor} onPress={onDelete} />
        </>
      )}
    </>
  );
}
