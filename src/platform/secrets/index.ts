import { storage } from "../storage";
import type { Storage } from "../storage/types";

/** A browser has no better place than its local storage. */
export const secrets: Storage = storage;
