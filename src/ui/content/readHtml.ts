/*
 * Turns the HTML of a body into the blocks that the screen draws. Typed angle brackets are escaped
 * first, then htmlparser2 builds a tree, and readNode walks it depth first and writes into a
 * place, which gathers runs into lines and lines into blocks. Each element gets a new context made
 * from its parent's, so a look reaches its descendants but not its siblings. Lists, quotes and
 * table cells are read into places of their own and come back as nested blocks.
 */
import { parseDocument } from "htmlparser2";

import { clamp } from "@/core/utils/numbers";

import { linkAddress, pictureAddress } from "./addresses";
import {
  columnsOf,
  type Alignment,
  type Block,
  type Look,
  type TableCell,
  type TextBlock,
} from "./blocks";
import { readStyle } from "./inlineStyle";
import { splitLinks } from "./linkText";

type Node = ReturnType<typeof parseDocument>["children"][number];
type Element = Extract<Node, { attribs: unknown }>;

interface Context {
  look: Look;
  align?: Alignment;
  isParagraph: boolean;
  keepsSpaces: boolean;
  depth: number;
}

/** Limits nesting, so that a hostile body cannot exhaust the stack. */
const DEEPEST = 80;

const looks: Record<string, Look> = {
  b: { isBold: true },
  strong: { isBold: true },
  th: { isBold: true },
  dt: { isBold: true },
  i: { isItalic: true },
  em: { isItalic: true },
  u: { isUnderlined: true },
  ins: { isUnderlined: true },
  s: { isStruck: true },
  strike: { isStruck: true },
  del: { isStruck: true },
  mark: { background: "#ffe400" },
  small: { size: 22 },
  h1: { isBold: true, size: 40 },
  h2: { isBold: true, size: 36 },
  h3: { isBold: true, size: 32 },
  h4: { isBold: true, size: 30 },
  h5: { isBold: true, size: 28 },
  h6: { isBold: true, size: 26 },
};

const words = (text: string) => new Set(text.split(" "));
const paragraphs = words("p h1 h2 h3 h4 h5 h6 dt");
const boxes = words(
  "address article aside body caption center dd details div dl fieldset figcaption figure footer form header html li main nav pre section summary tbody td tr",
);
/**
 * These are skipped with everything inside them, unlike an unknown element, whose children are
 * still read.
 */
const leftOut = words(
  "applet audio button canvas datalist embed head input link map math meta noscript object script select style svg template textarea title video",
);

/** Gathers the blocks of one place: the body, a list item, a table cell. */
function createPlace() {
  // The open line is not in here until endLine pushes it, so a place has to be ended before its
  // blocks are used.
  const blocks: Block[] = [];
  let line: TextBlock | undefined;

  // The first run sets the alignment and the paragraph flag for the whole line.
  function write(text: string, { look, align, isParagraph }: Context) {
    line ??= { kind: "text", isParagraph, align, runs: [] };
    line.runs.push({ ...look, text });
  }

  return {
    blocks,

    text(text: string, context: Context) {
      if (context.keepsSpaces) return write(text, context);
      // Spaces fold across runs as in a browser: at the start of a line, or after a run ending in
      // a space or a break, a leading space is dropped. So "a " followed by " b" reads "a b".
      const before = line?.runs.at(-1)?.text ?? " ";
      const flowing = text.replace(/[ \t\r\n\f]+/g, " ");
      const shown = /[ \n]$/.test(before) ? flowing.replace(/^ /, "") : flowing;
      if (shown) write(shown, context);
    },

    breakLine: (context: Context) => write("\n", context),

    // Without an open line this adds nothing, so a box can call it before and after its children
    // and leave no blank lines.
    endLine() {
      const last = line?.runs.at(-1);
      if (line && last) {
        // The last line break of a paragraph ends its line, it doesn't open another.
        last.text = last.text.replace(/ $|\n$/, "");
        // An emptied run goes when others stand before it; alone it stays, and the block is a
        // blank line.
        if (last.text === "" && line.runs.length > 1) line.runs.pop();
        blocks.push(line);
      }
      line = undefined;
    },

    // Ending the line first keeps the text before a picture or table above it. The method uses
    // "this", so it has to be called on the place.
    add(block: Block) {
      this.endLine();
      blocks.push(block);
    },
  };
}

type Place = ReturnType<typeof createPlace>;

function readPlace(nodes: Node[], context: Context): Block[] {
  const place = createPlace();
  for (const node of nodes) readNode(node, place, context);
  // Text that no box closes would be lost without this.
  place.endLine();
  return place.blocks;
}

const isElement = (node: Node): node is Element => "attribs" in node;

function elements(nodes: Node[], ...names: string[]): Element[] {
  return nodes.filter(isElement).filter(({ name }) => names.includes(name));
}

/** Editors also write a nested list beside the items: it belongs to the item before it. */
function readItems(nodes: Node[], context: Context): Block[][] {
  const items: Block[][] = [];
  for (const node of nodes) {
    const isItem = isElement(node) && node.name === "li";
    const blocks = readPlace(isItem ? node.children : [node], context);
    // White space between items gives no blocks and so adds nothing here. At the head of a list it
    // opens an empty item, which the filter below removes.
    if (isItem || items.length === 0) items.push(blocks);
    else items.at(-1)?.push(...blocks);
  }
  return items.filter((blocks) => blocks.length > 0);
}

function enter({ name, attribs }: Element, outer: Context): Context {
  const { look, align } = readStyle(attribs);
  // A refused address adds no key to the look, so the text stays without that link.
  const link = name === "a" ? linkAddress(attribs.href) : undefined;
  // Later spreads win: the element's style goes over the look of its tag, and both over what is
  // inherited. An h1 styled with 12pt gets 30.6 units, not 40, and stays bold.
  return {
    look: { ...outer.look, ...looks[name], ...look, ...(link && { link }) },
    align: name === "center" ? "center" : (align ?? outer.align),
    isParagraph: outer.isParagraph || paragraphs.has(name),
    keepsSpaces: outer.keepsSpaces || name === "pre",
    depth: outer.depth + 1,
  };
}

/**
 * A missing, unreadable or zero number counts as 1, and a colspan of 1000 stops at 12.
 */
const atMost = (most: number, text = "") => clamp(Number.parseInt(text) || 1, 1, most);

function readTable(nodes: Node[], context: Context): TableCell[][] {
  const sections = elements(nodes, "thead", "tbody", "tfoot").flatMap(({ children }) => children);
  /** For each column, how many more rows the cell above reaches down. */
  const reach: { rows: number; isHeader: boolean }[] = [];

  // The parser adds no tbody, so rows can stand right under the table; they come before those of
  // the sections. Rows have to be read in order, because reach carries over from one to the next.
  return elements([...nodes, ...sections], "tr").map((row) => {
    const cells: TableCell[] = [];
    const continueCells = () => {
      // Each cell pushed moves columnsOf on by one, until a column is met that nothing above
      // reaches. A rowspan of 3 stores 2: the next row's part has goesOn true, and the one after
      // it false.
      for (let above = reach[columnsOf(cells)]; above?.rows; above = reach[columnsOf(cells)]) {
        above.rows--;
        const { isHeader } = above;
        cells.push({ blocks: [], columns: 1, isHeader, isContinued: true, goesOn: above.rows > 0 });
      }
    };
    for (const cell of elements(row.children, "td", "th")) {
      // The new cell has to land to the right of columns still taken from above.
      continueCells();
      const columns = atMost(12, cell.attribs.colspan);
      const rows = atMost(100, cell.attribs.rowspan) - 1;
      const isHeader = cell.name === "th";
      const start = columnsOf(cells);
      // Each column gets an object of its own, as each is counted down separately.
      for (let column = start; column < start + columns; column++)
        reach[column] = { rows, isHeader };
      // Clears the flag inherited from around the table; a paragraph inside the cell sets it
      // again.
      const blocks = readPlace(cell.children, { ...enter(cell, context), isParagraph: false });
      cells.push({ blocks, columns, isHeader, isContinued: false, goesOn: rows > 0 });
    }
    // Cells from above may also reach down to the right of the last one written in this row.
    continueCells();
    return cells;
  });
}

/** Tells "bowl.example" from "185.50" and "6.8kg". */
const NAMED_HOST = /\.[a-z]{2}/;

/** A post typed in the app has "<br>" for its line breaks, so its plain addresses come this way. */
function readText(data: string, place: Place, context: Context): void {
  // Text inside an anchor isn't cut, so an address used as its label can't change where the anchor
  // leads.
  const pieces = context.look.link ? [] : splitLinks(data);
  const links = pieces.map(({ address = "" }) => (NAMED_HOST.test(address) ? address : undefined));
  // Without a link the text goes in whole, as one run.
  if (!links.some(Boolean)) return place.text(data, context);
  for (const [index, { text }] of pieces.entries())
    place.text(text, { ...context, look: { ...context.look, link: links[index] } });
}

function readNode(node: Node, place: Place, outer: Context): void {
  if (node.type === "text" && "data" in node) return readText(node.data, place, outer);
  // Comments have no attributes and end here. Past the depth limit a node is dropped with all that
  // is below it.
  if (!isElement(node) || leftOut.has(node.name) || outer.depth > DEEPEST) return;

  const { name, attribs, children } = node;
  const { isHidden, width, height } = readStyle(attribs);
  if (isHidden) return;
  const context = enter(node, outer);

  switch (name) {
    case "br":
      return place.breakLine(context);
    case "hr":
      return place.add({ kind: "line" });
    case "iframe":
      return place.add({ kind: "video", source: attribs.src ?? "" });
    case "img": {
      // Without an accepted address no block is added, and the line around the picture goes on.
      const source = pictureAddress(attribs.src);
      const label = attribs.alt?.trim() || undefined;
      const { link } = context.look;
      if (source) place.add({ kind: "picture", source, label, width, height, link });
      return;
    }
    case "blockquote":
      return place.add({ kind: "quote", blocks: readPlace(children, context) });
    case "ul":
    case "ol": {
      const first = Number.parseInt(attribs.start ?? "") || 1;
      const items = readItems(children, context);
      return place.add({ kind: "list", isOrdered: name === "ol", first, items });
    }
    case "table":
      // Captions go into the outer place, above the table, since readTable takes nothing but rows.
      for (const caption of elements(children, "caption")) readNode(caption, place, context);
      return place.add({ kind: "table", rows: readTable(children, context) });
  }

  // Inline and unknown elements write into the line that is open, while a box ends it on both
  // sides: text, box, text makes three lines.
  const isBox = boxes.has(name) || paragraphs.has(name);
  if (isBox) place.endLine();
  for (const child of children) readNode(child, place, context);
  if (isBox) place.endLine();
}

/**
 * Known elements that the other sets don't hold; they serve only to tell a tag from typed words.
 */
const otherElements = words(
  "a area base blockquote br col colgroup font hr iframe img ol param source span table tfoot thead track ul wbr",
);

const isElementName = (name: string) =>
  name in looks ||
  /^\w+:\w/.test(name) ||
  [paragraphs, boxes, leftOut, otherElements].some((names) => names.has(name));

/**
 * Bodies typed in the app are not escaped. "<Storm 볼>" and "<A 조>" are words: nothing closes them,
 * and they name no element or go on in Korean where attributes would stand.
 */
function escapeTypedBrackets(html: string): string {
  // Names closed somewhere in the body, each with its leading bracket and slash, in lower case
  // like the name they are compared with.
  const closed = new Set(html.toLowerCase().match(/<\/[a-z][^\s<>]*/g));
  return html.replace(/<([a-z][^\s<>/]*)([^<>]*)/gi, (tag, typedName: string, rest: string) => {
    const name = typedName.toLowerCase();
    // "B조" names no element. "A 조" does, but Korean follows with no equals sign before it, so both
    // are words; a Korean alt text comes after an equals sign and leaves its tag as markup.
    const isMarkup =
      closed.has(`</${name}`) || (isElementName(name) && !/^[^=]*[가-힣]/.test(rest));
    // Escaping the opening bracket is enough, and the parser decodes it again, so the words read
    // as typed.
    return isMarkup ? tag : `&lt;${tag.slice(1)}`;
  });
}

/**
 * Reads a body written by members or operators. Only what has a place among the blocks comes out:
 * no markup, script or handler of the body ever reaches the screen.
 */
export function readHtml(html: string): Block[] {
  const context = { look: {}, isParagraph: false, keepsSpaces: false, depth: 0 };
  return readPlace(parseDocument(escapeTypedBrackets(html)).children, context);
}
