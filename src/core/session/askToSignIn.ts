import { navigate } from "../navigation/navigate";
import { flash } from "../utils/flash";

/** A guest asked for something that needs a member: says so, and leads to the sign-in. */
export function askToSignIn(): void {
  flash("로그인 후에 이용 가능합니다.");
  navigate("AuthNavigation");
}
