/*
 * Draws blocks one under another, choosing the component by each block's kind and the gap above it
 * by the block before. List items, quotes and table cells hold blocks of their own, so the drawing
 * calls itself with the width that is left inside them.
 */
import { useWindowDimensions, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { getYoutubeID } from "@/core/utils/format";

import { Base } from "../Base";
import type { Block } from "./blocks";
import { HtmlPicture } from "./HtmlPicture";
import { HtmlTable } from "./HtmlTable";
import { HtmlText } from "./HtmlText";
import { YoutubePlayer } from "./YoutubePlayer";

interface HtmlBlocksProps {
  blocks: Block[];
  width: number;
}

/** Larger and bold, whether the writer called it a heading or not. */
const isHeading = (block: Block) =>
  block.kind === "text" && block.runs.every(({ isBold, size = 0 }) => isBold && size > 26);

/**
 * The first rule that fits wins, so their order matters: a heading right after a list gets 40
 * units and not the 12 of lists, while a heading after a heading falls through to the rules for
 * text.
 */
function spaceAbove(block: Block, previous?: Block): number {
  if (!previous) return 0;
  if (isHeading(block) && !isHeading(previous)) return vw(40);
  if (block.kind === "list" || previous.kind === "list") return vw(12);
  if (block.kind !== "text" || previous.kind !== "text") return vw(24);
  return block.isParagraph ? vw(12) : 0;
}

export function HtmlBlocks({ blocks, width }: HtmlBlocksProps) {
  return blocks.map((block, index) => (
    <View key={index} style={{ marginTop: spaceAbove(block, blocks[index - 1]) }}>
      <HtmlBlock block={block} width={width} />
    </View>
  ));
}

function HtmlBlock({ block, width }: { block: Block; width: number }) {
  // Read before the switch, since a hook has to run on each render whatever the kind of the block.
  const window = useWindowDimensions();

  switch (block.kind) {
    case "text":
      return <HtmlText block={block} />;
    case "picture":
      return <HtmlPicture picture={block} contentWidth={width} />;
    case "video":
      return (
        <YoutubePlayer
          key={block.source}
          id={getYoutubeID(block.source)}
          width={width}
          height={(window.width * 9) / 16}
        />
      );
    case "list":
      // Numbers count up from the start of the list: a first of 3 gives 3., 4., 5.
      return block.items.map((item, index) => (
        <View key={index} style={classes("flex-row mt-6")}>
          <Base
            size={26}
            color={block.isOrdered ? undefined : palette.gray200}
            style={classes("w-36 lh-40")}
          >
            {block.isOrdered ? `${block.first + index}.` : "•"}
          </Base>
          <View style={classes("flex")}>
            <HtmlBlocks blocks={item} width={width - vw(36)} />
          </View>
        </View>
      ));
    case "quote":
      // The inner width gives up 30 units: 6 for the border and 24 for the left padding.
      return (
        <View style={classes("border-left-6 pl-24 py-4 border-slate100")}>
          <HtmlBlocks blocks={block.blocks} width={width - vw(30)} />
        </View>
      );
    case "table":
      // The table works out the widths and calls back for the contents, so it needs no import of
      // this module.
      return (
        <HtmlTable
          rows={block.rows}
          width={width}
          drawCell={(blocks, inner) => <HtmlBlocks blocks={blocks} width={inner} />}
        />
      );
    case "line":
      return <View style={classes("my-16 border-top-1 border-top-gray300")} />;
  }
}
