/**
 * Plays a YouTube video in an iframe of the given size, with the id put into the embed address.
 * The native player takes the same props type, so a change to it touches both.
 */
export interface YoutubePlayerProps {
  id: string;
  width: number;
  height: number;
}

export function YoutubePlayer({ id, width, height }: YoutubePlayerProps) {
  return (
    <iframe
      title="YouTube 동영상"
      // This host sets no cookies before the video is played.
      src={`https://www.youtube-nocookie.com/embed/${id}?playsinline=1&rel=0`}
      width={width}
      height={height}
      loading="lazy"
      sandbox="allow-scripts allow-same-origin allow-presentation allow-popups"
      allow="encrypted-media; fullscreen; picture-in-picture"
      referrerPolicy="strict-origin-when-cross-origin"
      style={{ border: 0, display: "block" }}
    />
  );
}
