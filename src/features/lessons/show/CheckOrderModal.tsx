/*
 * Asks for a last confirmation before a lesson package is applied for. With a `product` it shows
 * that one row and puts the accept button in the footer. Without one it lists the lesson's
 * packages, each with its own button, and the footer only cancels.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";

import { LessonButton } from "../shared/LessonButton";
import { LessonDialog, type LessonDialogProps } from "../shared/LessonDialog";
import type { Lesson, LessonProduct } from "../types";
import { PackageRow } from "./PackageRow";

interface CheckOrderModalProps extends LessonDialogProps {
  lesson: Lesson;
  /** Without one, every package is offered. */
  product?: LessonProduct;
  onAccept: (product: LessonProduct) => void;
}

/**
 * `lesson` stays inside `dialog`, because both the list below and `LessonDialog` need it.
 */
export function CheckOrderModal({ product, onAccept, ...dialog }: CheckOrderModalProps) {
  // A lesson without products gives an empty list.
  const offered = product ? [product] : (dialog.lesson.products ?? []);
  return (
    <LessonDialog title="👏🏻 신청전에 확인 부탁드려요!" {...dialog}>
      <View>
        {offered.map((one) => (
          <PackageRow key={one.id} product={one} onApply={product ? undefined : onAccept} />
        ))}
      </View>
      <View style={classes("flex-row gap-16")}>
        <View style={classes("flex")}>
          <LessonButton look="red" text="취소하기" onPress={dialog.onCancel} />
        </View>
        {product && (
          <View style={classes("flex")}>
            <LessonButton text="신청하기" onPress={() => onAccept(product)} />
          </View>
        )}
      </View>
    </LessonDialog>
  );
}
