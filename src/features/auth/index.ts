export { CertificationModal } from "./CertificationModal";
export { fetchIdentity } from "./queries";
export type { IdentityRecord } from "./records";
