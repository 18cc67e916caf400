import { palette } from "@/core/palette";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";

/** A pin and the kilometres to a club; what holds them says whether in a row or one over the other. */
export function Distance({ km }: { km: number | string | null | undefined }) {
  return (
    <>
      <SmallIcon type="location1" fill={palette.blue} />
      <Base color={palette.blue} numberOfLines={1}>
        {km}
        <Base size={18} color={palette.blue}>
          km
        </Base>
      </Base>
    </>
  );
}
