/*
 * Lays out the fields for founding a club in two groups: name, centre and introduction first, then
 * categories, age setting and picture. Both groups read and write the one `ClubForm` they are
 * given and keep no state of their own. The category codes come in as a query result, so loading
 * and failure are handled here.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { openCenterPicker } from "@/features/centers/shared/centerPicker";
import { RetryButton } from "@/ui/lists/RetryButton";

import {
  ClubCategories,
  ClubCenter,
  type ClubForm,
  ClubIntro,
  ClubName,
  ClubOpenAge,
  ClubSymbol,
} from "../form/fields";
import type { ClubCategoryCode } from "../form/types";

/**
 * Serves both the name field's submit key and the centre row, so finishing the name leads straight
 * on to choosing a centre.
 */
const pickCenter = () => openCenterPicker({ navigate: "ClubsCreate" });

export function BasicForm({ form }: { form: ClubForm }) {
  return (
    <View style={classes("gap-16")}>
      <ClubName form={form} autoFocus onSubmitEditing={pickCenter} />
      <ClubCenter form={form} onPress={pickCenter} />
      <ClubIntro form={form} />
    </View>
  );
}

interface AdditionalFormProps {
  form: ClubForm;
  codes: UseQueryResult<ClubCategoryCode[]>;
  setIsUploading: (isUploading: boolean) => void;
}

export function AdditionalForm({ form, codes, setIsUploading }: AdditionalFormProps) {
  // Nothing is drawn until the first request ends. If it failed, the form still appears, with no
  // choices but a retry button.
  if (!codes.data && !codes.isFetched) return null;
  // Ids become text because `categories` holds strings and is searched with `includes`, where 3
  // would not match "3".
  const choices = (codes.data ?? []).map(({ item_idx, item_value }) => ({
    value: String(item_idx),
    label: item_value,
  }));
  return (
    <View style={classes("gap-56")}>
      <View>
        <ClubCategories form={form} title="클럽 구분" choices={choices} />
        {!codes.data && <RetryButton onPress={() => void codes.refetch()} />}
      </View>
      <ClubOpenAge form={form} />
      <ClubSymbol form={form} setIsUploading={setIsUploading} />
    </View>
  );
}
