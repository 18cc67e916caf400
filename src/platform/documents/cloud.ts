/*
 * Carries out the document calls on Cloud Firestore. Each call waits for `load`, which signs in
 * and then hands over the package's functions as `vendor`. `build` translates the app's query form
 * into Firestore's constraints, the same way for reading, counting and watching, and `reference`
 * points at a single document.
 */
import type { QueryConstraint, QuerySnapshot } from "@react-native-firebase/firestore";

import { signInAtCloud } from "../cloudSignIn";
import { newId } from "./newId";
import type { Condition, DocumentChange, Documents, Query, StoredDocument } from "./types";

/**
 * A sign-in that Firebase refuses doesn't stop the request, as signInAtCloud catches the failure;
 * the database's rules then decide.
 */
async function load() {
  await signInAtCloud();
  return import("@react-native-firebase/firestore");
}
type Vendor = Awaited<ReturnType<typeof load>>;

/**
 * `satisfies` makes it a type error to add a condition without its operator.
 */
const operators = {
  is: "==",
  not: "!=",
  above: ">",
  atLeast: ">=",
  below: "<",
  atMost: "<=",
} as const satisfies Record<keyof Condition, string>;

/**
 * Firestore's "modified" is the app's "changed".
 */
const kinds = { added: "added", modified: "changed", removed: "removed" } as const;

/**
 * Conditions are joined by "and": a field with { atLeast: 3, below: 9 } gives two constraints, >=
 * 3 and < 9.
 */
function build(vendor: Vendor, collection: string, query: Query) {
  const { where = {}, orderBy, direction = "asc", startAfter, limit } = query;
  const constraints: QueryConstraint[] = [];
  for (const [field, condition] of Object.entries(where)) {
    for (const [name, value] of Object.entries(condition)) {
      constraints.push(vendor.where(field, operators[name as keyof Condition], value));
    }
  }
  if (orderBy) constraints.push(vendor.orderBy(orderBy, direction));
  // Compared with undefined so that 0 and "" work as a starting point. The value belongs to the
  // `orderBy` field, without which Firestore can't place it.
  if (startAfter !== undefined) constraints.push(vendor.startAfter(startAfter));
  // A limit of 0 means no limit.
  if (limit) constraints.push(vendor.limit(limit));
  return vendor.query(vendor.collection(vendor.getFirestore(), collection), ...constraints);
}

async function reference(collection: string, id: string) {
  const vendor = await load();
  return { vendor, document: vendor.doc(vendor.getFirestore(), collection, id) };
}

/** Cloud Firestore. Its package is loaded on first use, as a build without the project lacks it. */
export const cloudDocuments: Documents = {
  async get<Data>(collection: string, id: string) {
    const { vendor, document } = await reference(collection, id);
    // Firestore gives undefined for a document that doesn't exist; callers get null.
    return ((await vendor.getDoc(document)).data() ?? null) as Data | null;
  },

  async query<Data>(collection: string, query = {}) {
    const vendor = await load();
    const { docs } = await vendor.getDocs(build(vendor, collection, query));
    return docs.map((document): StoredDocument<Data> => ({
      id: document.id,
      data: document.data() as Data,
    }));
  },

  async count(collection, query = {}) {
    const vendor = await load();
    // Counted at the server, without loading the documents.
    return (await vendor.getCountFromServer(build(vendor, collection, query))).data().count;
  },

  async add(collection, data) {
    const id = newId();
    // No signal is passed, so an add can't be taken back.
    await cloudDocuments.set(collection, id, data);
    return id;
  },

  async set(collection, id, data, signal) {
    const { vendor, document } = await reference(collection, id);
    // From here on it lies in Firestore's own queue, which gives nothing back.
    if (signal?.aborted) throw new Error("Taken back before it was sent.");
    await vendor.setDoc(document, data);
  },

  async update(collection, id, fields) {
    const { vendor, document } = await reference(collection, id);
    // Changes only the given fields and rejects if the document doesn't exist, whereas setDoc
    // creates or replaces the whole document.
    await vendor.updateDoc(document, fields);
  },

  async remove(collection, id) {
    const { vendor, document } = await reference(collection, id);
    await vendor.deleteDoc(document);
  },

  watch<Data>(
    collection: string,
    query: Query,
    listener: (changes: DocumentChange<Data>[]) => void,
  ) {
    // Loading takes time, so a caller may stop before the subscription exists. The flag then keeps
    // it from starting; `stop` ends one that is running.
    let isStopped = false;
    let stop: (() => void) | undefined;
    void load().then((vendor) => {
      if (isStopped) return;
      // The first snapshot reports every match as "added".
      const onSnapshot = (snapshot: QuerySnapshot) =>
        listener(
          snapshot.docChanges().map(({ type, doc }) => ({
            kind: kinds[type],
            id: doc.id,
            data: doc.data() as Data,
          })),
        );
      // Errors, such as a missing permission, are not reported.
      stop = vendor.onSnapshot(build(vendor, collection, query), onSnapshot, () => undefined);
    });
    return () => {
      isStopped = true;
      stop?.();
    };
  },
};
