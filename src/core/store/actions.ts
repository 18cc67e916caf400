/** A Redux action; all its data is in `payload`. */
export interface Action {
  type: string;
  payload?: unknown;
}

export interface ActionOf<Payload> extends Action {
  payload: Payload;
}

export interface ActionCreator<Payload> {
  (payload: Payload): ActionOf<Payload>;
  type: string;
  match(action: Action): action is ActionOf<Payload>;
}

/** The creator of one kind of action: `loading()`, or `updateUser({ picture })`. */
export function createAction<Payload = void>(type: string): ActionCreator<Payload> {
  return Object.assign((payload: Payload) => ({ type, payload }), {
    type,
    match: (action: Action): action is ActionOf<Payload> => action.type === type,
  });
}

/** The request, success and failure action creators of a fetch. */
export function createAsyncAction<Request, Result>(
  requestType: string,
  successType: string,
  failureType: string,
) {
  return {
    request: createAction<Request>(requestType),
    success: createAction<Result>(successType),
    failure: createAction<unknown>(failureType),
  };
}

interface Row<State> {
  type: string;
  next(state: State, action: Action): State;
}

/** One case of a reducer: how the actions of `creator` change the slice. */
export function on<State, Payload>(
  creator: ActionCreator<Payload>,
  handle: (state: State, payload: Payload) => State,
): Row<State> {
  return {
    type: creator.type,
    next: (state, action) => (creator.match(action) ? handle(state, action.payload) : state),
  };
}

/** The reducer of a slice, from its initial state and its cases. */
export function createReducer<State>(initialState: State, ...rows: Row<State>[]) {
  const table = new Map(rows.map((row) => [row.type, row]));
  return (state: State = initialState, action: Action): State => {
    const row = table.get(action.type);
    return row ? row.next(state, action) : state;
  };
}
