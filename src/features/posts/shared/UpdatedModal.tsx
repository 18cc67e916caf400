import type { Ref } from "react";

import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

/** Says that a change is saved. However it is closed, the editor returns to the post. */
export function UpdatedModal({
  ref,
  onHide,
}: {
  ref: Ref<SwitchingModalHandle>;
  onHide: () => void;
}) {
  return (
    <AcceptModal
      ref={ref}
      withLogoMessage="수정이 완료되었습니다."
      cancelable={false}
      onModalHide={onHide}
    />
  );
}
