export type PayloadAction<Payload> = {
  readonly type: string;
  readonly payload: Payload;
  readonly isQuiet?: true;
};

/** For what nobody has asked for: when it fails we are told, and no box opens. */
export const quietly = <Payload>(action: PayloadAction<Payload>): PayloadAction<Payload> => ({
  ...action,
  isQuiet: true,
});

/** Makes the actions of one type; sagas take the creator itself. */
export interface ActionCreator<Payload> {
  (payload: Payload): PayloadAction<Payload>;
  readonly type: string;
  readonly toString: () => string;
  readonly is: (action: { readonly type: string }) => action is PayloadAction<Payload>;
}

export function action<Payload = void>(type: string): ActionCreator<Payload> {
  return Object.assign((payload: Payload) => ({ type, payload }), {
    type,
    toString: () => type,
    is: (other: { readonly type: string }): other is PayloadAction<Payload> => other.type === type,
  });
}

export interface AsyncAction<Request, Success, Failure extends Error = Error> {
  readonly request: ActionCreator<Request>;
  readonly success: ActionCreator<Success>;
  readonly failure: ActionCreator<Failure>;
}

export function asyncAction<Request = void, Success = void, Failure extends Error = Error>(
  type: string,
): AsyncAction<Request, Success, Failure> {
  return {
    request: action(`${type}_REQUEST`),
    success: action(`${type}_SUCCESS`),
    failure: action(`${type}_FAILURE`),
  };
}
