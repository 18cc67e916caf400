export type DiaryRefusal =
  | { kind: "notPublished" }
  /** `attendance`: the member's check-ins in December. */
  | { kind: "lowAttendance"; attendance: number }
  | { kind: "denied"; message: string };

/** What the server's message means for the reader. Only the owner learns why a diary is closed. */
export function readRefusal(message: string, isOwn: boolean): DiaryRefusal {
  if (!isOwn) return { kind: "denied", message: "기록이 공개되지 않았습니다." };
  if (message === "WRONG_PERIOD") return { kind: "notPublished" };
  if (message.includes("LOW_ATTENDANCE"))
    return { kind: "lowAttendance", attendance: Number(/\d+/.exec(message)?.[0] ?? 0) };
  return { kind: "denied", message };
}
