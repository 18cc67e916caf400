import { FlashList, type FlashListProps, type FlashListRef } from "@shopify/flash-list";
import type { Ref } from "react";

import { FormFrame, FormScrollView, type FormFrameProps } from "../fields/FormPage";

interface FormListProps<Row> extends FlashListProps<Row>, FormFrameProps {
  ref?: Ref<FlashListRef<Row>>;
}

/**
 * A virtualised list with fields in its rows, which keeps the focused one above the keyboard.
 * Rows are recycled: keep what is typed outside them.
 */
export function FormList<Row>({ footer, clearance, ...list }: FormListProps<Row>) {
  return (
    <FormFrame footer={footer} clearance={clearance}>
      <FlashList {...list} renderScrollComponent={FormScrollView} />
    </FormFrame>
  );
}
