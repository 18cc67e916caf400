import { Pressable } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { useBottomInset } from "@/ui/modals/useBottomInset";

interface SheetButtonProps {
  disabled?: boolean;
  onPress: () => void;
  children: string;
}

/** The bar that ends a `BottomModal`. */
export function SheetButton({ disabled = false, onPress, children }: SheetButtonProps) {
  const inset = useBottomInset();
  return (
    <Pressable
      role="button"
      disabled={disabled}
      style={[
        classes(disabled ? "bg-gray500" : "bg-blue"),
        // Extends its colour over the sheet's padding for the home bar.
        { paddingBottom: inset, marginBottom: -inset },
      ]}
      onPress={onPress}
    >
      <Base size={30} isBold color={palette.white} style={classes("text-center lh-110")}>
        {children}
      </Base>
    </Pressable>
  );
}
