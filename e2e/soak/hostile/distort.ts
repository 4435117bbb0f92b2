import type { Page } from '@playwright/test';
import type { ResponseEnvelope } from '#/core/api/envelope';
import { isRecord, parseJson } from '#/core/text/json';
import type { Mode } from '#/e2e/soak/hostile/modes';
import type { Answer, Shape } from '#/e2e/soak/hostile/shapes';

/** Strings that programs compare or send back. Spoiling them would only keep the tour from its screens. */
const KEY_NAME =
  /(Ids?|ID|Guid|IdList|Identt?ify|Identity|Token|Key|Encrypted|Code|ShopNo|ShopNumber|requestNo|Mark|Sign|State|Status|Type|TypeCate|Property|Properties|Way)$/;
const ADDRESS_NAME = /(Url|Img|Image|Icon|Avatar|Picture|Logo)$/;
const NUMBER_OR_DATE = /^[\d\s.:/TZ+-]+$/;
const ADDRESS = /^(https?:|data:|\/\/)/;

/** For the JSON that some texts hold, such as a chat message's content: its types are not declared. */
const UNDECLARED: Shape = { isString: true, fields: new Map() };
UNDECLARED.entry = UNDECLARED;

function distortString(text: string, name: string, mode: Mode) {
  if (KEY_NAME.test(name) || NUMBER_OR_DATE.test(text)) return text;
  if (ADDRESS_NAME.test(name) || ADDRESS.test(text)) return mode.address ?? text;
  const inner = parseJson(text);
  if (inner instanceof Object) return JSON.stringify(distort(inner, UNDECLARED, name, mode));
  return mode.text?.(text) ?? text;
}

function distort(value: unknown, shape: Shape | undefined, name: string, mode: Mode): unknown {
  if (!shape) return value;
  if (typeof value === 'string') return shape.isString ? distortString(value, name, mode) : value;
  if (Array.isArray(value)) return value.map((entry) => distort(entry, shape.entry, name, mode));
  if (!isRecord(value)) return value;

  const distorted = Object.entries(value).map(([key, each]) => [
    key,
    distort(each, shape.fields.get(key)?.shape ?? shape.entry, key, mode),
  ]);
  const nulled = [...shape.fields]
    .filter(([, field]) => field.isOptional && mode.isNulled?.(field.shape))
    .map(([key]) => [key, null]);
  return Object.fromEntries([...distorted, ...nulled]);
}

function distortEnvelope(envelope: ResponseEnvelope, { endpoint, shape }: Answer, mode: Mode) {
  const status = envelope.StatusData;
  if (endpoint.method === 'postJsonOrginData') {
    return { ...envelope, StatusData: distort(status, shape, '', mode) };
  }
  const StatusData = {
    ...status,
    ResultMsg: mode.isNulled ? null : distort(status.ResultMsg, UNDECLARED, '', mode),
    ResultData: distort(status.ResultData, shape, '', mode),
  };
  return { ...envelope, StatusData };
}

/** Passes every answer of a declared endpoint through a mode on its way from the sandbox to the page. */
export async function distortAnswers(page: Page, answers: Answer[], mode: Mode) {
  const byPath = new Map(
    answers.map((answer) => [`/${answer.endpoint.service}${answer.endpoint.path}`.toLowerCase(), answer]),
  );

  await page.route(/\/api\//i, async (route) => {
    const request = route.request();
    const answer = byPath.get(new URL(request.url()).pathname.toLowerCase());
    // The browser does not hand over the files of an upload, so it must send them itself.
    if (!answer || request.headers()['content-type']?.startsWith('multipart/')) return route.continue();
    const envelope = await route
      .fetch()
      .then((response) => response.json())
      .catch(() => undefined);
    // Without an envelope, the stop has broken this answer on purpose, or has ended meanwhile.
    await (envelope ? route.fulfill({ json: distortEnvelope(envelope, answer, mode) }) : route.abort());
  });
}
