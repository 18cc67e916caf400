/*
 * Renders the text and the photos of a post at one shared content width. The text goes to the HTML
 * renderer or to `BrowserLinker`, as `isHTML` decides.
 */
import { useWindowDimensions, View } from "react-native";

import { classes, vw } from "@/core/styles";
import { isHTML } from "@/core/utils/format";
import { BrowserLinker } from "@/ui/content/BrowserLinker";
import { Html } from "@/ui/content/Html";
import { PhotoSwipe } from "@/ui/media/PhotoSwipe";

import type { BoardPost } from "../types";

/**
 * The 60 stands for the `mx-30` margins on both sides of the text and the photos, so they change
 * together.
 */
const useContentWidth = () => useWindowDimensions().width - vw(60);

export function PostText({ content }: Pick<BoardPost, "content">) {
  // The hook runs before the early return, because React needs the same hooks on each render.
  const width = useContentWidth();
  if (!content) return null;
  return (
    <View style={classes("mx-30 mt-40")}>
      {isHTML(content) ? (
        <Html source={{ html: content }} contentWidth={width} />
      ) : (
        <BrowserLinker value={content} fontSize={26} style={classes("lh-40")} />
      )}
    </View>
  );
}

export function PostPhotos({ boardFile }: Pick<BoardPost, "boardFile">) {
  const width = useContentWidth();
  return (
    <PhotoSwipe
      items={(boardFile ?? []).map(({ file_path, org_file_name }) => ({
        file_path,
        org_file_name,
      }))}
      width={width}
      rounded
      preload
      style={classes("mx-30 mt-30")}
    />
  );
}
