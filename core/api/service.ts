/**
 * The platform's services, each by its path segment at the gateway. Some names need explaining: `newuser` keeps the
 * users, `stainfo` versions and settings, `da` adverts, `bx` insurance, `hb` red packets and `tg` promotion codes.
 */
export const SERVICE_NAMES = [
  'login',
  'thirdbind',
  'newuser',
  'securityverify',
  'upload',
  'game',
  'goods',
  'order',
  'newpay',
  'point',
  'mission',
  'menu',
  'cms',
  'da',
  'stainfo',
  'consult',
  'imservice',
  'velpush',
  'report',
  'bx',
  'form',
  'merchant',
  'gift',
  'prize',
  'hb',
  'tg',
  'exception',
  'luckydraw',
] as const;

export type ServiceName = (typeof SERVICE_NAMES)[number];

/** The operation of `FetchManager` that carries a call. All but `get` send JSON, and `postJson` is the usual one. */
export type Method = 'get' | 'post' | 'postJson' | 'postJsonOrginData';

interface Operation<Params, Data, Via extends Method = Method> {
  method: Via;
  path: string;
  changesOrder?: boolean;
  /** Never set: it only carries the two types. */
  types?: { params: Params; data: Data };
}

export interface Endpoint<Params = unknown, Data = unknown, Via extends Method = Method>
  extends Operation<Params, Data, Via> {
  service: ServiceName;
}

export type ParamsOf<E> = E extends Operation<infer Params, unknown> ? Params : never;
export type DataOf<E> = E extends Operation<unknown, infer Data> ? Data : never;

const operation =
  <Via extends Method>(method: Via, changesOrder?: boolean) =>
  <Params = undefined, Data = unknown>(path: string): Operation<Params, Data, Via> => ({
    method,
    path,
    changesOrder,
  });

export const get = operation('get');
export const post = operation('post');
export const postJson = operation('postJson');
/** Succeeds with the whole `StatusData`, so `Data` is a `StatusData<…>`. */
export const postJsonOrginData = operation('postJsonOrginData');

/** For requests that change an order: `call` then tells the screens, whatever the answer. */
export const changeOrder = { get: operation('get', true), postJson: operation('postJson', true) };

type Endpoints<Operations extends Record<string, Operation<unknown, unknown>>> = {
  [Name in keyof Operations]: Endpoint<
    ParamsOf<Operations[Name]>,
    DataOf<Operations[Name]>,
    Operations[Name]['method']
  >;
};

/** Declares endpoints of one service. The app calls them and the sandbox serves them. */
export function service<Operations extends Record<string, Operation<unknown, unknown>>>(
  name: ServiceName,
  operations: Operations,
) {
  const entries = Object.entries(operations).map(([key, each]) => [key, { ...each, service: name }]);
  return Object.fromEntries(entries) as Endpoints<Operations>;
}
