/*
 * Shows a header, a list of comments and an input bar, and connects the rows to the dialogs that
 * act on them. The rows and the functions that change them come from the `comments` prop; what is
 * kept here is which comment a dialog is open for and which new comment is still to be scrolled
 * to. A row asks for a reply, a menu or a member popup, and the thread passes that on to the form
 * or opens the dialog. Rights are worked out here from the viewer and the comment, then given to
 * the menu.
 */
import { FlashList, type FlashListProps, type FlashListRef } from "@shopify/flash-list";
import {
  useEffect,
  useImperativeHandle,
  useRef,
  type ReactElement,
  type ReactNode,
  type Ref,
} from "react";
import { View } from "react-native";

import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import type { Flag, Id } from "@/core/wire";
import { MemberModal, type MemberModalHandle } from "@/features/chats/shared/MemberModal";
import { RetryButton } from "@/ui/lists/RetryButton";
import { Loader } from "@/ui/loading/Loader";
import { useOpening } from "@/ui/modals/useOpening";

import { Comment } from "../comments/Comment";
import { CommentForm, type CommentFormHandle, type FormManner } from "../comments/CommentForm";
import { CommentMenu, type CommentRights } from "../comments/CommentMenu";
import { deleteMessage, isDeleted } from "../comments/thread";
import type { BoardComment } from "../types";
import type { Comments } from "./useComments";

/**
 * What a screen may set on the list. These props are spread after the two defaults, which they can
 * replace, but before the thread's own data, keys and paging, which they can't.
 */
type ScrollProps = Pick<
  FlashListProps<BoardComment>,
  | "bounces"
  | "showsVerticalScrollIndicator"
  | "refreshControl"
  | "onEndReachedThreshold"
  | "onScroll"
  | "onScrollBeginDrag"
  | "onScrollEndDrag"
  | "onMomentumScrollEnd"
>;

export interface CommentThreadHandle {
  scrollToTop(): void;
}

interface CommentThreadProps extends ScrollProps {
  ref?: Ref<CommentThreadHandle>;
  comments: Comments;
  /** What the comments are about; it scrolls with them. */
  header: ReactElement;
  /** Buttons that float over the list, clear of the input bar. */
  children?: ReactNode;
  /** Room under the last row for those buttons, in design units. */
  bottomSpace?: number;
  /**
   * Without the form its ref stays null, so a reply or an edit asked for by a row or the menu does
   * nothing.
   */
  hasForm?: boolean;
  /** A blinded post shows no comments and takes none. */
  is_blind?: Flag;
  /** The viewer may delete any comment. */
  isModerator?: boolean;
  visibleReporterBadge?: boolean;
  isReportable?: boolean;
  formManner?: FormManner;
  /** After a report, a block or an unblock. */
  reportComment?: () => void;
}

/**
 * The body of a screen with comments: its header, the rows and the input bar. Put it inside
 * `AboveKeyboard`. All rows share one set of dialogs.
 */
export function CommentThread({
  ref,
  comments,
  header,
  children,
  bottomSpace = 40,
  hasForm = true,
  is_blind,
  isModerator = false,
  visibleReporterBadge = true,
  isReportable = true,
  formManner,
  reportComment,
  ...scrollProps
}: CommentThreadProps) {
  const { list, requests } = comments;
  const user = useUser();
  const flashList = useRef<FlashListRef<BoardComment>>(null);
  const newComment = useRef<CommentFormHandle>(null);
  // The id of a comment just sent, until its row is found. A ref, because setting it needs no
  // render of its own.
  const justWritten = useRef<Id>(undefined);
  // The subject is the comment that the dialog is about. The count goes into the dialog's key
  // below, so a new count mounts a fresh dialog without the state of the last one.
  const [menu, openMenu] = useOpening<BoardComment>();
  const [member, openMemberModal] = useOpening<BoardComment>();

  useImperativeHandle(ref, () => ({
    scrollToTop: () => flashList.current?.scrollToOffset({ offset: 0, animated: true }),
  }));

  // Emptied here rather than in the list's data, so paging and the header work on as before.
  const rows = is_blind === "T" ? [] : list.rows;

  // Runs after every render, without a dependency list, because the new row may arrive later than
  // its id. Ids are compared as strings, so 15 matches "15". The id is cleared before scrolling;
  // otherwise each later render would pull the reader back to that row.
  useEffect(() => {
    const index = rows.findIndex((row) => String(row.comment_idx) === String(justWritten.current));
    if (index < 0) return;
    justWritten.current = undefined;
    void flashList.current?.scrollToIndex({ index, viewPosition: 0.5, animated: true });
  });

  // The email decides where the comment has one, and the member number otherwise. The check for a
  // user comes first so that a signed-out viewer owns nothing, even where both numbers are
  // undefined.
  const isSelf = (comment: BoardComment) =>
    user !== undefined &&
    (comment.email ? comment.email === user.email : comment.member_idx === user.member_idx);
  // Writers may edit and delete their own comment but not report it. On somebody else's, a
  // moderator gets delete, and report depends on `isReportable`. Where all three come out false,
  // the row below gets no `openMenu`.
  const rightsOn = (comment: BoardComment): CommentRights => ({
    canEdit: isSelf(comment),
    canReport: isReportable && !isSelf(comment),
    canDelete: isSelf(comment) || isModerator,
  });

  // The id is noted before the comment is added, so the render that brings the row already finds
  // it. Without a comment the id becomes undefined and nothing scrolls.
  function add(comment: BoardComment | undefined) {
    justWritten.current = comment?.comment_idx;
    comments.addComment(comment);
  }

  // Deleted rows have an item type of their own, so FlashList doesn't recycle a full comment's
  // view for a stub. `onEndReached` is dropped once `next` is "done", which stops the asking for
  // pages.
  return (
    <>
      <View style={classes("flex")}>
        <FlashList
          onEndReachedThreshold={0.5}
          showsVerticalScrollIndicator={false}
          {...scrollProps}
          ref={flashList}
          data={rows}
          keyExtractor={(row) => String(row.comment_idx)}
          getItemType={(row) => (isDeleted(row) ? "stub" : "comment")}
          renderItem={({ item }) => (
            <Comment
              comment={item}
              stub={isDeleted(item) ? deleteMessage(item) : undefined}
              visibleReporterBadge={visibleReporterBadge}
              reply={(comment) => newComment.current?.createReply(comment)}
              openMenu={Object.values(rightsOn(item)).includes(true) ? openMenu : undefined}
              openMemberModal={isSelf(item) ? undefined : openMemberModal}
            />
          )}
          ItemSeparatorComponent={Separator}
          ListHeaderComponent={header}
          ListFooterComponent={<Footer list={list} space={bottomSpace} />}
          onEndReached={list.next === "done" ? undefined : list.pull}
          scrollEventThrottle={16}
          keyboardShouldPersistTaps="handled"
          maintainVisibleContentPosition={{ disabled: true }}
        />
        {children}
      </View>

      {hasForm && (
        <CommentForm
          ref={newComment}
          requests={requests}
          is_blind={is_blind}
          {...formManner}
          add={add}
          updated={comments.updatedComment}
        />
      )}
      {menu && (
        <CommentMenu
          key={`menu ${menu.count}`}
          comment={menu.subject}
          rights={rightsOn(menu.subject)}
          requests={requests}
          edit={(comment) => newComment.current?.edit(comment)}
          removeComment={comments.removeComment}
          reportComment={reportComment}
        />
      )}
      {member && (
        <WriterPopup
          key={`member ${member.count}`}
          comment={member.subject}
          onBlockChange={reportComment ?? list.refresh}
        />
      )}
    </>
  );
}

function Separator() {
  return <View style={classes("h-2 mx-30 bg-gray400")} />;
}

/**
 * Covers the first load (`state`) and the following pages (`next`) alike; a retry calls the same
 * `pull` as reaching the end does.
 */
function Footer({ list, space }: { list: Comments["list"]; space: number }) {
  const isLoading = list.state === "loading" || list.next === "loading";
  const hasFailed = list.state === "failed" || list.next === "failed";
  return (
    <View style={classes(`nh-100 pt-20 pb-${space} align-center`)}>
      {isLoading && <Loader size={vw(40)} />}
      {hasFailed && <RetryButton onPress={list.pull} />}
    </View>
  );
}

function WriterPopup(props: { comment: BoardComment; onBlockChange: () => unknown }) {
  const popup = useRef<MemberModalHandle>(null);
  // The modal is opened through its handle, once after mounting. Opening it for another comment
  // therefore relies on the new key that the thread gives this popup.
  useEffect(() => popup.current?.setVisible(true), []);
  // Blocking and unblocking end in the same call: the screen's `reportComment` if it gave one,
  // else a refresh of the list.
  const changed = () => void props.onBlockChange();
  return <MemberModal ref={popup} member={props.comment} blocked={changed} unblock={changed} />;
}
