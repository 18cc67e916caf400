import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";

export interface PostPlace {
  center_name?: string | null;
  sido?: string | null;
  gugun?: string | null;
  dong?: string | null;
}

/** The bowling centre of a post and where it lies; nothing unless both are known. */
export function PostCenter({ post: { center_name, sido, gugun, dong } }: { post: PostPlace }) {
  const district = gugun || dong;
  if (!center_name || !sido || !district) return null;
  return (
    <Base size={28} wordBreak numberOfLines={1} style={classes("lh-34 mt-3")}>
      <Base size={28} color={palette.blue}>
        {center_name}{" "}
      </Base>
      {sido} {district}
    </Base>
  );
}
