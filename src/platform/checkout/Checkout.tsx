// The gateway's package needs a phone's web view, so browsers always get the stand-in.
export { StandInCheckout as Checkout } from "./StandInCheckout";
