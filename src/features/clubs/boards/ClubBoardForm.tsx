/*
 * Lets a member write or change a club post. The outer component fetches the boards on offer and
 * mounts the fields once they are there; the fields hold the typed values in state, check them
 * with errorsOf on each render and send them through useSaveClubPost. The endpoint tells the save
 * whether the post is new, while data fills the fields. What follows a successful save is left to
 * the callback.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { Keyboard, Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { type Id, toFlag } from "@/core/wire";
import {
  BodyField,
  PhotosField,
  PostSubmitButton,
  TitleField,
} from "@/features/posts/shared/PostFields";
import { photoFields } from "@/features/posts/shared/postForm";
import type { BoardPost } from "@/features/posts/types";
import { Base } from "@/ui/Base";
import type { FieldHandle } from "@/ui/fields/defaultFieldProps";
import { FormPage } from "@/ui/fields/FormPage";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { storedPhotos } from "@/ui/media/photoFile";
import { usePhotos } from "@/ui/media/usePhotos";

import { BoardChips } from "./BoardChips";
import { boardChoicesQuery, useSaveClubPost } from "./queries";
import { type BoardChoices, errorsOf } from "./rules";
import type { ClubPostEndpoint, SavedClubPost } from "./types";

interface ClubBoardFormProps {
  club_idx: string;
  endpoint: ClubPostEndpoint;
  /** The post to change. */
  data?: Omit<BoardPost, "board_idx"> & { board_idx: Id };
  callback: (saved: SavedClubPost) => void;
}

/** The form of new and changed posts of a club. */
export function ClubBoardForm(props: ClubBoardFormProps) {
  const { data, isError, error, refetch } = useQuery(boardChoicesQuery(props.club_idx));
  // Looks at data before isError, so that a failed refetch does not throw away a form in use.
  // Fields mounts only now because its state takes its first values from these choices.
  if (data) return <Fields {...props} {...data} />;
  return isError ? <FailedNotice error={error} onRetry={() => void refetch()} /> : <SlowLoading />;
}

function Fields(props: ClubBoardFormProps & BoardChoices) {
  const { data: post, writable, noticeBoardId } = props;
  // A changed post starts on its own board, a new one on the first board open to the member, or on
  // none. The id becomes text because the choices carry text ids and are compared with ===.
  const [board_idx, changeBoard] = useState(post ? String(post.board_idx) : writable[0]?.id);
  const [title, setTitle] = useState(post?.title ?? "");
  const [content, setContent] = useState(post?.content ?? "");
  const [notice, setNotice] = useState(post?.is_notice === "T");
  const [wasSubmitted, setWasSubmitted] = useState(false);
  const photos = usePhotos(storedPhotos(post?.boardFile));
  const saving = useSaveClubPost(props.club_idx, props.endpoint);
  const body = useRef<FieldHandle>(null);

  const errors = errorsOf(title, content, photos.files.length);
  const isValid = !errors.title && !errors.content;
  // Errors stay hidden until the first try to submit, then follow the typing.
  const shownErrors = wasSubmitted ? errors : undefined;

  function onSubmit() {
    Keyboard.dismiss();
    setWasSubmitted(true);
    // Photos still uploading hold the save back, since photoFields reads them as they stand at
    // this moment.
    if (!isValid || photos.isUploading) return;
    const values = { board_idx, title, content, notice, is_notice: toFlag(notice) };
    // Order matters: the typed values replace those of the old record, and the photo fields come
    // last. For a new post the spread of undefined adds nothing.
    saving.mutate({ ...post, ...values, ...photoFields(photos) }, { onSuccess: props.callback });
  }

  // The notice checkbox needs the test for undefined: with no writable board and no notice board,
  // both ids are undefined and would count as equal.
  return (
    <FormPage
      footer={
        <PostSubmitButton isValid={isValid} isUploading={photos.isUploading} onPress={onSubmit} />
      }
    >
      {writable.length > 0 && (
        <BoardChips boards={writable} chosenId={board_idx} onPress={({ id }) => changeBoard(id)} />
      )}
      <View style={classes("px-30 pb-40")}>
        <TitleField
          placeholder="제목(40자)"
          value={title}
          onChange={setTitle}
          error={shownErrors?.title}
          autoFocus={!post}
          onNext={() => body.current?.focus()}
        />
        <BodyField ref={body} value={content} onChange={setContent} error={shownErrors?.content} />
        <Base size={26} color={palette.gray200} style={classes("mt-30 mb-n20")}>
          사진(최대 10장)
        </Base>
        <PhotosField photos={photos} />
        {board_idx !== undefined && board_idx === noticeBoardId && (
          <Pressable
            role="checkbox"
            aria-checked={notice}
            style={classes(
              "flex-row align-center justify-between py-24 border-top-2 border-gray100",
            )}
            onPress={() => setNotice(!notice)}
          >
            <Base size={28}>공지로 등록하기</Base>
            <Rounded value={notice} />
          </Pressable>
        )}
      </View>
    </FormPage>
  );
}

function Rounded({ value }: { value: boolean }) {
  return (
    <View
      style={classes(
        `w-60 h-60 rounded-8 flex-center ${value ? "bg-red" : "border-2 border-gray100"}`,
      )}
    >
      <SmallIcon type="check" size={vw(32)} fill={value ? palette.white : palette.gray600} />
    </View>
  );
}
