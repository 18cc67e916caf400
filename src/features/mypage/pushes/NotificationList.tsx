/*
 * Gives both inbox tabs their common shape: bulk buttons on top, a paged list below, and a
 * skeleton or an empty text in place of rows. Rows are generic, so the caller decides how a card
 * looks through `renderCard`. The bulk actions come in as mutations, and each runs only after its
 * question is accepted.
 */
import { type ReactElement, type ReactNode, useEffect, useRef } from "react";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import type { MutationResult } from "@/core/mutation";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { PagedList } from "@/ui/lists/PagedList";
import type { InfiniteList } from "@/ui/lists/useInfiniteList";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import { EmptyTray, RowLine } from "../listPieces";

/**
 * Takes no variables, hence the undefined passed to `mutate` further down.
 */
type BulkAction = MutationResult<unknown, void>;

interface NotificationListProps<Row> {
  list: InfiniteList<Row>;
  renderCard: (row: Row) => ReactElement;
  allRemove: BulkAction;
  allMarkAsRead: BulkAction;
  /** At the right end of the row of buttons. */
  right?: ReactNode;
}

/** What both tabs of the inbox look like. */
export function NotificationList<Row>(props: NotificationListProps<Row>) {
  const { list, renderCard, allRemove, allMarkAsRead, right } = props;
  const { next, error } = list;
  // An effect ties the toast to the moment a further page fails. Flashing during render would
  // repeat the message at each redraw, while here it comes back only when `next` or the error
  // changes.
  useEffect(() => {
    if (next === "failed") flash(messageOf(error));
  }, [next, error]);

  return (
    <>
      <View style={classes("flex-row gap-12 px-30 pt-30 pb-14")}>
        <BulkButton text="전체삭제" question="전체 알림을 삭제하시겠습니까?" action={allRemove} />
        <BulkButton text="전체읽기" question="전체읽기 처리하시겠습니까?" action={allMarkAsRead} />
        <View style={classes("ml-auto")}>{right}</View>
      </View>
      <PagedList
        list={list}
        renderItem={({ item }) => renderCard(item)}
        ItemSeparatorComponent={RowLine}
        onEndReachedThreshold={0.5}
        skeleton={<NotificationListSkeleton />}
        empty={
          <EmptyTray>
            <Base size={28} color={palette.gray200}>
              수신된 알림이 없습니다.
            </Base>
          </EmptyTray>
        }
      />
    </>
  );
}

interface BulkButtonProps {
  text: string;
  question: string;
  action: BulkAction;
}

/**
 * The button opens the dialog through its ref, so visibility is held by the dialog and not here.
 * Each button has its own dialog.
 */
function BulkButton({ text, question, action }: BulkButtonProps) {
  const dialog = useRef<SwitchingModalHandle>(null);
  // The dialog is closed from the success callback alone. During the request it stays up with
  // `isAccepting` set, and after a failure it is still there for another try. The `?.` covers an
  // answer that arrives when the dialog is already unmounted.
  const accept = () =>
    action.mutate(undefined, { onSuccess: () => dialog.current?.setVisible(false) });

  return (
    <View>
      <ScaleButton
        style={classes("w-142 h-72 rounded-16 bg-blue flex-center")}
        onPress={() => dialog.current?.setVisible(true)}
      >
        <Base isBold color={palette.white}>
          {text}
        </Base>
      </ScaleButton>
      <AcceptModal
        ref={dialog}
        withLogoMessage={question}
        isAccepting={action.isPending}
        accept={accept}
      />
    </View>
  );
}

/**
 * Draws 12 groups of 3 bars. Indexes serve as keys because the groups never move or change in
 * number.
 */
function NotificationListSkeleton() {
  return (
    <View style={classes("px-30 pt-24 gap-48")}>
      {Array.from({ length: 12 }, (_, row) => (
        <View key={row} style={classes("gap-12")}>
          {[0, 1, 2].map((bar) => (
            <SkeletonBlock key={bar} width={vw(640)} height={vw(32)} />
          ))}
        </View>
      ))}
    </View>
  );
}
