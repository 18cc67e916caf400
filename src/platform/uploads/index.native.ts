import { File } from "expo-file-system";

/** The picked picture itself, ready for a form. */
export async function photoFile({ path }: { path: string }): Promise<Blob> {
  return new File(path);
}
