/*
 * Ties a dialog's handle to a mutation that asks for messages about its values: an empty answer
 * lets `onValid` run with the values that were checked, any other is kept for the dialog to show.
 */
import { useRef, useState } from "react";

import { useMutation } from "@/core/mutation";
import type { SwitchingModalHandle } from "@/ui/modals/types";

/** A dialog whose values the server checks. Closing it during the check drops the outcome. */
export function useCheckedDialog<Values>(findMessages: (values: Values) => Promise<string[]>) {
  const modal = useRef<SwitchingModalHandle>(null);
  // A ref, because the callback of a check already under way has to read the present value.
  const isClosed = useRef(false);
  const [messages, setMessages] = useState<string[]>([]);
  const { mutate } = useMutation({ mutationFn: findMessages });

  function close() {
    isClosed.current = true;
    modal.current?.setVisible(false);
  }

  const check = (values: Values, onValid: (values: Values) => void) =>
    mutate(values, {
      onSuccess(found) {
        if (isClosed.current) return;
        // Set even when empty, which clears the messages of the check before.
        setMessages(found);
        if (found.length === 0) onValid(values);
      },
    });

  return { modal, messages, check, close };
}
