/*
 * Turns one HTTP request for a service into an enveloped response. The caller and route are looked
 * up first, then the sign-in check, an override and the route's handler each get a chance to
 * answer, in that order. The record of the call is pushed to the shared state before the body is
 * read and is filled in along the way, so a call in progress is already listed, without its code.
 * Replies made by `reply` have HTTP status 200; success or failure shows only in `ResultCode`.
 */
import type { StatusData } from '#/core/api/envelope';
import type { ServiceName } from '#/core/api/service';
import type { Override } from '#/sandbox/control/overrides';
import { definitionsIn } from '#/sandbox/definitions';
import { envelopeOf, statusOf } from '#/sandbox/gateway/envelope';
import { type Context, notSignedIn, type Route } from '#/sandbox/gateway/handlers';
import { inAnyCase, isFile, isRecord, readQuery } from '#/sandbox/gateway/params';
import { Refusal, refuse } from '#/sandbox/gateway/refusal';
import { indexRoutes } from '#/sandbox/gateway/routes';
import type { Call, State } from '#/sandbox/state';

/** Marks a response that stands for no reply at all: the server or the in-process `fetch` breaks the connection. */
export const DROPPED = 'x-sandbox-dropped';

/**
 * A symbol cannot come out of `JSON.parse`, so a body that failed to parse stays distinct from an
 * empty one, which is null.
 */
const MALFORMED = Symbol('malformed');
const JSON_TYPE = { 'content-type': 'application/json; charset=utf-8' };

/**
 * Built when the module loads, so two routes with the same verb, service and path make the import
 * itself throw.
 */
const findRoute = indexRoutes(definitionsIn<Route>('services', 'handler'));

/** Answers one call to a service, and records it. */
export async function answerCall(state: State, service: ServiceName, path: string, request: Request) {
  const { world, calls, overrides } = state;
  const route = findRoute(request.method, service, path);
  const authorization = request.headers.get('authorization');
  const user = world.sessions.userOf(authorization, service);
  const query = readQuery(new URL(request.url).searchParams);
  const call: Call = { method: request.method, service, path, query, body: null, account: user?.handle };
  calls.push(call);

  const reply = (status: StatusData) => {
    call.code = status.ResultCode;
    return new Response(JSON.stringify(envelopeOf(status)), { headers: JSON_TYPE });
  };

  const body = await readBody(request);
  if (body === MALFORMED) return reply(statusOf(refuse('请求格式不正确', 400)));
  call.body = describe(body);

  // Checked before the overrides. Otherwise the 4001 that makes a client fetch a child token would use up an override.
  const { needsUser, welcomesVisitors } = route?.handler ?? {};
  // `Bearer null` counts as sending no token, like a missing header. Any other header that yields
  // no user counts as an expired token, which an endpoint open to visitors still turns away.
  const isExpired = authorization !== null && authorization !== 'Bearer null';
  if (!user && (needsUser || (welcomesVisitors && isExpired))) return reply(statusOf(notSignedIn()));

  // Taken before the route is checked, so an override can answer for a path that has no handler.
  const override = overrides.take(service, path);
  if (override?.delayMs) await new Promise((resolve) => setTimeout(resolve, override.delayMs));
  const forced = override && forcedReply(override, reply);
  if (forced) return forced;

  if (!route) {
    call.unserved = true;
    return reply(statusOf(refuse(`沙盒未提供此接口：${request.method} /${service}${path}`, 404)));
  }
  try {
    // Body fields win over query fields of the same spelling. An array is passed on as it is,
    // because spreading it would turn it into an object with index keys.
    const params = Array.isArray(body) ? body : inAnyCase({ ...query, ...(isRecord(body) ? body : {}) });
    const answer = reply(await run(route, params, { world, user }));
    // The handler has already run here, so its changes to the world stay and `call.code` is set,
    // although the client sees a broken connection.
    return override?.loseAnswer ? brokenOff() : answer;
  } catch (error) {
    call.error = error instanceof Error ? (error.stack ?? error.message) : String(error);
    return reply(statusOf(refuse(`沙盒无法处理此请求：${String(error)}`, 500)));
  }
}

async function run({ endpoint, handler }: Route, params: unknown, context: Context) {
  const answer = await handler(params, context);
  // Such an endpoint's handler builds the whole status itself, so wrapping it again would nest it.
  // A refusal still needs `statusOf`.
  const isWholeStatus = endpoint.method === 'postJsonOrginData' && !(answer instanceof Refusal);
  return isWholeStatus ? (answer as StatusData) : statusOf(answer);
}

const brokenOff = () => new Response(null, { headers: { [DROPPED]: 'true' } });

/**
 * The first setting present wins: `drop`, `raw`, `code`, then `data`. The first two bypass
 * `reply`, so the call gets no code. An override with only a delay or `loseAnswer` yields
 * undefined, and the handler runs as usual. Null is a valid `data`, since only undefined means
 * unset.
 */
function forcedReply(override: Override, reply: (status: StatusData) => Response) {
  const { drop, raw, code, message = '', data } = override;
  if (drop) return brokenOff();
  if (raw !== undefined) return new Response(typeof raw === 'string' ? raw : JSON.stringify(raw));
  if (code !== undefined) return reply(statusOf(refuse(message, code)));
  return data === undefined ? undefined : reply(statusOf(data));
}

async function readBody(request: Request): Promise<unknown> {
  try {
    if (request.headers.get('content-type')?.startsWith('multipart/form-data')) {
      const form: unknown = await request.formData();
      return Object.fromEntries(form as Iterable<[string, unknown]>);
    }
    const text = await request.text();
    return text === '' ? null : JSON.parse(text);
  } catch {
    return MALFORMED;
  }
}

/** The record keeps the size of an uploaded file, not its bytes. */
const describe = (body: unknown): unknown =>
  JSON.parse(JSON.stringify(body, (_, value) => (isFile(value) ? { size: value.size } : value)));
