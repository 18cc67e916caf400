/*
 * Pins down how a page address becomes a start link, and which addresses a browser may open and
 * how.
 */
import { expect, test } from "vitest";

import { linkOfAddress, wayToOpen } from "./address";

// The host and port of the page don't matter: a path gets the web host given below, and a fragment
// alone is no link. The last case shows that an encoded link keeps its own "?" and "&" after
// decoding.
test.each([
  ["http://localhost:8081/", null],
  ["http://localhost:8081/#fields", null],
  [
    "http://localhost/club/detail?club_idx=5&ref_code=A%20B",
    "https://app.tovrin.kr/club/detail?club_idx=5&ref_code=A%20B",
  ],
  ["http://localhost/?link=tovrin%3A%2F%2Fclub%2F5", "tovrin://club/5"],
  [
    "http://localhost/?link=kakao1%3A%2F%2Fkakaolink%3Furl%3D%2Fclub%2Fdetail%3Fclub_idx%3D5%26ref_code%3DAB",
    "kakao1://kakaolink?url=/club/detail?club_idx=5&ref_code=AB",
  ],
])("the page %s starts the app with the link %s", (address, link) => {
  expect(linkOfAddress(address, "app.tovrin.kr")).toBe(link);
});

// The URL parser drops leading spaces and line breaks, so the split "javascript:" counts as that
// scheme. A bare path or an empty text doesn't parse at all and is "none".
test.each([
  ["tovrin://club/5", "app"],
  ["kakao1://kakaolink?league=3", "app"],
  ["https://band.us/plugin/share", "tab"],
  ["tel:0212345678", "page"],
  ["mailto:help@tovrin.kr", "page"],
  ["javascript:alert(1)", "none"],
  [" java\nscript:alert(1)", "none"],
  ["data:text/html,<script>alert(1)</script>", "none"],
  ["bandapp://create/post?text=a", "none"],
  ["/board/detail", "none"],
  ["", "none"],
])("%j is opened by: %s", (url, way) => {
  expect(wayToOpen(url, ["tovrin", "kakao1"])).toBe(way);
});
