import { logout } from "@/core/session/login";
import { store } from "@/core/store/store";
import { giveUpUnsentMessages } from "@/features/chats/shared/outboxes";
import { push } from "@/platform/push";
import { signin } from "@/platform/signin";

/** Ends the login, and what the outside services on this phone know of the member. */
export function logoutEverywhere(memberId = store.getState().auth.user?.member_idx): void {
  if (memberId) giveUpUnsentMessages(memberId);
  logout();
  void signin.signOut();
  push.logout();
}
