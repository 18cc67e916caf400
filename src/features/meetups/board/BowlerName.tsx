/*
 * Renders the photo and nickname that open a bowler's row.
 */
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";

import type { GameMember } from "../types";

/** Photo and nickname, which takes what is left of its row. */
export function BowlerName({ bowler }: { bowler: Pick<GameMember, "picture" | "club_nick_name"> }) {
  // Returns a fragment, so both parts become direct children of the caller's row, which must lay
  // them out and space them. The name fills the free width and is cut to one line, keeping the
  // columns after it in place.
  return (
    <>
      <Picture source={picture(bowler)} style={classes("w-62 h-62 rounded-31")} />
      <Base size={26} isBold numberOfLines={1} style={classes("flex")}>
        {bowler.club_nick_name}
      </Base>
    </>
  );
}
