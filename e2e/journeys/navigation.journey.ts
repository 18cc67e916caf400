import { expect } from "vitest";

import { journey } from "../support/journey.ts";

journey(
  "an open screen is returned to as it was left, with new parameters over its own",
  async ({ app }) => {
    await app.start();
    await app.press("랭킹");
    await app.open("AuthNavigation", { backToHome: true });
    await app.field("이메일을 입력하세요.").fill("half@");
    await app.press("이메일찾기");
    await app.open("Terms");
    await app.see("이용약관");

    await app.open(["AuthNavigation", "Login"], { ref: "AB12" });
    expect(await app.field("이메일을 입력하세요.").inputValue()).toBe("half@");
    expect(await app.page.evaluate(() => localStorage.getItem("ref"))).toBe("AB12");
    await app.press("뒤로");
    await app.page.getByRole("tab", { name: "홈", selected: true }).waitFor();
  },
);
