/*
 * Holds the state of the edit page and joins two separate saves behind one footer button. The
 * first tab gathers text values and two photo lists and sends them with the values the form opened
 * with; the second sends the manager list. After a save the server's answer becomes the new
 * starting point, so the next save is compared with what is stored. Both mutations live here and
 * not in the tabs, and while either runs the body takes no touches.
 */
import { useRef, useState } from "react";
import { useForm } from "react-hook-form";
import { ActivityIndicator, View } from "react-native";

import { goBack } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import type { AuthUser } from "@/core/session/types";
import { classes, vw } from "@/core/styles";
import { mergeEdits } from "@/core/utils/changes";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { storedPhotos, type PhotoFile } from "@/ui/media/photoFile";
import { Pictures } from "@/ui/media/Pictures";
import { usePhotos } from "@/ui/media/usePhotos";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { ScaleButton } from "@/ui/ScaleButton";
import { Tab } from "@/ui/tabs/Tab";
import { Tabs } from "@/ui/tabs/Tabs";

import { isAdmin } from "../shared/rights";
import type { Center } from "../types";
import { AddressFields } from "./AddressFields";
import { AdminForm, type AdminFormHandle } from "./AdminForm";
import { FacilityFields, PhoneFields, TextField } from "./fields";
import { useSaveManagers, useUpdateCenter } from "./queries";
import { Section } from "./Section";
import { type CenterValues, joinedFields, valuesOf } from "./values";

interface CenterFormProps {
  center: Center;
  user: AuthUser;
  /** Drops the form and reads the centre anew. */
  reopen: () => void;
}

export function CenterForm({ center, user, reopen }: CenterFormProps) {
  // The values edits are compared with. The initializer runs once per mount, so a new center prop
  // does not overwrite what was typed; showSaved moves the baseline forward after a save.
  const [opened, setOpened] = useState(() => valuesOf(center));
  // Validating on change keeps formState.isValid current, which colours the save button.
  const { control, formState, handleSubmit, getValues, reset } = useForm({
    mode: "onChange",
    defaultValues: opened,
  });
  const photos = usePhotos(storedPhotos(center.file));
  const infoPhotos = usePhotos(storedPhotos(center.centerInfoFile));
  // One list for both fields, in the order of removal.
  const [removed, setRemoved] = useState<PhotoFile[]>([]);
  // Kept apart from center.managers, because a save of the managers replaces this list without
  // reading the centre again.
  const [managers, setManagers] = useState(center.managers);
  // Decides which form the footer button submits. The second tab exists for administrators alone,
  // so for others this stays false.
  const [isManagersTab, setIsManagersTab] = useState(false);
  // Set by the map through AddressFields; while true the page does not scroll.
  const [isDragging, setIsDragging] = useState(false);
  const adminForm = useRef<AdminFormHandle>(null);
  const update = useUpdateCenter();
  const saveManagers = useSaveManagers(center.center_idx);

  const isAdministrator = isAdmin(center, user);
  // An upload in either list holds back the save of the whole first tab.
  const isUploading = photos.isUploading || infoPhotos.isUploading;
  const isSaving = update.isPending || saveManagers.isPending;

  // Takes the stored record as the new baseline. The values as sent are needed too, since the form
  // may have moved on while the request ran.
  function showSaved(saved: Center | undefined, sent: CenterValues) {
    // Only the record gives new photos their ids; without them they could not be removed.
    if (!saved) return reopen();
    // Others may have changed it, too, and a field may have been typed in during the save.
    const stored = valuesOf(saved);
    setOpened(stored);
    // The merge starts from sent and not from opened: a field that differs from what was sent was
    // typed after the press, and one that does not can take the stored value.
    reset(mergeEdits({ opened: sent, edited: getValues(), stored }, joinedFields));
    photos.reset(storedPhotos(saved.file));
    infoPhotos.reset(storedPhotos(saved.centerInfoFile));
    // These removals went out with the finished save; kept, they would be sent again with the next
    // one.
    setRemoved([]);
  }

  // The first callback runs when the fields are valid, the second shows the first error as a flash
  // message. An invalid field is therefore reported before a running upload.
  const validateAndSave = handleSubmit(
    (values) => {
      if (isUploading) return flash("사진을 올리는 중입니다.");
      const changes = { opened, values, file: photos.files, file2: infoPhotos.files, removed };
      update.mutate(changes, { onSuccess: (saved) => showSaved(saved, values) });
    },
    // The field itself may be out of sight.
    (errors) => flash(Object.values(errors)[0]?.message),
  );
  const submit = () => void validateAndSave();

  // Has the shape AdminForm expects of save. onError goes back to that form, which marks the
  // refused address.
  function submitManagers(edited: string[], onError: (error: unknown) => void) {
    const changes = { opened: managers, edited };
    saveManagers.mutate(changes, {
      onError,
      onSuccess(list) {
        // The joined list is also the key of AdminForm: going from "a,b" to "a" mounts it anew
        // with the stored list, while a failed save leaves the key and the typed addresses alone.
        setManagers(list);
        // Checked against the new list, because center still carries the old one. Users who have
        // taken themselves out lose their rights and leave the page.
        if (!isAdmin({ ...center, managers: list }, user)) goBack();
      },
    });
  }

  // Serves both photo lists. A removal takes the photo out of its own list and also notes it in
  // the shared one, which the next save sends.
  function renderPhotos({ field }: typeof photos) {
    function onRemove(file: PhotoFile) {
      field.onRemove(file);
      setRemoved([...removed, file]);
    }
    return <Pictures {...field} onRemove={onRemove} max={10} directory="center" />;
  }

  return (
    <FormPage
      scrollEnabled={!isDragging}
      contentContainerStyle={classes("px-30 pb-40")}
      footer={
        <SaveButton
          isReady={isManagersTab || (formState.isValid && !isUploading)}
          isSaving={isSaving}
          onPress={isManagersTab ? () => adminForm.current?.submit() : submit}
        />
      }
    >
      {/* What was changed during a save would be replaced by its result. */}
      <View style={{ pointerEvents: isSaving ? "none" : "auto" }}>
        <Tabs containerStyles={classes("px-0")} onChange={(index) => setIsManagersTab(index === 1)}>
          <Tab title="볼링장 정보" active>
            <Section title="대표사진" hint="(최대 10장)">
              {renderPhotos(photos)}
            </Section>
            {isAdministrator && (
              <>
                <PhoneFields control={control} submit={submit} />
                <TextField control={control} name="open_time" />
                <TextField control={control} name="charge" />
                <TextField control={control} name="rental" />
              </>
            )}
            <Section title="볼링장 운영정보" hint="(요금, 운영시간, 대화료 등)">
              {renderPhotos(infoPhotos)}
            </Section>
            {isAdministrator && (
              <>
                <AddressFields control={control} submit={submit} onDragChange={setIsDragging} />
                <FacilityFields control={control} />
              </>
            )}
          </Tab>
          {isAdministrator && (
            <Tab title="운영진관리">
              <AdminForm
                key={managers.join()}
                ref={adminForm}
                managers={managers}
                save={submitManagers}
              />
            </Tab>
          )}
        </Tabs>
      </View>
    </FormPage>
  );
}

interface SaveButtonProps {
  /** Only the looks: a press on the grey button says what is missing. */
  isReady: boolean;
  /**
   * Wins over isReady: the button is disabled, turns grey and shows a spinner in place of its
   * label.
   */
  isSaving: boolean;
  onPress: () => void;
}

function SaveButton({ isReady, isSaving, onPress }: SaveButtonProps) {
  // Added to the usual 20 below the button, so the gap remains when the inset is zero.
  const inset = useBottomInset();
  return (
    <View style={[classes("px-30 pt-20 bg-white"), { paddingBottom: inset + vw(20) }]}>
      <ScaleButton
        aria-label="저장하기"
        disabled={isSaving}
        scale={0.98}
        style={classes(
          `h-100 rounded-50 flex-center ${isReady && !isSaving ? "bg-blue" : "bg-gray400"}`,
        )}
        onPress={onPress}
      >
        {isSaving ? (
          <ActivityIndicator color={palette.blue} />
        ) : (
          <Base size={28} isBold={isReady} color={isReady ? palette.white : palette.gray200}>
            저장하기
          </Base>
        )}
      </ScaleButton>
    </View>
  );
}
