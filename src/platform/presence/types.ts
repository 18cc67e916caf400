export interface Presence {
  /**
   * Says that the member looks at a chat room, and tells who is online in it, the member included.
   * The returned function only ends the telling: the member stays online until the phone's
   * connection ends.
   */
  enter(room: string, member: string, listener: (online: string[]) => void): () => void;
}
