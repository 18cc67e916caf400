import Player from "react-native-youtube-iframe";

import type { YoutubePlayerProps } from "./YoutubePlayer";

export function YoutubePlayer({ id, width, height }: YoutubePlayerProps) {
  return (
    <Player
      videoId={id}
      width={width}
      height={height}
      // Android closes the app when a web view without these is drawn inside a moving screen.
      webViewStyle={{ opacity: 0.99, minHeight: 1 }}
    />
  );
}
