/*
 * Drives the post editor through a running app and server, from first input to the stored row.
 * Most of the journeys sign in, open `PostsCreate` with a board number, fill the fields and
 * submit, then compare the screen with what the database or the list of sent requests holds.
 * Failures are armed just before the press they should hit, so the order of those calls matters.
 * Counts of sent requests show whether a retry or a double press wrote something twice.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { places } from "../../server/centers/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { firstId } from "../support/screen.ts";
import { searchCenter, seeDuring } from "../support/steps.ts";

const drawn = (name: string) => `/images/drawn/banner/${name}-tile.jpg`;
const title = (app: App) => app.field("제목(40자이내)");
/**
 * The highest id belongs to the row inserted last, so this has to be read after the screen has
 * confirmed the save. With an empty table the result is undefined.
 */
const newest = async (app: App) =>
  (await app.server.rows("select * from posts order by id desc limit 1"))[0];

/**
 * Expects the center search to be open already. The searched name is also the label of the result
 * that gets pressed.
 */
async function pickCenter(app: App, name: string) {
  await searchCenter(app, name);
  await app.press(name);
}

journey("an event is written and changed, and no failure loses a word", async ({ app }) => {
  // A locator is looked up anew at each use, so counting the delete buttons gives the number of
  // photos attached at that moment.
  const photos = app.page.getByLabel("사진 삭제");
  await app.signIn();
  await app.open("PostsCreate", { board_idx: "2" });
  await app.press("자유게시판");
  await app.press("이벤트게시판");
  await app.press("등록");
  await app.see("제목을 입력해주세요.");
  await app.see("내용이나 사진을 입력해주세요.");

  await title(app).fill("토요일 9핀 이벤트");
  await app.field("내용").fill("저녁 8시 시작\n참가비는 없어요");
  await app.press("볼링장을 선택해주세요.");
  await pickCenter(app, "석촌호수 볼링장");

  // The same two pictures answer each later press of the photo button: the second press brings 2
  // photos, and the one during the change brings 4.
  await app.answer({ photos: [drawn("gift"), drawn("strike")] });
  // With `times: 1` the refusal is used up by one upload, which lets the same button succeed
  // further down. The counter staying at 0/10 shows that a refused upload attaches nothing.
  await app.server.fail("apiv2/uploads/images", { message: "잠시 후 올려주세요.", times: 1 });
  await app.press("사진 추가");
  await app.see("잠시 후 올려주세요.");
  await app.see("0/10");
  await app.server.fail("api/board/insert", { message: "점검 중입니다.", times: 1 });
  await app.press("등록");
  await app.see("점검 중입니다.");

  await app.press("사진 추가");
  await expect.poll(() => photos.count()).toBe(2);
  await app.pressTwice("등록");
  await app.see("등록되었습니다.");
  await app.see(/조회수/);
  // One request was refused with the maintenance message and one came from the double press. A
  // third would mean that the second tap had also been sent.
  expect(await app.sent("api/board/insert")).toHaveLength(2);
  const post = await newest(app);
  expect(post).toMatchObject({
    board_id: 8902,
    title: "토요일 9핀 이벤트",
    content: "저녁 8시 시작\n참가비는 없어요",
    center_id: 3,
  });

  await app.press("게시물 메뉴");
  await app.press("수정하기");
  expect(await app.field("내용").inputValue()).toBe("저녁 8시 시작\n참가비는 없어요");
  await title(app).fill("일요일 9핀 이벤트");
  await app.press("사진 추가");
  await expect.poll(() => photos.count()).toBe(4);
  // The line stays dead until `reconnect`, so this update fails after the title and the two added
  // photos are already in the form. The steps below go on from that form without filling it again.
  await app.loseLine("api/board/update");
  await app.press("등록");
  await app.see("알 수 없는 오류가 발생했습니다.");
  await app.reconnect();
  // Removes two of the four photos, 4 to 3 to 2. The count has to settle before the next round,
  // since `last()` would otherwise still find the photo that is about to go. One more is removed
  // from the front afterwards, which leaves the single file row expected at the end.
  for (const left of [3, 2]) {
    await photos.last().click();
    await app.press("확인");
    await expect.poll(() => photos.count()).toBe(left);
  }
  await photos.first().click();
  await app.press("확인");
  // The button carries the name of the center chosen before, so pressing that name opens the
  // search again.
  await app.press("석촌호수 볼링장");
  await pickCenter(app, "문정 레인스퀘어");
  await app.press("등록");
  await app.see("수정이 완료되었습니다.");
  await app.press("확인");
  await app.see(/조회수/);
  await app.see("일요일 9핀 이벤트");
  // An unchanged id shows that the post was updated in place, while center 3 gave way to 4.
  expect(await newest(app)).toMatchObject({ id: post?.id, center_id: 4 });
  const kept = "select 1 from files where owner = 'post' and owner_id = ?";
  expect(await app.server.rows(kept, Number(post?.id))).toHaveLength(1);
});

journey("a second post of the same name that got no answer is not the first", async ({ app }) => {
  await app.signIn();
  // Both posts have the same title and differ in their content alone. If the second attempt were
  // matched to a stored post by title, the screen would show the 14 pound text instead of the 15
  // pound one.
  for (const content of ["14파운드예요", "15파운드예요"]) {
    await app.open("PostsCreate", { board_idx: "2" });
    await title(app).fill("볼 나눔합니다");
    await app.field("내용").fill(content);
    // The count of 1 leaves the second press free to reach the server.
    await app.cut("api/board/insert", 1);
    await app.press("등록");
    await app.see("알 수 없는 오류가 발생했습니다.");
    await app.press("등록");
    await app.see(/조회수/);
    await app.see(content);
  }
});

journey("a post changed after silence is not called stored before it is", async ({ app }) => {
  await app.signIn();
  await app.open("PostsCreate", { board_idx: "2" });
  await title(app).fill("볼 나눔합니다");
  await app.field("내용").fill("14파운드예요");
  // The answer is lost with the line, so the editor cannot tell whether the post was stored. The
  // text is then changed, and that change has to travel as an update.
  await app.loseLine("api/board/insert");
  await app.press("등록");
  await app.see("알 수 없는 오류가 발생했습니다.");
  await app.reconnect();
  await app.field("내용").fill("15파운드예요");
  await app.cut("api/board/update", 1);
  await app.press("등록");
  // Gives the cut update time to finish before the second press, which sends the changed text
  // again.
  await app.settle();
  await app.press("등록");
  await app.see(/조회수/);
  await app.see("15파운드예요");
  // A single insert for the whole journey means that the retries did not create a second post.
  expect(await app.sent("api/board/insert")).toHaveLength(1);
});

journey("choosing the region at the end keeps the offer", async ({ app }) => {
  await app.signIn();
  await app.open("PostsCreate", { board_idx: "4" });
  await title(app).fill("14파운드 볼 팝니다");
  // The letter and the leading zeros are dropped: 0085a000 becomes 85000, shown as 85,000 and
  // stored below as the number 85000.
  await app.field("가격을 입력해주세요.").fill("0085a000");
  expect(await app.field("가격을 입력해주세요.").inputValue()).toBe("85,000");
  await app.field("내용").fill("열 게임 쳤어요");
  // The first submit leads to the choice of region. Once that is confirmed, a second submit stores
  // the offer with the fields filled before.
  await app.press("등록");
  await app.press("올림픽 볼링홀");
  await app.press("확인");
  await app.seeNo("매물이 노출될 지역을 선택해주세요.");
  await app.press("등록");
  await app.see("등록되었습니다.");
  expect(await newest(app)).toMatchObject({
    title: "14파운드 볼 팝니다",
    content: "열 게임 쳤어요",
    price: 85000,
    sale: 0,
    region_center_id: places.managed,
  });
});

journey("a seller without a residence sets one on the way to the market", async ({ app }) => {
  const consent = "지역정보를 활용한 선택적 마케팅 정보 활용에 동의합니다.";
  // An empty answer stands for a member who has no residence or centers set.
  await app.stub("apiv2/members/locations", {});
  await app.signIn();
  await app.open("PostsCreate", { board_idx: "2" });
  await app.press("자유게시판");
  await app.press("중고장터");
  await app.press("관심지역 설정하러가기");
  await app.press(consent);
  await app.settle();
  await app.reconnect();

  await app.press("거주지역을 알려주세요.");
  const keyword = app.field("예) 동,읍,면을 입력해주세요.");
  // The signs & and = separate parts of a query string. If they went out unescaped, the keyword
  // would be cut to "a", while the message has to name it whole.
  await keyword.fill("a&b=c");
  await keyword.press("Enter");
  await app.see("a&b=c에 대한 주소 결과가 없습니다.");
  await keyword.fill("명동");
  await keyword.press("Enter");
  await app.press("서울 중구 명동");

  // Matches the slots that are still empty, so the set shrinks with each choice: `last()` fills
  // the lower slot, after which `first()` finds the one left.
  const emptySlots = app.page.getByRole("button", { name: /볼링장을 선택해주세요/ });
  await emptySlots.last().click();
  await pickCenter(app, "문정 레인스퀘어");
  // One filled slot of two is not enough to confirm.
  expect(await app.page.getByRole("button", { name: "확인" }).isDisabled()).toBe(true);
  await emptySlots.first().click();
  await pickCenter(app, "석촌호수 볼링장");
  // The same form is confirmed three times: refused with a message, then left without an answer,
  // then accepted. Nothing is typed again in between.
  await app.server.fail("apiv2/members/locations", { message: "점검 중입니다.", times: 1 });
  await app.press("확인");
  await app.see("점검 중입니다.");
  await app.loseAnswer("apiv2/members/locations", 1);
  await app.press("확인");
  await app.see("알 수 없는 오류가 발생했습니다.");
  await app.settle();
  await app.press("확인");
  await app.see("지역정보 설정이 완료되었습니다.");
  // Requests are listed by path, whatever their method, so the saves have to be picked out by
  // POST.
  const saves = (await app.sent("apiv2/members/locations")).filter(
    (sent) => sent.method() === "POST",
  );
  // The centers follow the order of the slots, not the order of choice: 4 was picked first but
  // comes second.
  expect(saves.at(-1)?.postDataJSON()).toEqual({
    residence: { sido: "서울", gugun: "중구", dong: "명동" },
    center: [{ centerId: 3 }, { centerId: 4 }],
  });

  await app.press("자유게시판");
  await app.press("중고장터");
  await app.press("문정 레인스퀘어");
  await app.press("확인");
  // The market's template arrives after the region is confirmed, hence the polling.
  await expect.poll(() => app.field("내용").inputValue()).toContain("▶ 거래 물품 :");
});

journey("the editor turns away guests, the barred and uncertified sellers", async ({ app }) => {
  // `open` is called as an argument, so it is already under way while the message is awaited.
  // Awaiting it first could miss a message that shows briefly.
  await seeDuring(app, "토브린 가입 후 이용해주세요.", app.open("PostsCreate", { board_idx: "2" }));
  await app.field("비밀번호").waitFor();

  await app.signIn(people.barred);
  await seeDuring(
    app,
    "토브린운영자에 의해 글쓰기 권한이 제한되었습니다.",
    app.open("PostsCreate", { board_idx: "2" }),
  );
  await app.header.getByLabel("내 프로필").waitFor();

  await app.signIn(people.uncertified);
  await app.open("PostsCreate", { board_idx: "2" });
  await app.press("자유게시판");
  await app.press("중고장터");
  await app.see(/최초 1회의 본인인증 확인이 필요합니다/);
  // Certification is asked for on the market board alone: the same member gets on to the choice of
  // center here.
  await app.press("대회게시판");
  await app.see("볼링장을 선택해주세요.");
});

journey("publicity can be written after the list of clubs failed to load", async ({ app }) => {
  await app.signIn();
  // Without `times` the failure lasts until `recover` is called, so the title and content are
  // written while the list is still missing.
  await app.server.fail("api/board/publicity/writeable");
  await app.open("PostsCreate", { board_idx: "4861" });
  await title(app).fill("새 회원을 찾아요");
  await app.field("내용").fill("화요일마다 모여요");
  await app.see("클럽 목록을 불러오지 못했습니다. 다시 시도");
  await app.server.recover();
  await app.press("클럽 목록을 불러오지 못했습니다. 다시 시도");
  await app.page.getByRole("combobox").click();
  await app.press("잠실 스트라이커즈");
  await app.press("등록");
  await app.see("등록되었습니다.");
  expect(await newest(app)).toMatchObject({ title: "새 회원을 찾아요", club_id: clubs.own });
});

journey("a center's manager confirms a post and its push, and changes it", async ({ app }) => {
  const center_idx = places.managed;
  const board_idx = await firstId(
    app.server,
    "select id from boards where center_id = ?",
    center_idx,
  );
  await app.signIn();
  await app.open("PostsCreate", { board_idx, board_type: "center", center: { center_idx } });
  await title(app).fill("월요일 임시 휴무");
  await app.field("내용").fill("레인을 정비합니다");
  await app.press("등록");
  await app.press("상주클럽원에게 푸시를 발송합니다.");
  await app.press("확인");
  await app.see("등록되었습니다.");
  // The text of the push ends with the title, whatever stands before it, and its link is what the
  // restarted app opens next.
  const [push] = await app.server.rows<{ link: string }>(
    "select link from pushes where text like '%월요일 임시 휴무'",
  );

  await app.start();
  await app.openLink(push?.link ?? "");
  await app.press("게시물 메뉴");
  await app.press("수정하기");
  await title(app).fill("화요일 임시 휴무");
  await app.press("등록");
  await app.press("확인");
  await app.see("수정되었습니다.");
  await app.see(/조회수/);
  await app.see("화요일 임시 휴무");
});
