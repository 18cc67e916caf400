/*
 * Saves a game and registers its centre as two requests behind one mutation. A ref remembers the
 * stored game between tries, so a repeat after a half-finished save updates that game and does not
 * create a second one.
 */
import { useRef } from "react";

import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { registerRequestedCenter } from "@/features/centers/queries";
import { invalidateGames, useSaveGame } from "@/features/meetups/queries";
import type { GameValues } from "@/features/meetups/shared/gameForm";

import { formValues } from "./rules";

/**
 * Stores the game, then requests its centre if that is new. When only the latter failed, the next try
 * repeats only that; what was changed in between goes to the stored game.
 */
export function useSaveClubGame(opened: GameValues) {
  const game = useSaveGame(opened, formValues);
  const stored = useRef<{ game_idx: Id; values: GameValues }>(undefined);
  return useMutation({
    async look(values: GameValues) {
      // Once a game is stored its id is known, so there is nothing to look for and the returned
      // function gives undefined.
      const find = stored.current ? undefined : await game.look(values);
      return async () => {
        const game_idx = stored.current ? undefined : await find?.();
        if (game_idx === undefined) return undefined;
        stored.current = { game_idx, values };
        await registerRequestedCenter(values.club_idx, values.center);
        return game_idx;
      };
    },
    async mutationFn(values: GameValues): Promise<Id> {
      const before = stored.current;
      // A push already asked for in the stored values is not asked for again: push set in both
      // tries goes out as undefined the second time.
      const repeated = before && {
        game_idx: before.game_idx,
        push: before.values.push ? undefined : values.push,
      };
      const game_idx =
        before?.values === values ? before.game_idx : await game.save({ ...values, ...repeated });
      // Must come before the centre is registered; if that fails, the next try still finds the
      // game here.
      stored.current = { game_idx, values };
      await registerRequestedCenter(values.club_idx, values.center);
      return game_idx;
    },
    once: true,
    onSuccess: (_, values) => flash(values.game_idx ? "변경되었습니다." : "등록되었습니다."),
    // Also runs after a failure, since the game may have been stored by then.
    onSettled: (values) => invalidateGames(Number(values.club_idx)),
  });
}
