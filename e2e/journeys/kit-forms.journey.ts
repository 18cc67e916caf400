import { journey } from "../support/journey.ts";

journey("a form says what is wrong, until it is mended", async ({ app }) => {
  await app.open("Gallery", { section: "fields" });
  await app.press("클럽 등록");
  await app.see("클럽 이름을 입력해주세요.");
  await app.see("활동 지역을 선택해주세요.");

  await app.field("새 클럽 이름").fill("이름이 너무 긴 볼링 클럽");
  await app.see("클럽 이름은 10자까지 입력할 수 있어요.");
  await app.field("새 클럽 이름").fill("핀크러시");
  await app.seeNo("클럽 이름은 10자까지 입력할 수 있어요.");

  await app.page.getByRole("combobox", { name: "활동 지역" }).click();
  await app.press("부산");
  await app.seeNo("활동 지역을 선택해주세요.");
  await app.press("클럽 등록");
  await app.see("부산 핀크러시 클럽이 생겼습니다.");
});
