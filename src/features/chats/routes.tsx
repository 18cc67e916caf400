/*
 * Registers the chat screens and declares the parameters each one takes. The screens are loaded
 * lazily, and the settings and the block list are also wrapped in `membersOnly`. The room list's
 * header carries the button that leads to the settings.
 */
import { navigate } from "@/core/navigation/navigate";
import type { RootRoutes } from "@/core/navigation/rootRoute";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { membersOnly } from "@/core/session/membersOnly";
import type { Id } from "@/core/wire";
import { NewTab } from "@/ui/headers/NewTab";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { lazyScreen } from "@/ui/lazyScreen";
import { ScaleButton } from "@/ui/ScaleButton";

/** What other screens pass when they open the room list or return to it. */
interface ChatsIndexParams {
  /** Opens this room at once. */
  cr_idx?: Id;
  /**
   * Set by `toRoomsWithout` after the member has left that room.
   */
  remove_cr_idx?: Id;
  remove_room_member_idx?: Id;
  /**
   * Set by `useReadedBelow` when the reader goes back from a room to the list.
   */
  readed_cr_idx?: Id;
}

/**
 * Merges with the app's global parameter list, which is how `RootScreenProps` and `navigate` can
 * know these names. A new screen needs an entry here as well as in `chatsRoutes`.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ChatsIndex: ChatsIndexParams | undefined;
      /** A room by its own id, or a club's room. */
      ChatsNavigation: { cr_idx?: Id; club_idx?: Id };
      /**
       * The text itself travels in the parameters, so the screen shows it without loading
       * anything.
       */
      ChatsFullView: { message: string };
      ChatsSettings: undefined;
      ChatsBlocks: undefined;
    }
  }
}

export const chatsRoutes: RootRoutes<
  "ChatsIndex" | "ChatsNavigation" | "ChatsFullView" | "ChatsSettings" | "ChatsBlocks"
> = {
  ChatsIndex: {
    screen: lazyScreen(() => import("./list/ChatsIndex")),
    options: {
      header: ({ navigation }) => <NewTab navigation={navigation} right={<SettingsButton />} />,
    },
  },
  ChatsNavigation: { screen: lazyScreen(() => import("./room/ChatsNavigation")) },
  ChatsFullView: {
    screen: lazyScreen(() => import("./settings/ChatsFullView")),
    options: {
      header: ({ navigation }) => (
        <NewTab navigation={navigation} title="전체보기" style={classes("bg-light-sky")} />
      ),
    },
  },
  ChatsSettings: { screen: membersOnly(lazyScreen(() => import("./settings/ChatsSettings"))) },
  ChatsBlocks: { screen: membersOnly(lazyScreen(() => import("./settings/ChatsBlocks"))) },
};

function SettingsButton() {
  return (
    <ScaleButton
      aria-label="채팅 설정"
      scale={1.1}
      hitSlop={12}
      onPress={() => navigate("ChatsSettings")}
    >
      <DefaultIcon type="setting" fill={palette.black} />
    </ScaleButton>
  );
}
