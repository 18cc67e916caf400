/*
 * Draws the buttons above and below a club record: one to share it, and three to edit it, delete
 * it or open its game. They hold no state. The parent passes the record and the callbacks, and
 * says whether a share is running. Edit and open navigate from here, while sharing and deletion
 * are only reported to the parent. One private button draws them all.
 */
import { ActivityIndicator, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { ScaleButton, type ScaleButtonProps } from "@/ui/ScaleButton";

import type { ScoreRecord } from "../types";

/** The button above a club record that sends it to the club's chat room. */
export function ShareHeader({ sharing, onPress }: { sharing: boolean; onPress: () => void }) {
  // While a share runs, the spinner takes the icon's place. The same flag disables the button, so
  // that a second tap does not start another share.
  const icon = sharing ? (
    <ActivityIndicator color={palette.white} />
  ) : (
    <DefaultIcon type="chat" size={vw(45)} fill={palette.white} />
  );
  return (
    <View style={classes("flex-row justify-flex-end w-680 mb-16")}>
      <BackdropButton text="클럽채팅방에 자랑하기" disabled={sharing} onPress={onPress}>
        {icon}
      </BackdropButton>
    </View>
  );
}

interface ClubRecordFooterProps {
  game: ScoreRecord;
  close: () => void;
  onRemove: () => void;
}

/** The buttons below a club record. */
export function ClubRecordFooter({ game, close, onRemove }: ClubRecordFooterProps) {
  const { record_idx, club_idx, game_idx } = game;

  // Closes first, so that the record does not stay open over the edit screen. Only record_idx is
  // handed over.
  function edit() {
    close();
    navigate("GamesLpsEdit", { record_idx });
  }

  // The game is addressed by club and game together; record_idx plays no part here.
  function toGame() {
    close();
    navigate("GamesNavigation", { club_idx, game_idx });
  }

  return (
    <View style={classes("flex-row gap-16 w-680 mt-16")}>
      <BackdropButton text="수정" onPress={edit} />
      <BackdropButton text="삭제" onPress={onRemove} />
      <View style={classes("ml-auto")}>
        <BackdropButton text="정모바로가기" onPress={toGame} />
      </View>
    </View>
  );
}

/**
 * Callers set only the press handler, the disabled flag, the text and the icon. Size, shape and
 * colours are fixed in the button.
 */
interface BackdropButtonProps extends Pick<ScaleButtonProps, "onPress" | "disabled"> {
  text: string;
  /** An icon before the text. */
  children?: ScaleButtonProps["children"];
}

/** Has a dark background of its own, as the page shows through the backdrop. */
function BackdropButton({ text, children, ...button }: BackdropButtonProps) {
  return (
    <ScaleButton
      {...button}
      hitSlop={vw(12)}
      style={[
        classes("flex-row flex-center gap-12 h-68 px-28 rounded-34"),
        { backgroundColor: "rgba(0, 0, 0, 0.85)" },
      ]}
    >
      {children}
      <Base size={26} isBold color={palette.white}>
        {text}
      </Base>
    </ScaleButton>
  );
}
