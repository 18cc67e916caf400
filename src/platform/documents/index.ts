/*
 * In a browser documents always come from the app's own server.
 */
import { localDocuments } from "./local";
import type { Documents } from "./types";

export const documents: Documents = localDocuments;
