/*
 * Shows the publicity list and guards its write button. A tap passes the write gate first and then
 * the check for a club; the answer leads either to the editor or to a modal saying that no club is
 * registered.
 */
import { useRef } from "react";

import { BOARD_ID } from "@/core/boards";
import { navigate } from "@/core/navigation/navigate";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { useWriteGate } from "@/features/posts/shared/writeGate";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { PublicityListSkeleton } from "../typed/skeletons";
import { TypedList } from "../typed/TypedList";
import type { TypedListProps } from "../typed/types";
import { PublicityCard } from "./PublicityCard";
import { PublicityCard2 } from "./PublicityCard2";
import { useCheckWritableClubs } from "./queries";

export function PublicitiesShow({ order, changeOrder }: TypedListProps) {
  const asWriter = useWriteGate();
  const checkClubs = useCheckWritableClubs(useUser()?.member_idx);
  // The modal keeps its own visibility and is opened through this handle, so opening it does not
  // render the list again.
  const noClub = useRef<SwitchingModalHandle>(null);

  // Only a successful check has a follow-up here: if it fails, neither the editor nor the modal
  // opens.
  function write() {
    checkClubs.mutate(undefined, {
      onSuccess(hasClub) {
        if (hasClub) navigate("PostsCreate", { board_idx: BOARD_ID.PUBLICITY });
        else noClub.current?.setVisible(true);
      },
    });
  }

  // getItemType and renderItem test the same is_notice value and have to stay in step, because the
  // type tells the list which rows share a layout. A notice gets the compact card, anything else
  // the large one.
  return (
    <>
      <TypedList
        type="publicity"
        order={order}
        changeOrder={changeOrder}
        banner="PUBLICITY_LIST_TOP"
        skeleton={<PublicityListSkeleton />}
        onSearch={() => navigate("PublicitiesSearch")}
        onWrite={() => asWriter(write)}
        getItemType={(post) => (post.is_notice === "T" ? "notice" : "club")}
        renderItem={({ item }) =>
          item.is_notice === "T" ? (
            <PublicityCard post={item} style={classes("py-20")} />
          ) : (
            <PublicityCard2 post={item} style={classes("py-24")} />
          )
        }
      />
      <AcceptModal ref={noClub} cancelable={false} withLogoMessage="등록된 클럽이 없습니다." />
    </>
  );
}
