/*
 * An icon button that opens the friend settings; the label names it for screen readers.
 */
import { navigate } from "@/core/navigation/navigate";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { ScaleButton } from "@/ui/ScaleButton";

export function FriendsSettingsButton() {
  return (
    <ScaleButton aria-label="친구 설정" hitSlop={12} onPress={() => navigate("FriendsSettings")}>
      <DefaultIcon type="setting" />
    </ScaleButton>
  );
}
