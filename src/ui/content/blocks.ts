/** How a piece of text looks; sizes in design units. */
export interface Look {
  isBold?: boolean;
  isItalic?: boolean;
  isUnderlined?: boolean;
  isStruck?: boolean;
  color?: string;
  background?: string;
  size?: number;
  link?: string;
}

export type Alignment = "left" | "center" | "right";

export interface TextBlock {
  kind: "text";
  /** Paragraphs have more air than the lines of a box. */
  isParagraph: boolean;
  align?: Alignment;
  runs: (Look & { text: string })[];
}

export interface PictureBlock {
  kind: "picture";
  source: string;
  label?: string;
  width?: number;
  height?: number;
  link?: string;
}

export interface TableCell {
  blocks: Block[];
  columns: number;
  isHeader: boolean;
  /** The lower part of a cell that began in a row above. */
  isContinued: boolean;
  /** The cell goes on in the row below. */
  goesOn: boolean;
}

/** What an HTML body may hold: everything else in it is left out. */
export type Block =
  | TextBlock
  | PictureBlock
  | { kind: "video"; source: string }
  | { kind: "list"; isOrdered: boolean; first: number; items: Block[][] }
  | { kind: "quote"; blocks: Block[] }
  | { kind: "table"; rows: TableCell[][] }
  | { kind: "line" };

export function columnsOf(cells: TableCell[]): number {
  return cells.reduce((sum, { columns }) => sum + columns, 0);
}
