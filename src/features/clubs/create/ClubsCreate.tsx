/*
 * Guides a signed-in user through founding a club in two steps, a carousel page each, with one
 * button that moves on from the first and creates the club from the second. Both steps write into
 * one values object held here, so what was typed survives moving between them. The errors are
 * worked out from those values on every render, and those of the active step decide whether the
 * button goes ahead.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { Keyboard, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { replace } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useBackButton } from "@/core/navigation/useBackButton";
import { palette } from "@/core/palette";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { usePickedCenter } from "@/features/centers/shared/centerPicker";
import { Base } from "@/ui/Base";
import { Carousel, type CarouselHandle } from "@/ui/Carousel";
import { FormFrame, FormScrollView } from "@/ui/fields/FormPage";
import { SubmitButton } from "@/ui/fields/SubmitButton";
import { NewTab } from "@/ui/headers/NewTab";

import { categoryCodesQuery } from "../form/queries";
import {
  additionalErrors,
  basicErrors,
  centerValues,
  type ClubValues,
  hasNone,
} from "../form/rules";
import { useCreateClub } from "./queries";
import { AdditionalForm, BasicForm } from "./steps";

const STEPS = [0, 1] as const;
type Step = (typeof STEPS)[number];

const blank: ClubValues = {
  clubName: "",
  centerName: "",
  intro: "",
  categories: [],
  openAge: true,
  symbol: [],
};

export default function ClubsCreate({ navigation, route }: RootScreenProps<"ClubsCreate">) {
  const user = useMemberGuard();
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const pages = useRef<CarouselHandle>(null);
  const [values, setValues] = useState(blank);
  const [activeIndex, setActiveIndex] = useState<Step>(0);
  // Kept for each step, so that the second page does not open with errors for fields not yet seen.
  const [submitted, setSubmitted] = useState({ 0: false, 1: false });
  const [isUploading, setIsUploading] = useState(false);
  const codes = useQuery(categoryCodesQuery);
  const creation = useCreateClub(codes.data ?? []);

  // Merges into the latest state, so that two changes made before a render, say a name and an
  // intro, both stay.
  const change = (changes: Partial<ClubValues>) => setValues((old) => ({ ...old, ...changes }));
  usePickedCenter(route.params?.center, (center) => change(centerValues(center)));

  const errors = { 0: basicErrors(values), 1: additionalErrors(values) };
  const isValid = hasNone(errors[activeIndex]);
  // A step is given its errors only after a submit of its own; before that it gets an empty
  // object.
  const formOf = (step: Step) => ({ values, change, errors: submitted[step] ? errors[step] : {} });

  // Moves state and carousel together. They must not drift apart, as activeIndex picks the errors
  // that count and the button's action.
  function setIndex(step: Step) {
    Keyboard.dismiss();
    setActiveIndex(step);
    pages.current?.snapToItem(step);
  }

  function submit() {
    setSubmitted({ ...submitted, [activeIndex]: true });
    if (!isValid) return;
    // The first step sends nothing. The second is reached only from here, after basicErrors has
    // found no error.
    if (activeIndex === 0) return setIndex(1);
    // AdditionalForm is handed setIsUploading, and creating the club waits while that flag is set.
    if (isUploading) return flash("사진을 올리는 중입니다.");
    creation.mutate(values, {
      // Replaces this screen, so that going back from the new club does not return to the finished
      // form.
      onSuccess: ({ club_idx }) => replace("ClubsNavigation", { club_idx, created: true }),
    });
  }

  // On the second step the back button returns to the first; on the first step this handler is
  // off.
  useBackButton(() => setIndex(0), activeIndex === 1);
  const button = (
    <SubmitButton
      // One for each step, so that the second tap of a double tap stays with the first.
      key={activeIndex}
      submit={submit}
      isValid={isValid}
      isSubmitting={creation.isPending}
      invalidColors={palette.gray600}
      style={[classes("border-none"), { height: vw(110) + bottom }]}
      buttonStyle={{ paddingBottom: bottom }}
    >
      <Base size={30} isBold color={palette.white}>
        {activeIndex === 0 ? "다음 단계" : "클럽 생성"}
      </Base>
    </SubmitButton>
  );

  // Swiping is disabled on the carousel, so a page cannot change without the checks in submit.
  return (
    <View style={classes("flex bg-white")}>
      <NewTab navigation={navigation} title="클럽 생성" />
      {user && (
        <FormFrame footer={button}>
          <Carousel
            ref={pages}
            data={STEPS}
            width={width}
            scrollEnabled={false}
            pagination={false}
            fillsHeight
            renderItem={({ item: step }) => (
              <FormScrollView contentContainerStyle={classes("p-40")}>
                {step === 0 ? (
                  <BasicForm form={formOf(0)} />
                ) : (
                  <AdditionalForm form={formOf(1)} codes={codes} setIsUploading={setIsUploading} />
                )}
              </FormScrollView>
            )}
          />
        </FormFrame>
      )}
    </View>
  );
}
