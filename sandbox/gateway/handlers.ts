import { ResultCode } from '#/core/api/envelope';
import type { DataOf, Endpoint, ParamsOf } from '#/core/api/service';
import type { Query } from '#/sandbox/gateway/params';
import { type Refusal, refuse } from '#/sandbox/gateway/refusal';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

export { refuse };

export interface Context {
  world: World;
  /** The user whose child token came with the call. Wrap the handler in `signedIn` to be sure of one. */
  user: User | undefined;
}

type Answer<Data> = Data | Refusal | Promise<Data | Refusal>;

interface Handler<Params, Data> {
  (params: Params, context: Context): Answer<Data>;
  needsUser?: boolean;
  welcomesVisitors?: boolean;
}

/** A body arrives as it was sent, a query as texts. */
type Received<E extends Endpoint> = E['method'] extends 'get' ? Query<ParamsOf<E>> : ParamsOf<E>;

export type Handlers<Api extends Record<string, Endpoint>> = {
  [Name in keyof Api]: Handler<Received<Api[Name]>, DataOf<Api[Name]>>;
};

export interface Route {
  endpoint: Endpoint;
  handler: Handler<unknown, unknown>;
}

/** Serves every endpoint of a resource; leaving one out is a type error. */
export function serve<Api extends Record<string, Endpoint>>(
  api: Api,
  handlers: NoInfer<Handlers<Api>>,
): Route[] {
  return Object.entries(api).map(([name, endpoint]) => ({
    endpoint,
    // Nothing is checked here: the parameters are assumed to be what the endpoint declares.
    handler: handlers[name] as Route['handler'],
  }));
}

export const notSignedIn = () => refuse('登录已过期，请重新登录', ResultCode.ChildTokenExpired);

/** Marks an endpoint that needs a user: without a child token of its service the caller gets 4001. */
export function signedIn<Params, Data>(
  handler: NoInfer<(params: Params, context: Context & { user: User }) => Answer<Data>>,
): Handler<Params, Data> {
  const guarded: Handler<Params, Data> = (params, { user, ...context }) =>
    user ? handler(params, { ...context, user }) : notSignedIn();
  guarded.needsUser = true;
  return guarded;
}

/** Marks an endpoint that treats users and visitors differently: an expired token gets 4001, a missing one does not. */
export function openToVisitors<Params, Data>(
  handler: NoInfer<(params: Params, context: Context) => Answer<Data>>,
): Handler<Params, Data> {
  return Object.assign((params: Params, context: Context) => handler(params, context), {
    welcomesVisitors: true,
  });
}
