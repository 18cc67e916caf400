/*
 * Loads a post, decides whether the viewer may read it, and draws it with its social bar, comments
 * and member dialog. `PostScreen` holds the query and the refusal. `LoadedPost` mounts only when
 * there is data and no refusal, so the comment request and the updates of listed posts don't start
 * for a refused viewer. Changes come back through `refresh`, `reopen` or the reset of the
 * comments, and refs reach the dialogs that children own.
 */
import { useIsFocused, useNavigation } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { View } from "react-native";

import { AdManagerBanner } from "@/core/ads/AdManagerBanner";
import { BOARD_ID } from "@/core/boards";
import { useUser } from "@/core/session/useAuth";
import { reviewAsync } from "@/core/store/slices/review";
import { useAppDispatch } from "@/core/store/store";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { createSignal } from "@/core/utils/signal";
import { MemberModal, type MemberModalHandle } from "@/features/chats/shared/MemberModal";
import { AboveKeyboard } from "@/ui/AboveKeyboard";
import { leave } from "@/ui/headers/back";
import { NewTab } from "@/ui/headers/NewTab";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { useScrollActions } from "@/ui/lists/useScrollActions";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { ShareLogo } from "@/ui/share/logos";
import { Touch } from "@/ui/Touch";

import { reloadPostLists, updateListedPost, useDeletePost, useToggleLike } from "../queries";
import { CommentThread } from "../shared/CommentThread";
import { LikeButton } from "../shared/LikeButton";
import { PostAction } from "../shared/PostAction";
import { PostHead } from "../shared/PostHead";
import { shareableOf } from "../shared/shareable";
import { Socials, type SocialsHandle } from "../shared/Socials";
import { postComments, useComments } from "../shared/useComments";
import { usePost } from "../shared/usePost";
import type { BoardPost } from "../types";
import { Extras, type Extra } from "./extras";
import { PostArticle } from "./PostArticle";
import { refusalFor } from "./rules";

interface PostScreenProps {
  params: { board_idx: string; post_idx: string; isNew?: boolean; updated?: boolean };
  /** On a center's board there is no market gate, and every post has the comment input. */
  isCenterBoard?: boolean;
  /**
   * Each extra names its own place and test; when left out, the post is drawn without any.
   */
  extras?: readonly Extra[];
  /**
   * Opens the editor. It reaches the menu only for the author of a post that isn't blind.
   */
  edit: () => void;
  /** After a report or a block, in place of loading the post and its comments again. */
  reopen?: () => void;
}

/** A post of a community board or of a center's board. It draws its own header. */
export function PostScreen(props: PostScreenProps) {
  const { board_idx, post_idx, updated } = props.params;
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const user = useUser();
  const query = usePost({ board_idx, post_idx }, updated);
  const refresh = () => void query.refetch();

  // A server may itself refuse what the viewer must not read: then the route names the board.
  const boardId = query.data?.post.board_idx ?? (query.isError ? board_idx : "");
  // Worked out on each render, so a change of user or a newly loaded post is judged at once.
  const refusal = refusalFor(boardId, user, !props.isCenterBoard);
  // Waits for focus, so that a screen lying under another one neither shows the toast nor
  // navigates. When focus returns, the changed `isFocused` runs the effect again.
  useEffect(() => {
    if (!refusal || !isFocused) return;
    flash(refusal);
    leave(navigation);
  }, [refusal, isFocused, navigation]);

  // Data that is already there wins over a failed refetch, so the post stays on show. The notice
  // below needs an error without data, and a refused viewer sees just the header until the effect
  // has left the screen.
  if (query.data && !refusal) return <LoadedPost {...props} {...query.data} refresh={refresh} />;
  return (
    <>
      <NewTab navigation={navigation} />
      {!refusal && query.isError && <FailedNotice error={query.error} onRetry={refresh} />}
      {query.isPending && <SlowLoading />}
    </>
  );
}

/**
 * `post` and `isAuthor` come from the query's answer, which `PostScreen` spreads in after its own
 * props.
 */
interface LoadedPostProps extends PostScreenProps {
  post: BoardPost;
  isAuthor: boolean;
  refresh: () => void;
}

function LoadedPost(props: LoadedPostProps) {
  const { params, post, isAuthor, isCenterBoard = false, extras = [], refresh } = props;
  // Requests go by the ids of the route, the same ones that loaded the post. The board tests below
  // go by the post's own `board_idx`.
  const ids = { board_idx: params.board_idx, post_idx: params.post_idx };
  const isNotice = post.board_idx === BOARD_ID.NOTICE;
  const isMarket = post.board_idx === BOARD_ID.MARKET;
  const isBlind = post.is_blind === "T";

  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const socials = useRef<SocialsHandle>(null);
  const memberModal = useRef<MemberModalHandle>(null);
  const scroll = useScrollActions();
  // Created once by the initializer, and the state setter is not kept: a drag changes the signal
  // without rendering this whole screen.
  const [isScrolling] = useState(() => createSignal(false));
  const like = useToggleLike(ids.post_idx);
  const deletion = useDeletePost(ids);
  // For a notice or a blind post no comments are asked for, and the total can stay undefined,
  // which the list update below allows for.
  const comments = useComments(postComments(ids.board_idx, ids.post_idx), {
    enabled: !isNotice && !isBlind,
  });

  // A refetch leaves both dependencies equal, so it doesn't dispatch this again.
  useEffect(() => {
    if (isMarket) dispatch(reviewAsync.request({ condition: "countBuysView" }));
  }, [isMarket, dispatch]);

  // Taken out as plain values for the effect's dependencies: a refetch that brings a new object
  // with equal counts doesn't repeat the update.
  const { post_idx, hit, likeCount } = post;
  const comment_count = comments.list.total;
  useEffect(() => {
    // An unknown count is left out of the change altogether, so that it isn't passed on as
    // undefined. For the likes, "12" becomes 12, and a missing or unreadable value becomes 0.
    const ofComments = comment_count === undefined ? {} : { comment_count };
    updateListedPost(post_idx, { hit, like_count: Number(likeCount) || 0, ...ofComments });
  }, [post_idx, hit, likeCount, comment_count]);

  const toggleLike = () => like.toggle(post);
  // The screen is left only on success; after a failed delete the reader stays on the post.
  const remove = () => deletion.mutate(undefined, { onSuccess: () => leave(navigation) });

  // Follows a report of the post or of a comment, and a block or unblock of the author. The lists
  // come first because the early return for `reopen` would otherwise skip them.
  function reloadPost() {
    reloadPostLists();
    if (props.reopen) return props.reopen();
    refresh();
    comments.list.reset();
  }

  // The ref is read at the press, not at render, when the modal may not be mounted yet.
  const applyChat = () => memberModal.current?.showApplyChatModal();
  // Binds everything but the place, so `PostArticle` can ask for its three places and the thread
  // below for "floating". `isNew` may be absent from the route, and the comparison makes that
  // false.
  const renderExtras = (place: Extra["place"]) => (
    <Extras
      {...{ extras, place, post, isAuthor, refresh, applyChat, isScrolling }}
      isNew={params.isNew === true}
      floatingButtons={scroll.createButton}
    />
  );

  // The author of a blind post gets no `onEdit` but can still delete it. Everyone else gets the
  // report action instead.
  const menu = isAuthor ? (
    <PostAction onEdit={isBlind ? undefined : props.edit} onDelete={remove} />
  ) : (
    <PostAction report={{ ...ids, onModalAccept: reloadPost }} />
  );

  // Handed to `CommentThread` as its header. A blind post has bottom padding where the social bar
  // would be.
  const article = (
    <View style={isBlind && classes("pb-40")}>
      <PostHead
        post={post}
        menu={menu}
        onPressAuthor={isAuthor ? undefined : () => memberModal.current?.setVisible(true)}
      />
      <PostArticle post={post} renderExtras={renderExtras} />
      {!isBlind && (
        <Socials
          ref={socials}
          likeable={post}
          shareable={shareableOf(post, "board/detail", { board_idx: post.board_idx, post_idx })}
          commentsCount={comments.commentsCount}
          toggleLike={toggleLike}
        />
      )}
      {isMarket && (
        <View style={classes("align-center")}>
          <AdManagerBanner location="MARKET_DETAIL_BOTTOM" />
        </View>
      )}
    </View>
  );

  // The header's like button and the social bar share one `toggleLike`. The end of a drag and the
  // end of momentum both clear `isScrolling`, as a slow release has no momentum phase.
  return (
    <>
      <NewTab
        navigation={navigation}
        right={
          <View style={classes("flex-row align-center gap-42")}>
            <LikeButton likeable={post} onPress={toggleLike} />
            <Touch
              aria-label="카카오톡으로 공유"
              hitSlop={vw(12)}
              onPress={() => socials.current?.shareModal?.shareByKakao()}
            >
              <ShareLogo service="kakao" size={70} />
            </Touch>
          </View>
        }
      />
      <AboveKeyboard>
        <CommentThread
          comments={comments}
          header={article}
          hasForm={isCenterBoard || !isNotice}
          is_blind={post.is_blind}
          reportComment={reloadPost}
          bottomSpace={isMarket ? 150 : undefined}
          bounces={isCenterBoard}
          showsVerticalScrollIndicator={isCenterBoard}
          onScroll={scroll.onScroll}
          onScrollBeginDrag={() => isScrolling.set(true)}
          onScrollEndDrag={() => isScrolling.set(false)}
          onMomentumScrollEnd={() => isScrolling.set(false)}
        >
          {renderExtras("floating")}
        </CommentThread>
      </AboveKeyboard>
      <MemberModal ref={memberModal} member={post} blocked={reloadPost} unblock={reloadPost} />
    </>
  );
}
