/** A value that a document's field holds, or is compared with. */
export type FieldValue = string | number | boolean | null;

export interface Condition {
  is?: FieldValue;
  not?: FieldValue;
  above?: FieldValue;
  atLeast?: FieldValue;
  below?: FieldValue;
  atMost?: FieldValue;
}

/** Documents that lack a named field are left out. */
export interface Query {
  where?: Record<string, Condition>;
  orderBy?: string;
  /** "asc" by default. */
  direction?: "asc" | "desc";
  /** Goes on after this value of the field that orders. */
  startAfter?: FieldValue;
  limit?: number;
}

export interface StoredDocument<Data> {
  id: string;
  data: Data;
}

/** A removed document is one that no longer fits the query; it has its last content. */
export interface DocumentChange<Data> extends StoredDocument<Data> {
  kind: "added" | "changed" | "removed";
}

type Fields = Record<string, unknown>;

/** Collections of documents that all phones share and may watch. A write completes once it is stored. */
export interface Documents {
  get<Data extends object = Fields>(collection: string, id: string): Promise<Data | null>;
  query<Data extends object = Fields>(
    collection: string,
    query?: Query,
  ): Promise<StoredDocument<Data>[]>;
  count(collection: string, query?: Query): Promise<number>;
  /** A new document; answers its id. */
  add(collection: string, data: object): Promise<string>;
  /** Replaces the whole document, or makes it; an aborted `signal` takes back what has not left yet. */
  set(collection: string, id: string, data: object, signal?: AbortSignal): Promise<void>;
  /** Changes these fields; fails when there is no such document. */
  update(collection: string, id: string, fields: object): Promise<void>;
  remove(collection: string, id: string): Promise<void>;
  /** Tells what fits the query now, at once and even when that is nothing, then every change. */
  watch<Data extends object = Fields>(
    collection: string,
    query: Query,
    listener: (changes: DocumentChange<Data>[]) => void,
  ): () => void;
}
