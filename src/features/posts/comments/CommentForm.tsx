/*
 * Holds one draft for writing, answering and editing comments, and sends it through a single
 * mutation. The parent starts a reply or an edit through the ref handle; typing, the chips and a
 * finished photo upload change the same draft. On submit the draft goes to `send`, which empties
 * the field at once, inserts or updates, and then either ends the modes that were sent or puts the
 * text back. The counter `begun` goes into the mutation's key, so it decides whether a new try
 * counts as the same comment as the last.
 */
import { LinearGradient } from "expo-linear-gradient";
import { useImperativeHandle, useRef, useState, type Ref } from "react";
import { View } from "react-native";

import { BOARD_ID } from "@/core/boards";
import { haptics } from "@/core/haptics";
import { useMutation } from "@/core/mutation";
import { useDraft } from "@/core/navigation/drafts";
import { palette, type PaletteColor } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import type { Flag } from "@/core/wire";
import { Base } from "@/ui/Base";
import { Autosize } from "@/ui/fields/Autosize";
import type { FieldHandle } from "@/ui/fields/defaultFieldProps";
import { SubmitButton } from "@/ui/fields/SubmitButton";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { PhotoSourceSheet } from "@/ui/media/PhotoSourceSheet";
import { usePhotoUpload } from "@/ui/media/usePhotoUpload";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { Touch } from "@/ui/Touch";

import type { BoardComment } from "../types";
import { AttachedPhoto } from "./AttachedPhoto";
import { knownComments, lookForComment } from "./commentLook";
import {
  afterFailure,
  afterSuccess,
  asNewComment,
  emptyDraft,
  isSendable,
  startEditing,
  stopEditing,
  whileSending,
  withoutImage,
  type Draft,
} from "./draft";
import { type CommentRequests, reloadAfterSilence } from "./queries";
import type { CommentChange } from "./thread";

/**
 * Both calls change the draft inside the form and then focus the field, so the parent keeps no
 * copy of the mode.
 */
export interface CommentFormHandle {
  createReply(comment: BoardComment): void;
  edit(comment: BoardComment): void;
}

/** Where one kind of thread has an input bar that differs from that of posts. */
export interface FormManner {
  /** The button's text while a comment is edited. */
  editLabel?: string;
  /**
   * Flashed after an edit only; a new comment or a reply has its own fixed text.
   */
  editedMessage?: string;
  /** Replying and editing end each other, and a mode that ends leaves the text and the photo. */
  hasOneMode?: boolean;
}

interface CommentFormProps extends FormManner {
  ref?: Ref<CommentFormHandle>;
  requests: CommentRequests;
  /**
   * "T" stops new comments and replies in `submit`, while an edit still goes through.
   */
  is_blind?: Flag;
  /** Gets no record from a server that sends none back. */
  add: (comment: BoardComment | undefined) => void;
  /**
   * Called after an edit, and also when a repeated try rewrites a comment that an earlier try had
   * already stored.
   */
  updated: (change: CommentChange) => void;
}

/** The input bar. What is typed lives only here, so typing draws nothing of the thread. */
export function CommentForm({
  ref,
  requests,
  is_blind,
  editLabel = "등록",
  editedMessage = "수정되었습니다.",
  hasOneMode = false,
  add,
  updated,
}: CommentFormProps) {
  const user = useUser();
  const bottom = useBottomInset();
  const field = useRef<FieldHandle>(null);
  const [draft, setDraft] = useState(emptyDraft);
  const [isChoosingPhoto, setChoosingPhoto] = useState(false);
  // The path on the device, shown only while the upload runs; afterwards the preview comes from
  // `draft.image`.
  const [localPhoto, setLocalPhoto] = useState<string>();
  /** Whoever empties the field begins another comment: it must not replace one that got no answer. */
  const begun = useRef(0);

  // Merges into the newest draft, not the one of the last drawing, so an upload that ends late
  // does not undo what was typed meanwhile.
  const change = (fields: Partial<Draft>) => setDraft((current) => ({ ...current, ...fields }));

  const photo = usePhotoUpload({
    directory: requests.directory,
    onPicked(picked) {
      setChoosingPhoto(false);
      setLocalPhoto(picked.path);
    },
    onUploaded: (image) => change({ image }),
  });

  const send = useMutation<BoardComment | undefined, Draft>({
    // The key is the counter with the ids of the answered and the edited comment: "0,," for a
    // first new comment, "0,12," for a reply to comment 12. A second try with changed words keeps
    // its key; emptying the field first makes it "1,,".
    keyOf: ({ answered, edited }) =>
      [begun.current, answered?.comment_idx, edited?.comment_idx].join(),
    look: lookForComment(requests, user?.member_idx),
    // An edit updates the comment being edited. Otherwise `earlier`, if there is one, is a stored
    // comment that this try must bring up to date, since a second insert would show it twice.
    async mutationFn(sent, earlier) {
      // A try without an answer may have written other words.
      const written = sent.edited ?? earlier;
      if (!written) return requests.insert(sent);
      // If the stored comment has a.jpg and the draft now has b.jpg, `isOther` is true and the
      // stored `file_idx` goes along as `delFile`. An edit has its own `delFile`, set when the
      // photo was taken off. A missing image and "" count as equal.
      const { content, image } = sent;
      const isOther = !sent.edited && (image || "") !== (written.image || "");
      const delFile = isOther ? (written.file_idx ?? undefined) : sent.delFile;
      await requests.update({ ...sent, delFile }, written);
      updated({ comment_idx: written.comment_idx, content, image });
      // An edit gives no record. A rewritten new comment gives the stored one with the sent words,
      // so that `onSuccess` can add it as if it had just been inserted.
      return sent.edited ? undefined : { ...written, content, image };
    },
    // Empties the field before the answer comes. With `hasOneMode` the chips go too, otherwise
    // they stay until `afterSuccess`. The returned function undoes this by joining the sent text
    // with whatever was typed since.
    optimistic(sent) {
      void haptics.notification("success");
      setDraft(hasOneMode ? emptyDraft : whileSending(sent));
      return () => setDraft((current) => afterFailure(current, sent));
    },
    onSuccess(comment, sent) {
      const { edited } = sent;
      // Keeps `lookForComment` from later taking this comment for the stored copy of another one
      // with the same words.
      if (comment) knownComments.add(String(comment.comment_idx));
      // An edit has already reached the thread through `updated`, so only new comments are added
      // here.
      if (!edited) add(comment);
      setDraft((current) => afterSuccess(current, sent));
      field.current?.blur();
      flash(edited ? editedMessage : "등록되었습니다.");
    },
    onError: (error) => reloadAfterSilence(requests, error),
  });

  // A comment that fails comes back into the field.
  useDraft(isSendable(draft) || send.isPending);

  // Has no dependency list, so the handle is made anew at each drawing and reads the current
  // `hasOneMode`.
  useImperativeHandle(ref, () => ({
    createReply(comment) {
      // Drops an edit but keeps its text and photo. Without `hasOneMode` an edit stays beside the
      // reply. The two updates run in this order, so the new answer is not wiped out.
      if (hasOneMode) setDraft(asNewComment);
      change({ answered: comment });
      field.current?.focus();
    },
    edit(comment) {
      // The stored text replaces what was typed, so a different comment begins. `startEditing`
      // takes over only the answered comment, and from `emptyDraft` not even that.
      begun.current++;
      setDraft((current) => startEditing(hasOneMode ? emptyDraft : current, comment));
      field.current?.focus();
    },
  }));

  // A photo that is still on its way belongs to this comment, not to the next.
  const isValid = isSendable(draft) && !photo.isUploading;

  // The checks run in order and the first that fails ends the call. The identity check holds for
  // edits too, and compares ids as text because they may be numbers or strings. Requests without a
  // post, as for meetups, do not match the market board.
  function submit() {
    if (!isValid || send.isPending) return;
    if (is_blind === "T" && !draft.edited) return flash("댓글을 등록할 수 없습니다.");
    if (String(requests.post?.board_idx) === BOARD_ID.MARKET && user?.is_identified !== "T")
      return flash("중고장터 게시판을 이용하기 위해\n최초 1회의 본인인증 확인이 필요합니다.");
    send.mutate(draft);
  }

  // With `hasOneMode` the edited text stays as a new comment; otherwise text and photo go and only
  // the answered comment is kept. The counter moves either way, as what follows is no longer the
  // edit.
  function leaveEditing() {
    void haptics.impact("light");
    begun.current++;
    setDraft(hasOneMode ? asNewComment : stopEditing);
  }

  return (
    <View>
      <LinearGradient
        colors={["rgba(0, 0, 0, 0)", "rgba(0, 0, 0, 0.04)"]}
        style={[classes("absolute top-n20 w-full h-20"), { pointerEvents: "none" }]}
      />
      {photo.isUploading ? (
        <AttachedPhoto localPath={localPhoto} />
      ) : draft.image ? (
        <AttachedPhoto image={draft.image} onRemove={() => setDraft(withoutImage)} />
      ) : null}

      <View
        style={[
          classes("flex-row align-flex-end gap-16 px-24 pt-14 bg-gray100"),
          { paddingBottom: Math.max(bottom, vw(14)) },
        ]}
      >
        <Touch
          aria-label="사진 첨부"
          hitSlop={vw(16)}
          style={classes("h-72 justify-center")}
          onPress={() => setChoosingPhoto(true)}
        >
          <DefaultIcon type="camera" fill={draft.image ? palette.blue : palette.gray200} />
        </Touch>
        <View style={classes("flex flex-row align-flex-start pl-12 bg-white rounded-36")}>
          {draft.answered && (
            <Chip
              text={draft.answered.nick_name}
              label={`${draft.answered.nick_name}님에게 답글 취소`}
              color="blue"
              background="light-sky"
              onPress={() => change({ answered: undefined })}
            />
          )}
          {draft.edited && (
            <Chip text="수정 중" color="red" background="light-pink" onPress={leaveEditing} />
          )}
          <Autosize
            ref={field}
            value={draft.content}
            onChangeText={(content) => {
              // Only an empty field counts as a new start; changing the words of a failed comment
              // does not.
              if (!content) begun.current++;
              change({ content });
            }}
            placeholder="댓글을 남겨주세요!"
            placeholderTextColor={palette.gray700}
            fontSize={26}
            minHeight={vw(38)}
            maxHeight={vw(153)}
            style={classes("flex pl-12 pr-24 py-17")}
          />
        </View>
        <SubmitButton
          submit={submit}
          isValid={isValid}
          isSubmitting={send.isPending}
          validColors={palette.blue}
          invalidColors={palette.gray600}
          style={classes("w-104 h-72 rounded-36 overflow-hidden border-none")}
        >
          <Base size={28} isBold={isValid} color={palette.white}>
            {draft.edited ? editLabel : "등록"}
          </Base>
        </SubmitButton>
      </View>

      <PhotoSourceSheet
        isVisible={isChoosingPhoto}
        onClose={() => setChoosingPhoto(false)}
        onChoose={photo.choose}
      />
    </View>
  );
}

interface ChipProps {
  text: string;
  /**
   * Spoken in place of the text, where the text alone, such as a nickname, does not tell that a
   * press cancels the reply.
   */
  label?: string;
  color: PaletteColor;
  /**
   * Goes into a class name, while `color` is looked up in the palette itself.
   */
  background: PaletteColor;
  onPress: () => void;
}

/**
 * The touch area grows only upwards and downwards, so it does not reach into the text field beside
 * the chip. A long nickname is cut to one line.
 */
function Chip({ text, label, color, background, onPress }: ChipProps) {
  return (
    <Touch
      aria-label={label}
      hitSlop={{ top: vw(12), bottom: vw(12) }}
      style={classes(`h-48 xw-170 mt-12 mr-4 px-16 justify-center rounded-24 bg-${background}`)}
      onPress={onPress}
    >
      <Base size={22} isBold color={palette[color]} numberOfLines={1}>
        {text}
      </Base>
    </Touch>
  );
}
