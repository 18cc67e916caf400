/*
 * Holds the editor for writing or changing a post, from choosing a board to leaving after the
 * save. One `values` object feeds the fields, and the checks in `errorsOf` are derived from it at
 * each render. Changing the board goes through `chooseBoard`, which may first ask for a region,
 * and ends in `switchTo`. Submitting runs a fixed row of checks, builds the request, saves, and
 * then `leave` picks the next screen.
 */
import { useQuery } from "@tanstack/react-query";
import { type RefObject, useRef, useState } from "react";
import { Keyboard } from "react-native";

import { BOARD_ID } from "@/core/boards";
import { goBackOrHome, navigate, replace, returnTo } from "@/core/navigation/navigate";
import { useUser } from "@/core/session/useAuth";
import { useAppSelector } from "@/core/store/store";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { isActiveReporter } from "@/core/utils/people";
import type { Id } from "@/core/wire";
import { openCenterPicker, usePickedCenter } from "@/features/centers/shared/centerPicker";
import type { FieldHandle } from "@/ui/fields/defaultFieldProps";
import { FormPage } from "@/ui/fields/FormPage";
import { SheetSelect } from "@/ui/fields/SheetSelect";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { storedPhotos } from "@/ui/media/photoFile";
import { usePhotos } from "@/ui/media/usePhotos";
import type { ModalHandle, SwitchingModalHandle } from "@/ui/modals/types";

import { CenterField, ClubField, PriceField, TagField } from "../editor/BoardFields";
import { CenterPostModal } from "../editor/CenterPostModal";
import {
  boardChoices,
  boardName,
  errorsOf,
  needsCenter,
  newPost,
  onBoard,
  requestOf,
  valuesOf,
} from "../editor/form";
import { useSavePost } from "../editor/queries";
import { useRegionSheets } from "../editor/useRegionSheets";
import { writableClubsQuery } from "../queries";
import type { BoardPost, Endpoint, NewPostParams, SavedPost } from "../types";
import { LocationModal } from "./LocationModal";
import { BodyField, PhotosField, PostSubmitButton, TitleField } from "./PostFields";
import { photoFields, TITLE_MISSING } from "./postForm";
import { SelectLocationModal } from "./SelectLocationModal";
import { BARRED_FROM_WRITING } from "./writeGate";

interface DefaultBoardFormProps extends NewPostParams {
  /**
   * Just the one navigation call that the editor needs: it keeps the route's board in step with
   * the chosen one.
   */
  navigation: { setParams(params: { board_idx: string }): void };
  endpoint: Endpoint;
  /** The post to change. */
  data?: BoardPost;
  /** Opens when a change is saved. */
  updatedModal?: RefObject<ModalHandle | null>;
}

/** The editor of new and changed posts, on every board but those of clubs. */
export function DefaultBoardForm(props: DefaultBoardFormProps) {
  const { isFetched } = useQuery(writableClubsQuery(useUser()?.member_idx));
  // After a failure too: only the club field needs the answer, and it offers a retry.
  return isFetched ? <Editor {...props} /> : <SlowLoading />;
}

function Editor(props: DefaultBoardFormProps) {
  const { navigation, endpoint, center, data: post, updatedModal } = props;
  const user = useUser();
  const isLoading = useAppSelector((state) => state.load.isLoading);
  // The starting values are taken at mounting alone, so a later change of `data` or `board_idx` in
  // the props doesn't overwrite what has been typed.
  const [values, setValues] = useState(post ? valuesOf(post) : newPost(String(props.board_idx)));
  const photos = usePhotos(storedPhotos(post?.boardFile));
  // The region of a market offer. It may come with the route, is set by the region sheet, and is
  // dropped when another board is chosen.
  const [locationCenterId, setLocationCenterId] = useState(props.locationCenterId);
  const [sendsPush, setSendsPush] = useState(false);
  // Errors are computed from the start but stay hidden until the first submit, so an empty new
  // form doesn't open full of complaints.
  const [wasSubmitted, setWasSubmitted] = useState(false);
  const regionSheets = useRegionSheets();
  const saving = useSavePost(endpoint, post);
  const body = useRef<FieldHandle>(null);
  const centerPostModal = useRef<SwitchingModalHandle>(null);

  // Merges the picked centre into the values held at that moment, which keeps the text typed so
  // far. The id is stored as a string, like the other values, and a missing name as "".
  usePickedCenter(center, ({ center_idx, center_name }) =>
    setValues((held) => ({
      ...held,
      center_idx: String(center_idx),
      center_name: center_name ?? "",
    })),
  );

  const { board_idx } = values;
  const choices = boardChoices(isActiveReporter(user));
  const isMarketBoard = board_idx === BOARD_ID.MARKET;
  // Needs both the board type and a centre with an id. It decides on the extra dialog before
  // saving, the push flag and where a change returns to.
  const isCenterBoard = props.board_type === "center" && Boolean(center?.center_idx);
  const errors = errorsOf(values, photos.files.length);
  const isValid = Object.keys(errors).length === 0;
  const shownErrors = wasSubmitted ? errors : {};

  // Builds the props that the text fields share, so `name` must be a key of both the values and
  // the errors. A value not set yet is shown as "".
  const field = (name: "title" | "content" | "tag" | "price" | "club_idx") => ({
    value: values[name] ?? "",
    // Works on the held values rather than those of this render, so two changes before the next
    // render don't undo each other.
    onChange: (text: string) => setValues((held) => ({ ...held, [name]: text })),
    error: shownErrors[name],
  });

  // Moves the draft to another board: `onBoard` derives the new values, and the chosen photos are
  // dropped.
  function switchTo(board: string) {
    setValues(onBoard(values, board));
    photos.reset([]);
    // The centre picker finds its way back by the board that the route names.
    navigation.setParams({ board_idx: board });
  }

  // Tells whether the choice was accepted. Other boards are switched to at once. The market needs
  // an identified member, or the answer is false, and a region: if one is known the board changes
  // now, if not the region sheets follow and the answer is true although `values` still names the
  // old board until `chooseRegion` runs.
  function chooseBoard(board: string): boolean {
    if (board !== BOARD_ID.MARKET) {
      regionSheets.close();
      setLocationCenterId(undefined);
      switchTo(board);
    } else if (user?.is_identified !== "T") {
      flash("중고장터 게시판을 이용하기 위해\n최초 1회의 본인인증 확인이 필요합니다.");
      return false;
    } else if (locationCenterId) switchTo(board);
    else regionSheets.showAfterBoardSheet();
    return true;
  }

  // Serves two paths. Coming from the board sheet, it completes the switch to the market. Coming
  // from a submit on the market board, it skips `switchTo`, which would empty the photos; the
  // member then submits again.
  function chooseRegion(centerId: Id) {
    setLocationCenterId(centerId);
    if (!isMarketBoard) switchTo(BOARD_ID.MARKET);
    regionSheets.close();
  }

  // Names the route to return to, which differs for a changed and a new post, along with the board
  // and post that the route needs. For a new post `post_idx` is undefined.
  function pickCenter() {
    openCenterPicker({
      navigate: post ? "PostsNavigation" : "PostsCreate",
      noCreate: true,
      params: { board_idx, post_idx: post?.post_idx },
    });
  }

  // Runs after a successful save. A change on a centre's board returns to that centre's post with
  // `updated` set, and any other change opens the caller's modal. A new post replaces the editor,
  // so going back doesn't lead to the form again; without an answer to take its id from, the
  // editor just closes.
  function leave(saved: SavedPost | undefined) {
    centerPostModal.current?.setVisible(false);
    if (post && isCenterBoard && center) {
      flash("수정되었습니다.");
      const ids = { board_idx, post_idx: post.post_idx, center_idx: center.center_idx };
      returnTo(["CentersNavigation", "PostsShow"], { ...ids, updated: true });
    } else if (post) updatedModal?.current?.setVisible(true);
    else if (saved)
      replace("PostsNavigation", { board_idx, post_idx: saved.post_idx, isNew: true });
    else goBackOrHome();
  }

  // The order matters. The flag is set before the first return so that the errors appear. A
  // missing user counts as barred, since `is_block` must be exactly "F". The region is asked for
  // new market posts, not for changes. A title of blanks is stopped by the trim, and a press
  // during an upload does nothing.
  function submit() {
    setWasSubmitted(true);
    if (!isValid) return;
    if (user?.is_block !== "F") return flash(BARRED_FROM_WRITING);
    if (isMarketBoard && !locationCenterId && !post) return regionSheets.showRegions();
    if (!values.title.trim()) return flash(TITLE_MISSING);
    if (photos.isUploading) return;

    // Undefined outside a centre's board, which keeps "doesn't apply" apart from false, the
    // member's choice not to send a push.
    const isNotificationCenter = isCenterBoard ? sendsPush : undefined;
    const request = requestOf(values, post, { isNotificationCenter, locationCenterId });
    // The photo fields are spread last, so they win over fields of the same name in the request.
    saving.mutate({ ...request, ...photoFields(photos) }, { onSuccess: leave });
  }

  // On a centre's board the dialog comes first and its `accept` calls `submit`, so the checks run
  // after the push choice. Elsewhere they run right away.
  function pressSubmit() {
    Keyboard.dismiss();
    if (isCenterBoard) centerPostModal.current?.setVisible(true);
    else submit();
  }

  // `isLoading` from the store disables the button while the form stays in place. The two region
  // sheets hang on the one `open` value, so they can't both be visible.
  return (
    <>
      <FormPage
        contentContainerStyle={classes("px-30")}
        footer={
          <PostSubmitButton
            isValid={isValid}
            isUploading={photos.isUploading}
            disabled={isLoading}
            onPress={pressSubmit}
          />
        }
      >
        <TitleField {...field("title")} autoFocus={!post} onNext={() => body.current?.focus()}>
          {choices.includes(board_idx) && (
            <SheetSelect
              label="게시판 선택"
              value={board_idx}
              nameOf={boardName}
              choices={choices}
              disabled={post !== undefined}
              onChoose={chooseBoard}
            />
          )}
        </TitleField>
        {isMarketBoard && <PriceField {...field("price")} />}
        {needsCenter(board_idx) && (
          <CenterField
            name={values.center_name}
            error={shownErrors.center_idx}
            onPress={pickCenter}
          />
        )}
        {board_idx === BOARD_ID.PUBLICITY && <ClubField {...field("club_idx")} />}
        <BodyField ref={body} {...field("content")} />
        {board_idx !== BOARD_ID.REPORTER && <TagField {...field("tag")} />}
        <PhotosField photos={photos} />
      </FormPage>

      <CenterPostModal
        ref={centerPostModal}
        sendsPush={sendsPush}
        onChangePush={setSendsPush}
        accept={submit}
      />
      <SelectLocationModal
        isVisible={regionSheets.open === "regions"}
        cancel={regionSheets.close}
        confirm={chooseRegion}
      />
      <LocationModal
        isVisible={regionSheets.open === "prompt"}
        cancel={regionSheets.close}
        confirm={() => {
          // Leads to the screen for the member's own region; the prompt is closed too, so it isn't
          // still open on the way back.
          navigate("UserLocationEdit");
          regionSheets.close();
        }}
      />
    </>
  );
}
