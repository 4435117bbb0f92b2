import type { Endpoint, Method, ServiceName } from '#/core/api/service';
import { serviceAt, serviceNamed } from '#/core/constants/services';
import { device } from '#/core/platform/device';
import type { Session } from '#/core/session/tokens';
import { recordSent } from '#/core/uploads/unsentPictures';
import { buildAddress } from './address';
import { exchange } from './exchange';
import { requestHeaders } from './headers';
import type { Outcome } from './outcome';

export interface ServiceRequest {
  method: Method;
  address: string;
  /** The query of a `get`, the body of the others. */
  params?: unknown;
  /** For a poll, which asks again anyway. If no answer comes, shows and reports nothing. Never opens the login. */
  isSilent?: boolean;
}

interface MethodRules {
  headers: Record<string, string>;
  /** Whether the request sends the device's id as `clientid`, to the services that need it. */
  namesDevice: boolean;
  yields: 'ResultData' | 'StatusData';
  isReported: boolean;
}

const POST_HEADERS = { Accept: 'application/json', 'Content-Type': 'application/json; charset=UTF-8' };
const POST_JSON_HEADERS = { Accept: '*/*', 'Content-Type': 'application/json;charset=UTF-8' };

const METHODS: Record<Method, MethodRules> = {
  get: { headers: {}, namesDevice: true, yields: 'ResultData', isReported: true },
  post: { headers: POST_HEADERS, namesDevice: true, yields: 'ResultData', isReported: true },
  postJson: { headers: POST_JSON_HEADERS, namesDevice: true, yields: 'ResultData', isReported: false },
  postJsonOrginData: {
    headers: POST_JSON_HEADERS,
    namesDevice: false,
    yields: 'StatusData',
    isReported: false,
  },
};

const DEVICE_AWARE_SERVICES: (ServiceName | undefined)[] = ['login', 'thirdbind'];

export function requestTo<Params>(
  { method, service, path }: Endpoint<Params>,
  params?: Params,
): ServiceRequest {
  return { method, address: serviceNamed(service).base + path, params };
}

async function withClientId({ method, address, params }: ServiceRequest): Promise<object | undefined> {
  const fields = params ?? (method === 'get' ? undefined : {});
  const isWanted = METHODS[method].namesDevice && DEVICE_AWARE_SERVICES.includes(serviceAt(address)?.name);
  if (!isWanted || !fields || Array.isArray(fields)) return fields;
  return { ...fields, clientid: await device.uniqueId() };
}

/**
 * Sends a request once, with the child token of the session. Also returns the `Authorization` that was sent, and the
 * service's message after a success.
 */
export async function send<Data>(
  request: ServiceRequest,
  session?: Session,
): Promise<{ outcome: Outcome<Data>; sentWith: string; message?: string }> {
  const { method, address, isSilent } = request;
  const rules = { ...METHODS[method], isSilent };
  const fields = await withClientId(request);
  const headers = { ...rules.headers, ...(await requestHeaders(address, session)) };
  recordSent(fields);
  const reply = await (method === 'get'
    ? exchange(buildAddress(address, fields), { method: 'GET', headers }, rules)
    : exchange(
        address,
        { method: 'POST', headers, body: JSON.stringify(fields), credentials: 'include' },
        rules,
      ));

  const sentWith = headers.Authorization;
  if (!reply.ok) return { outcome: reply, sentWith };
  const data = rules.yields === 'StatusData' ? reply.data : reply.data.ResultData;
  return { outcome: { ok: true, data: data as Data }, sentWith, message: reply.data.ResultMsg };
}
