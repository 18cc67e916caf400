import { redirectWebUrl } from "@/core/navigation/links";
import { flash } from "@/core/utils/flash";

/** A link in a body was pressed; one that leads nowhere says so. */
export function followLink(address: string): void {
  redirectWebUrl(address).catch(() => flash("유효하지 않은 경로입니다"));
}
