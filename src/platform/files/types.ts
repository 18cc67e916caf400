export interface Files {
  /** Fetches a file into the phone's temporary folder; fails unless it arrives whole. */
  download(url: string, filename: string): Promise<string>;
  /** Puts a picture into the phone's gallery. */
  saveToGallery(path: string, filename?: string): Promise<void>;
}
