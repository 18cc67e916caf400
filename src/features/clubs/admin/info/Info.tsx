/*
 * Draws the form of a club's details on one scrolling page. Values and the change function come
 * from useClubInfo, and all fields share one form object. A centre picked on another screen comes
 * back as the center prop and enters through the same change function as typed input.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { openCenterPicker, usePickedCenter } from "@/features/centers/shared/centerPicker";
import type { PickedCenter } from "@/features/centers/types";
import { FormPage } from "@/ui/fields/FormPage";

import {
  ClubCategories,
  ClubCenter,
  ClubIntro,
  ClubName,
  ClubOpenAge,
  ClubSymbol,
} from "../../form/fields";
import { categoryCodesQuery } from "../../form/queries";
import { centerValues, clubErrors } from "../../form/rules";
import type { Club } from "../../types";
import { useClubInfo } from "./queries";

/** The club's information. There is no button: every change that keeps the rules is saved. */
export function Info({ club, center }: { club: Club; center?: PickedCenter }) {
  const { values, change } = useClubInfo(club);
  // Codes that are still loading or failed to load count as none, which leaves the category field
  // out.
  const codes = useQuery(categoryCodesQuery).data ?? [];
  usePickedCenter(center, (picked) => change(centerValues(picked)));

  const pickCenter = () =>
    openCenterPicker({ navigate: "Admin", params: { club_idx: String(club.id) } });
  // Edits nothing, but makes a new edits object, so the hook queues another save if the values
  // keep the rules.
  const saveAgain = () => change({});
  // Errors are worked out from the values on screen, so an entry that breaks the rules stays
  // visible beside its error although it is not sent.
  const form = { values, errors: clubErrors(values), change };

  return (
    <FormPage style={classes("bg-white")} contentContainerStyle={classes("p-40 pb-100 gap-48")}>
      <View style={classes("gap-16")}>
        <ClubName form={form} onSubmitEditing={saveAgain} onBlur={saveAgain} />
        <ClubCenter form={form} onPress={pickCenter} />
        <ClubIntro form={form} />
      </View>
      {codes.length > 0 && (
        <ClubCategories
          form={form}
          title="우리 클럽은?"
          choices={codes.map(({ item_value }) => ({ value: item_value, label: item_value }))}
          onTooMany={() => flash("최대 5개까지 선택 가능합니다.")}
        />
      )}
      <ClubOpenAge form={form} />
      <ClubSymbol form={form} />
    </FormPage>
  );
}
