/*
 * Fills the boards with demo content, one seeder after another; `after` names the posts seed as
 * the one that this seed follows.
 */
import { seedKeywords } from "./keywordSeed.ts";
import { seedPushServicePost } from "./pushService.ts";
import { seedFaq } from "./seeds/faq.ts";
import { seedNotices } from "./seeds/notices.ts";
import { seedPolls } from "./seeds/polls.ts";
import { seedReports } from "./seeds/reporters.ts";
import { seedVideos } from "./seeds/videos.ts";

export const after = ["posts"];

export function seed(): void {
  seedNotices();
  seedVideos();
  seedFaq();
  seedReports();
  seedPolls();
  seedKeywords();
  seedPushServicePost();
}
