import { useUser } from "../session/useAuth";
import { modalHide, modalShow } from "../store/slices/certificationModal";
import { useAppDispatch } from "../store/store";

/** The gate before actions reserved to members who proved who they are. */
export function useCertifications() {
  const dispatch = useAppDispatch();
  const isCertified = useUser()?.is_identified === "T";

  return {
    check: () => isCertified,
    open: () => void dispatch(modalShow()),
    close: () => void dispatch(modalHide()),
  };
}
