/*
 * Checks the paths, addresses and messages that the share builders produce, largely from one
 * sample club and fixed settings. `sharePath` is tested first, because the other builders embed
 * its result. The later tests decode each address before comparing, so they show what the
 * receiving service would read.
 */
import { expect, test, vi } from "vitest";

import { bandAddresses, kakaoMessage, lineAddress, naverCafeAddress, sharePath } from "./messages";

// Vitest hoists this call above the imports, so `messages` gets this `asset` and the default
// picture has a predictable address.
vi.mock("@/core/utils/images", () => ({ asset: (path: string) => `https://img.kr/${path}` }));

const settings = { appHost: "https://app.kr", webSite: "https://m.kr", naverCafeToken: "ab12" };
const club = {
  title: "핀크러시",
  redirect: "club/detail",
  redirectParams: { club_idx: 12, ref_code: "AB12" },
};

// An undefined value keeps its name, leading slashes shrink to one, and a page without parameters
// still ends in `?`.
test.each([
  [club, "/club/detail?club_idx=12&ref_code=AB12"],
  [
    { ...club, redirectParams: { club_idx: 12, ref_code: undefined } },
    "/club/detail?club_idx=12&ref_code=",
  ],
  [{ title: "", redirect: "", redirectParams: { ref_code: "A B&C" } }, "/?ref_code=A%20B%26C"],
  [{ title: "", redirect: "ReportersApply" }, "/ReportersApply?"],
  [{ title: "", redirect: "//board/detail" }, "/board/detail?"],
])("%j has the path %s", (page, path) => {
  expect(sharePath(page)).toBe(path);
});

test("Band and Line carry the text and the link back", () => {
  // Only the first `?` belongs to Line's address. Later ones are part of the decoded text, so the
  // remaining pieces are joined with `?` again.
  const text = (description?: string) =>
    decodeURIComponent(lineAddress({ ...club, description }, settings))
      .split("?")
      .slice(1)
      .join("?");
  const link = "https://app.kr/share/receive?redirect=/club/detail?club_idx=12&ref_code=AB12";
  expect(text()).toBe(`더 즐거운 볼링의 시작! 토브린!\n핀크러시\n\n            ${link}`);
  expect(text("주말 클럽")).toContain("\n핀크러시-주말 클럽\n");

  const { app, web } = bandAddresses(club, settings);
  expect(new URL(app).searchParams.get("text")).toBe(text());
  expect(new URL(web).searchParams.get("body")).toBe(text());
});

test("Naver Cafe gets the link as one field", () => {
  // `naverCafeAddress` encodes the path by itself and `query` encodes the whole field once more.
  // Reading `searchParams` undoes one layer, which is why `%2F` and `%3F` remain in the expected
  // `url`.
  const { searchParams } = new URL(naverCafeAddress(club, settings, new Date(5)));
  expect([...searchParams]).toEqual([
    ["serviceCode", "share"],
    [
      "url",
      "https://app.kr/share/receive?redirect=%2Fclub%2Fdetail%3Fclub_idx%3D12%26ref_code%3DAB12",
    ],
    ["title", "핀크러시"],
    ["token", "ab12"],
    ["timestamp", "5"],
  ]);
});

test("KakaoTalk opens the app at the page", () => {
  const { content, buttons } = kakaoMessage({ ...club, description: "" }, settings);
  expect(content).toMatchObject({
    imageUrl: "https://img.kr/og.jpg",
    imageWidth: 800,
    imageHeight: 400,
  });
  // Spreading an empty description adds no property, so the key is absent rather than blank.
  expect(content).not.toHaveProperty("description");
  expect(buttons).toEqual([{ title: "앱으로 보기", link: content.link }]);
  expect(content.link.androidExecutionParams).toEqual([{ key: "url", value: sharePath(club) }]);
});

test("an app link travels as its own key and value, and without a query", () => {
  const page = { title: "연말 축제", redirect: "festival/3", isAppLink: true };
  // `/festival/3` splits at its slashes into an empty part, `festival` and `3`; the last two
  // become key and value.
  const pair = [{ key: "festival", value: "3" }];
  expect(kakaoMessage(page, settings).content.link).toMatchObject({
    androidExecutionParams: pair,
    iosExecutionParams: pair,
  });
  expect(decodeURIComponent(lineAddress(page, settings))).toMatch(/redirect=\/festival\/3$/);
});
