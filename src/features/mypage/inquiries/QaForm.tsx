/*
 * Collects the texts, category and photos of an inquiry and saves them, for a new one as well as a
 * changed one. Texts and category live in local state and photos in `usePhotos`; each render
 * checks both together. A valid submit joins them with the device info into one request, and the
 * callback runs when the save succeeds.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { Keyboard } from "react-native";

import { useDraft } from "@/core/navigation/drafts";
import { classes } from "@/core/styles";
import {
  BodyField,
  PhotosField,
  PostSubmitButton,
  TitleField,
} from "@/features/posts/shared/PostFields";
import { unknownDevice } from "@/platform/device/unknown";
import type { FieldHandle } from "@/ui/fields/defaultFieldProps";
import { FormPage } from "@/ui/fields/FormPage";
import { SheetSelect } from "@/ui/fields/SheetSelect";
import { usePhotos } from "@/ui/media/usePhotos";

import { categories, errorsOf, requestOf, storedPhotos, valuesOf } from "./form";
import { deviceInfoQuery, useSaveInquiry } from "./queries";
import type { Inquiry } from "./types";

interface QaFormProps {
  /** The inquiry to change; without one the form makes a new one. */
  inquiry?: Inquiry;
  /** Runs after a save, and takes the form off the screen. */
  callback: () => void;
}

export function QaForm({ inquiry, callback }: QaFormProps) {
  // Until the device info has been read, the request carries `unknownDevice`, so the form need not
  // wait for it.
  const { data: deviceInfo = unknownDevice } = useQuery(deviceInfoQuery);
  // The inquiry counts on the first render alone, since later arguments of `useState` are ignored.
  // The edit screen therefore mounts the form after the record has loaded.
  const [values, setValues] = useState(valuesOf(inquiry));
  const photos = usePhotos(storedPhotos(inquiry));
  const [wasSubmitted, setWasSubmitted] = useState(false);
  const saving = useSaveInquiry();
  const body = useRef<FieldHandle>(null);
  // A changed category alone is no draft. An inquiry opened for editing is one from the start,
  // because its texts are already filled in.
  useDraft(Boolean(values.title || values.contents || photos.files.length));

  const errors = errorsOf(values, photos.files.length);
  const isValid = Object.keys(errors).length === 0;
  const isBusy = photos.isUploading || saving.isPending;

  // Errors stay hidden until the first submit and follow the typing from then on.
  const field = (name: "title" | "contents") => ({
    value: values[name],
    onChange: (text: string) => setValues((held) => ({ ...held, [name]: text })),
    error: wasSubmitted ? errors[name] : undefined,
  });

  function chooseCategory(category: string) {
    setValues((held) => ({ ...held, category }));
    return true;
  }

  function submit() {
    Keyboard.dismiss();
    // This must also happen for an invalid form, because it is what makes the errors visible.
    setWasSubmitted(true);
    if (isValid) saving.mutate(requestOf(values, photos, deviceInfo), { onSuccess: callback });
  }

  return (
    <FormPage
      contentContainerStyle={classes("px-30")}
      footer={
        <PostSubmitButton
          text="문의하기"
          isValid={isValid}
          isUploading={isBusy}
          disabled={isBusy}
          onPress={submit}
        />
      }
    >
      <SheetSelect
        label="문의 유형"
        value={values.category}
        choices={categories}
        onChoose={chooseCategory}
        style={classes("h-100 pr-10 justify-space-between")}
      />
      <TitleField
        {...field("title")}
        placeholder="제목(40자)"
        autoFocus={false}
        onNext={() => body.current?.focus()}
      />
      <BodyField ref={body} {...field("contents")} />
      <PhotosField photos={photos} directory="inqury" />
    </FormPage>
  );
}
