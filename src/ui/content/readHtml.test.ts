/*
 * Runs readHtml on sample bodies and compares the blocks, printed in a short notation with stars
 * for bold, parentheses for a link and brackets for the other kinds. The first table covers lines,
 * lists, tables and typed brackets; the second covers what is dropped of scripts, addresses and
 * hidden elements.
 */
import { expect, test } from "vitest";

import type { Block } from "./blocks";
import { readHtml } from "./readHtml";

/** One line a block: its text with marks, so that a table can hold whole bodies. */
function outline(blocks: Block[]): string[] {
  return blocks.map((block) => {
    switch (block.kind) {
      case "text":
        return block.runs
          .map(
            ({ text, isBold, link }) => (isBold ? `*${text}*` : text) + (link ? `(${link})` : ""),
          )
          .join("");
      case "picture":
        return `[picture ${block.source}${block.link ? ` to ${block.link}` : ""}]`;
      case "video":
        return `[video ${block.source}]`;
      case "list":
        return `[list ${block.items.map((item) => outline(item).join(" / ")).join(", ")}]`;
      case "quote":
        return `[quote ${outline(block.blocks).join(" / ")}]`;
      case "table":
        // Cells are parted by a bar and rows by a space; "^" stands for a cell reaching down from
        // above, so a header over two rows prints as "*이름*|1 ^|2".
        return `[table ${block.rows
          .map((row) =>
            row.map((cell) => (cell.isContinued ? "^" : outline(cell.blocks).join())).join("|"),
          )
          .join(" ")}]`;
      case "line":
        return "---";
    }
  });
}

// A break at the end of a box opens no further line. A paragraph with just a break stays as an
// empty line, while one with nothing in it gives no block.
test.each([
  ["<p>정기전 <b>안내</b></p>\n<p>3월 2일</p>", ["정기전 *안내*", "3월 2일"]],
  ["<div>첫 줄<br>둘째 줄<br></div>끝", ["첫 줄\n둘째 줄", "끝"]],
  ["<p>위</p><p><br></p><p></p><p>아래</p>", ["위", "", "아래"]],
  ["<p>  여러\n   칸  </p>", ["여러 칸"]],
  ["<p>글 <img src='a.png'> 뒤</p>", ["글", "[picture a.png]", "뒤"]],
  ["<ul><li>하나<li>둘<ul><li>셋</li></ul></li></ul>", ["[list 하나, 둘 / [list 셋]]"]],
  ["<ul><li>하나</li><ul><li>둘</li></ul></ul>", ["[list 하나 / [list 둘]]"]],
  [
    "<table><tr><th rowspan=2>이름</th><td>1</td></tr><tr><td>2</td></tr></table>",
    ["[table *이름*|1 ^|2]"],
  ],
  ["1 < 2 &amp; <모르는>태그</모르는> <custom>안의 글</custom>", ["1 < 2 & <모르는>태그 안의 글"]],
  [
    "신청은 https://bowl.example/a?b=1&c=2<br>에버 185.50, 6.8kg",
    ["신청은 https://bowl.example/a?b=1&c=2(https://bowl.example/a?b=1&c=2)\n에버 185.50, 6.8kg"],
  ],
  ["<a href='https://a.example/'>b.example</a>", ["b.example(https://a.example/)"]],
  ["<Storm 볼> 팝니다<br><A 조>, <B조>, x<y<br>끝", ["<Storm 볼> 팝니다\n<A 조>, <B조>, x<y\n끝"]],
  ["<P>워드<o:p/><img src=a.png alt='볼 사진'>", ["워드", "[picture a.png]"]],
  ["<p>닫히지 않은 <b>굵은 글", ["닫히지 않은 *굵은 글*"]],
])("%j is drawn as %j", (html, lines) => {
  expect(outline(readHtml(html))).toEqual(lines);
});

// A refused link keeps its text, a refused picture leaves nothing. The tab written as an entity is
// decoded by the parser, so the scheme is seen with a real tab inside it.
test.each([
  ["<script>alert(1)</script><style>p{}</style>글", ["글"]],
  ["<p onclick='alert(1)'>글</p><svg onload=alert(1)><text>x</text></svg>", ["글"]],
  ["<a href='javascript:alert(1)'>글</a>", ["글"]],
  ["<a href=' JaVa&#9;script:alert(1)'>글</a>", ["글"]],
  ["<a href='data:text/html,x'>글</a>", ["글"]],
  ["<a href='intent://x#Intent;end'>글</a>", ["글"]],
  ["<a href='https://a.kr/?q=1'>글</a>", ["글(https://a.kr/?q=1)"]],
  [
    "<a href='www.a.kr/b'><img src='//img.a.kr/c.png'></a>",
    ["[picture https://img.a.kr/c.png to http://www.a.kr/b]"],
  ],
  [
    "<img src='x' onerror='alert(1)'><img src='javascript:alert(1)'><img src='file:///etc/x'>",
    ["[picture x]"],
  ],
  [
    "<img src='data:image/svg+xml;base64,PHN2Zz4='><img src='data:image/png;base64,iVBO'>",
    ["[picture data:image/png;base64,iVBO]"],
  ],
  ["<p style='display:none'>숨김</p><p style='color:url(//a.kr)'>글</p>", ["글"]],
])("%j keeps only what is harmless", (html, lines) => {
  const blocks = readHtml(html);
  expect(outline(blocks)).toEqual(lines);
  // The notation prints no colors, so a url kept as a color would show up only in the whole
  // result.
  expect(JSON.stringify(blocks)).not.toContain("url(");
});

test("a body nested to exhaust the phone is still read", () => {
  // Boxes below the depth limit are not read, which leaves the one text block in front of them.
  expect(readHtml(`글${"<div>".repeat(20_000)}`)).toHaveLength(1);
});
