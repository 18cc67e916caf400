export { CertificationModal } from "./identity/CertificationModal";
export { fetchIdentity } from "./queries";
export type { IdentityRecord } from "./records";
