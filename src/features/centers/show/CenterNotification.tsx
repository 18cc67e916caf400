/*
 * Links a centre's page to its board, and draws nothing until the board's configuration, a query
 * of its own, says that the board is in use and gives its id.
 */
import { useQuery } from "@tanstack/react-query";

import { navigate } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import type { Center } from "../types";
import { boardConfigQuery } from "./queries";

/** The link to the centre's own board, if it runs one. */
export function CenterNotification({ center }: { center: Center }) {
  const { data: board } = useQuery(boardConfigQuery(useStackId("centerId")));
  // `board` is undefined while the first read runs or after it fails, so the link stays hidden
  // then as well.
  if (board?.isUseBoard !== "T" || !board.boardId) return null;

  // The centre's id goes in twice: the stack takes it as `center_idx`, and the board's screen as
  // `centerId`.
  const params = {
    center_idx: center.center_idx,
    centerId: center.center_idx,
    centerName: center.center_name,
    centerManagers: board.centerManagers ?? [],
    boardId: board.boardId,
  };

  return (
    <ScaleButton
      scale={0.98}
      onPress={() => navigate(["CentersNavigation", "Posts"], params)}
      style={classes("nh-88 px-30 py-20 flex-row align-center gap-20 rounded-20 bg-gray400")}
    >
      <Base size={26} isBold style={classes("flex")}>
        {center.center_name} 게시판 바로가기
      </Base>
      <SmallIcon type="arrow-right" size={12} />
    </ScaleButton>
  );
}
