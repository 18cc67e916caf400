import { messageOf } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";
import { registerRequestedCenter } from "@/features/centers/queries";

import { invalidateGames, saveGame } from "../queries";
import type { GameValues } from "../shared/gameForm";

/** A meetup that is stored counts as saved, also when the request for its centre then fails. */
export const useSaveMeetup = () =>
  useMutation({
    async mutationFn(values: GameValues) {
      const game_idx = await saveGame(values);
      const centerFailure = await registerRequestedCenter(values.club_idx, values.center).catch(
        (error: unknown) => messageOf(error) || "볼링장 등록을 요청하지 못했습니다.",
      );
      return { game_idx, centerFailure };
    },
    once: true,
    onSuccess({ centerFailure }, values) {
      flash(centerFailure || (values.game_idx ? "변경되었습니다." : "등록되었습니다."));
      void invalidateGames(Number(values.club_idx));
    },
  });
