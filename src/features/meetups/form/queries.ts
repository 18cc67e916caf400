/*
 * Saves a meetup and then asks for its centre to be registered, as one mutation. An earlier try
 * that stored the meetup comes back as `made`, so the next one changes that meetup instead of
 * registering another.
 */
import { messageOf } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { registerRequestedCenter } from "@/features/centers/queries";

import { invalidateGames, useSaveGame } from "../queries";
import type { GameValues } from "../shared/gameForm";

interface Saved {
  game_idx: Id;
  centerFailure: string | void;
  push: GameValues["push"];
}

/** A meetup that is stored counts as saved, also when the request for its centre then fails. */
async function requestCenter(game_idx: Id, values: GameValues): Promise<Saved> {
  // Catching here turns a failure into a message, so the id of the stored meetup still reaches the
  // caller.
  const centerFailure = await registerRequestedCenter(values.club_idx, values.center).catch(
    (error: unknown) => messageOf(error) || "볼링장 등록을 요청하지 못했습니다.",
  );
  return { game_idx, centerFailure, push: values.push };
}

export function useSaveMeetup(opened: GameValues) {
  const game = useSaveGame(opened, (values) => values);
  return useMutation({
    async look(values: GameValues, made?: Saved) {
      const find = await game.look(made ? { ...values, game_idx: made.game_idx } : values);
      // Gives undefined when no stored meetup is found; otherwise the centre is still asked for,
      // with the id that was found.
      return async () => {
        const game_idx = await find();
        return game_idx === undefined ? undefined : requestCenter(game_idx, values);
      };
    },
    async mutationFn(values, made?: Saved) {
      // Making it has asked the members, if they were to be asked.
      const push = made?.push ? undefined : values.push;
      const game_idx = await game.save(
        made ? { ...values, game_idx: made.game_idx, push } : values,
      );
      return requestCenter(game_idx, values);
    },
    once: true,
    reload: (values) => invalidateGames(Number(values.club_idx)),
    // A centre failure takes the place of the success text, though the meetup itself is stored.
    onSuccess: ({ centerFailure }, values) =>
      flash(centerFailure || (values.game_idx ? "변경되었습니다." : "등록되었습니다.")),
  });
}
