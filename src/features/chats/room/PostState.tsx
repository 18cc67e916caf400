/*
 * Draws the mark beside an unsent message, chosen by its state alone. While it is being sent, a
 * delayed clock icon stands there; otherwise two buttons hand the same post back to the caller to
 * retry or discard. Nothing about the post is changed here, so the look follows once the caller
 * passes a new state.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Drawing } from "@/ui/icons/Drawing";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import type { Post } from "./outbox";

const again = [{ line: "M16.5 10A6.5 6.5 0 1 1 14.4 5.2M14.8 1.8V5.6H11" }];

interface PostStateProps {
  post: Post;
  retry: (post: Post) => void;
  discard: (post: Post) => void;
}

/** Beside a message that is not in the room yet: that it takes long, or what to do as it failed. */
export function PostState({ post, retry, discard }: PostStateProps) {
  // The key ties the delay to one message: another post in the same place starts its own half
  // second instead of taking over an icon that is already out.
  if (post.state === "sending") return <Waiting key={post.id} />;
  return (
    <View
      aria-label="보내지 못한 메시지"
      style={classes("flex-row rounded-25 bg-white overflow-hidden shadow1")}
    >
      <ScaleButton
        aria-label="다시 보내기"
        hitSlop={{ top: 12, bottom: 12, left: 12 }}
        onPress={() => retry(post)}
        style={classes("w-60 h-50 flex-center")}
      >
        <Drawing
          shapes={again}
          grid={[20, 20]}
          width={vw(26)}
          height={vw(26)}
          color={palette.red}
        />
      </ScaleButton>
      <View style={classes("w-1 my-10 bg-gray500")} />
      <ScaleButton
        aria-label="삭제"
        hitSlop={{ top: 12, bottom: 12, right: 12 }}
        onPress={() => discard(post)}
        style={classes("w-60 h-50 flex-center")}
      >
        <SmallIcon type="times" size={vw(18)} fill={palette.gray200} />
      </ScaleButton>
    </View>
  );
}

/** Most messages are there before anybody would notice that they travel. */
function Waiting() {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), 500);
    // If the message is through after 200 ms, this clears the timer and no icon flashes up.
    return () => clearTimeout(timer);
  }, []);
  if (!isSlow) return null;
  return (
    <View aria-label="보내는 중">
      <SmallIcon type="time" fill={palette.gray700} />
    </View>
  );
}
