/*
 * Supplies the extras for posts of the market board: the seller's standing, the sale status with
 * its dialog, and one floating piece, which is the highlight effect for the author and the chat
 * button for everyone else. `Extras` runs each `isFor` before it renders the component, so the
 * query and the dialog state here exist only for posts that pass.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";

import { BOARD_ID } from "@/core/boards";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Chats } from "@/ui/icons/drawings";
import { Fading } from "@/ui/lists/Fading";
import { ScaleButton } from "@/ui/ScaleButton";

import { MarketHightlightEffect } from "../market/MarketHightlightEffect";
import { MarketSellInfo } from "../market/MarketSellInfo";
import { MarketSellInfoChangeModal } from "../market/MarketSellInfoChangeModal";
import { MarketStandingSpot } from "../market/MarketStandingSpot";
import { authorBenefitQuery } from "../market/queries";
import type { BoardPost } from "../types";
import type { Extra, ExtraProps } from "./extras";

const isOffer = (post: BoardPost) => post.board_idx === BOARD_ID.MARKET;

export const marketExtras: Extra[] = [
  {
    place: "underAuthor",
    // A notice on the market board gets no seller's standing, though it still passes the test for
    // the sale status.
    isFor: (post) => isOffer(post) && post.is_notice !== "T",
    Component: SellerStanding,
  },
  { place: "aboveBody", isFor: isOffer, Component: SaleStatus },
  {
    place: "floating",
    isFor: (post, isAuthor) => isOffer(post) && !isAuthor,
    Component: ChatButton,
  },
  {
    place: "floating",
    isFor: (post, isAuthor) => isOffer(post) && isAuthor,
    Component: HighlightOffer,
  },
];

function SellerStanding({ post }: ExtraProps) {
  // While the answer is loading, or if it failed, zeros stand in for the benefit, so the spot is
  // drawn at once.
  const { data } = useQuery(authorBenefitQuery(Number(post.post_idx)));
  return <MarketStandingSpot post={post} benefit={data ?? { clubMemberCount: 0, fromMonths: 0 }} />;
}

function SaleStatus({ post, isAuthor, refresh }: ExtraProps) {
  // Kept here because two children share it: the info opens the dialog, and the dialog closes
  // itself.
  const [isOpen, setOpen] = useState(false);
  // A missing status becomes an empty one, and then the dialog isn't mounted even for the author,
  // as there is no current status to hand it.
  const status = post.status ?? "";
  return (
    <>
      <MarketSellInfo post={post} isAuthor={isAuthor} openChangeModal={() => setOpen(true)} />
      {isAuthor && status !== "" && (
        <MarketSellInfoChangeModal
          post_idx={post.post_idx}
          status={status}
          isOpen={isOpen}
          refresh={refresh}
          close={() => setOpen(false)}
        />
      )}
    </>
  );
}

function HighlightOffer({ post, isNew }: ExtraProps) {
  return <MarketHightlightEffect isNew={isNew} postId={post.post_idx} />;
}

/**
 * The press opens the chat request in the member modal that `LoadedPost` holds; `floatingButtons`
 * lets the button fade with the scrolling.
 */
function ChatButton({ applyChat, floatingButtons }: ExtraProps) {
  return (
    <Fading
      shown={floatingButtons}
      style={classes("position-absolute left-0 right-0 bottom-30 align-center")}
    >
      <ScaleButton
        style={classes("w-340 h-90 flex-row flex-center gap-12 rounded-45 bg-red")}
        onPress={applyChat}
      >
        <Chats size={vw(38)} color={palette.white} />
        <Base size={26} isBold color={palette.white}>
          채팅으로 거래하기
        </Base>
      </ScaleButton>
    </Fading>
  );
}
