import { asset } from "@/core/utils/images";

/** A club without an emblem is shared with one of two stock pictures. */
const stockPicture = `club/${Math.random() < 0.5 ? 1 : 2}.jpg`;

/** The address of the picture that goes with a shared club, game or meetup. */
export const clubSharePicture = (symbol: string | null | undefined) =>
  asset(symbol || stockPicture);
