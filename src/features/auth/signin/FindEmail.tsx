/**
 * A component without props that renders nothing.
 */
export default function FindEmail() {
  return null;
}
