/*
 * Renders the content of one chat message, either as a picture or as a coloured text bubble.
 * `is_me` decides the colours and the side of the tail, `isFirst` decides whether there is a tail
 * at all, and the text itself is drawn by `MessageParser`. A text flagged as long shows its
 * shortened form with a row that opens the whole text.
 */
import { Pressable, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { PhotoSwipe } from "@/ui/media/PhotoSwipe";

import type { DisplayMessage } from "./display";
import { MessageParser } from "./MessageParser";

/**
 * The shape is drawn for the right-hand side; the other member's bubble reuses it, mirrored with a
 * scaleX of -1.
 */
const tail = [{ area: "M0 0H21C22 0 22.4 1.2 21.8 2C17 9 11 15 0 20Z" }];

/** A picture or a text; a long text is cut and links to its full view. */
export function Bubble({ message, isFirst }: { message: DisplayMessage; isFirst: boolean }) {
  const isMine = message.is_me === "T";
  // A picture takes precedence: once `image` is set, the method returns here and `msg` is not
  // drawn.
  if (message.image) {
    const { image: file_path, width, height } = message;
    return <PhotoSwipe items={[{ file_path, width, height }]} width={vw(400)} rounded preload />;
  }

  const color = isMine ? palette.blue : palette.white;
  // This colours just the link row and its arrow. The message text gets its own colour from
  // `is_me` inside `MessageParser.parse`, so the two must be changed together.
  const textColor = isMine ? palette.white : palette.black;
  return (
    <View
      style={[
        classes("rounded-20 p-20 xw-400"),
        isFirst && classes(`rounded-top-${isMine ? "right" : "left"}-4`),
        { backgroundColor: color },
      ]}
    >
      {isFirst && (
        <Drawing
          shapes={tail}
          grid={[22, 22]}
          width={vw(22)}
          height={vw(22)}
          color={color}
          style={[
            classes(`position-absolute top-0 ${isMine ? "right-n10" : "left-n10"}`),
            !isMine && { transform: [{ scaleX: -1 }] },
          ]}
        />
      )}
      {MessageParser.parse(message.truncated || message.msg, message.is_me)}
      {message.is_long === "T" && (
        <Pressable
          role="button"
          onPress={() => navigate("ChatsFullView", { message: message.msg })}
          hitSlop={10}
          style={classes(
            "flex-row align-center justify-flex-end gap-10 mt-20 pt-16 border-top-2 border-top-gray700",
          )}
        >
          <Base color={textColor}>전체보기</Base>
          <Drawing
            shapes={[{ area: "M0 0L10 7L0 14Z" }]}
            grid={[10, 14]}
            width={vw(10)}
            height={vw(14)}
            color={textColor}
          />
        </Pressable>
      )}
    </View>
  );
}
