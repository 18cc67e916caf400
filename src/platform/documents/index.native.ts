/*
 * Builds with Firebase use it as the document store, others the app's own server.
 */
import { hasFirebase } from "../firebase";
import { cloudDocuments } from "./cloud";
import { localDocuments } from "./local";
import type { Documents } from "./types";

export const documents: Documents = hasFirebase ? cloudDocuments : localDocuments;
