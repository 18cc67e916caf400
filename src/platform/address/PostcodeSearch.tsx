// The service's script would run with the app's own origin, so browsers always get the stand-in.
export { StandInPostcodeSearch as PostcodeSearch } from "./StandInPostcodeSearch";
