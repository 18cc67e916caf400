import { journey } from "../bench/journey.ts";

journey("the gallery opens", async ({ app }) => {
  await app.open("Gallery", { section: "fields" });
  await app.see("fields");
  await app.press("modals");
  await app.see("없는 것");
});
journey("the tabs", async ({ app }) => {
  await app.start();
  await app.press("랭킹");
  await app.see("곧 만나요");
});
