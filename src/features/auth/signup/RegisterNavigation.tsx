/** The sign-up wizard comes here. */
export default function RegisterNavigation() {
  return null;
}
