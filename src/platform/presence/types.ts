export interface Presence {
  /**
   * Sets the member online in a chat room, and reports who is online in it, the member included.
   * The returned function only stops the reports: the member stays online until the phone's
   * connection ends.
   */
  enter(room: string, member: string, listener: (online: string[]) => void): () => void;
}
