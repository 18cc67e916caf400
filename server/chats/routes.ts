import { api } from "../routes.ts";

/** Phones ask at every change of the screen whether a room holds something new, guests' phones too. */
api("chat/list", { guest: true }, ({ member }) => ({
  data: [],
  params: { member_idx: member ? String(member.id) : "" },
}));
