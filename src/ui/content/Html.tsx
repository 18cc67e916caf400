import { View } from "react-native";

import { HtmlBlocks } from "./HtmlBlocks";
import { readHtml } from "./readHtml";

interface HtmlProps {
  source: { html?: string | null };
  /** In points. */
  contentWidth: number;
}

/** A body written in the web editor. Its look is ours: only an allow-list of it is drawn. */
export function Html({ source, contentWidth }: HtmlProps) {
  return (
    <View style={{ width: contentWidth }}>
      <HtmlBlocks blocks={readHtml(source.html ?? "")} width={contentWidth} />
    </View>
  );
}
