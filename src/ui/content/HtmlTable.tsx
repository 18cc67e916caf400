/*
 * Draws rows of cells as a grid in a sideways scroller and leaves the contents of each cell to the
 * drawCell callback. A cell that spans several columns is that many times as wide, which keeps the
 * borders of different rows in line.
 */
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { vw } from "@/core/styles";

import { columnsOf, type Block, type TableCell } from "./blocks";

interface HtmlTableProps {
  rows: TableCell[][];
  width: number;
  drawCell: (blocks: Block[], width: number) => ReactNode;
}

/** Columns of equal width; a table with many of them is moved sideways. */
export function HtmlTable({ rows, width, drawCell }: HtmlTableProps) {
  // The 1 keeps a table without rows from dividing by zero.
  const columns = Math.max(1, ...rows.map(columnsOf));
  // One point goes to the outer left border: a width of 361 with 3 columns gives 120 each, unless
  // the minimum is larger.
  const column = Math.max((width - 1) / columns, vw(140));
  // No edge by default: the outer box draws top and left, the cells their right and bottom.
  const line = { borderColor: palette.gray300, borderWidth: 0 };

  return (
    <ScrollView
      horizontal
      scrollEnabled={column * columns > width}
      showsHorizontalScrollIndicator={false}
    >
      <View style={[line, { borderTopWidth: 1, borderLeftWidth: 1 }]}>
        {rows.map((cells, row) => (
          <View key={row} style={{ flexDirection: "row" }}>
            {cells.map((cell, index) => (
              <View
                key={index}
                style={[
                  line,
                  {
                    width: column * cell.columns,
                    padding: vw(14),
                    borderRightWidth: 1,
                    borderBottomWidth: cell.goesOn ? 0 : 1,
                    backgroundColor: cell.isHeader ? palette.slate50 : palette.white,
                  },
                ]}
              >
                {drawCell(cell.blocks, column * cell.columns - vw(28) - 1)}
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}
