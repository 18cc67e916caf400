/*
 * Edits a centre's address and shows its place on a map. The street cannot be typed; it comes from
 * the postcode search in the modal. A picked address goes into the form at once, then a lookup
 * turns it into coordinates, which are written to two further form fields that the map reads. The
 * detail line is free text and has no part in the lookup.
 */
import { useRef } from "react";
import { useController, type Control } from "react-hook-form";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { PostcodeSearch } from "@/platform/address/PostcodeSearch";
import { Base } from "@/ui/Base";
import { DefaultField } from "@/ui/fields/DefaultField";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import { CenterMapView } from "../shared/CenterMapView";
import { useLocateAddress } from "./queries";
import { Section } from "./Section";
import type { CenterValues } from "./values";

interface AddressFieldsProps {
  control: Control<CenterValues>;
  submit: () => void;
  /** The page must not scroll while the map is dragged. */
  onDragChange: (isDragging: boolean) => void;
}

export function AddressFields({ control, submit, onDragChange }: AddressFieldsProps) {
  // The rule belongs to this component, so the street is required just where these fields are
  // mounted.
  const street = useController({
    control,
    name: "addr1",
    rules: { required: "주소를 입력해주세요." },
  });
  const detail = useController({ control, name: "addr2" }).field;
  const latitude = useController({ control, name: "latitude" }).field;
  const longitude = useController({ control, name: "longitude" }).field;
  const search = useRef<SwitchingModalHandle>(null);
  const lookup = useLocateAddress();

  // Runs when an address is picked. The street is written before the lookup starts, so it stays in
  // the form even if the lookup fails.
  function applyAddress(address: string) {
    street.field.onChange(address);
    lookup.mutate(address, {
      onSuccess(position) {
        // An address that cannot be located leaves the former coordinates as they are.
        if (!position) return;
        latitude.onChange(position.latitude);
        longitude.onChange(position.longitude);
      },
      // Closes the search after success and failure alike, so it stays open while the lookup runs.
      onSettled: () => search.current?.setVisible(false),
    });
  }

  // The form validates on change, but the message waits for the first attempt to save; otherwise
  // it would show before the user had tried.
  const error = street.formState.isSubmitted ? street.fieldState.error?.message : undefined;
  return (
    <Section title="주소" icon="location1" error={error}>
      <View style={classes("flex-row align-flex-end gap-20 mt-n20")}>
        <DefaultField
          aria-label="주소"
          editable={false}
          style={classes("flex px-0")}
          value={street.field.value}
        />
        <ScaleButton
          style={classes("w-130 h-76 rounded-20 bg-blue flex-center")}
          onPress={() => search.current?.setVisible(true)}
        >
          <Base size={26} isBold color={palette.white}>
            검색
          </Base>
        </ScaleButton>
      </View>
      <DefaultField
        placeholder="상세 주소"
        style={classes("px-0")}
        value={detail.value}
        onChangeText={detail.onChange}
        onSubmitEditing={submit}
      />
      <CenterMapView
        latitude={latitude.value}
        longitude={longitude.value}
        onDragChange={onDragChange}
        style={classes("h-400 mt-30 rounded-20 overflow-hidden")}
      />
      <Modal
        ref={search}
        label="주소 검색"
        avoidKeyboard
        bodyStyles={classes("w-684 h-800 rounded-0")}
      >
        <PostcodeSearch onPick={applyAddress} />
      </Modal>
    </Section>
  );
}
