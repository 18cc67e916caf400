import { logout } from "@/core/session/login";
import { push } from "@/platform/push";
import { signin } from "@/platform/signin";

/** Ends the login, and what the outside services on this phone know of the member. */
export function logoutEverywhere(): void {
  logout();
  void signin.signOut();
  push.logout();
}
