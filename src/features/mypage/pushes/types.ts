/** Tells of a market post that matched one of the member's keywords. */
export interface KeywordNotification {
  id: number;
  post: { id: number; title: string; files?: { filePath: string }[] | null };
  keywords: string;
  createdAt: string;
  readAt?: string | null;
}

export interface ReadAnswer {
  readAt: string | null;
}
