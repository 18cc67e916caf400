import { useAppSelector } from "../store/store";
import type { AuthUser } from "./types";

interface Auth {
  /** "restoring" while the login kept on the phone is being turned into a member. */
  state: "guest" | "restoring" | "member";
  user?: AuthUser;
  token: string;
}

/** Who is using the app. A screen that sends guests away waits while it is "restoring". */
export function useAuth(): Auth {
  const { user, token, isRestoring } = useAppSelector((state) => state.auth);
  if (user) return { state: "member", user, token };
  return { state: isRestoring ? "restoring" : "guest", token };
}

export function useUser(): AuthUser | undefined {
  return useAppSelector((state) => state.auth.user);
}
