import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { ResultCode } from '#/core/api/envelope';
import type { Leg } from '#/e2e/soak/road/leg';
import type { App } from '#/e2e/support/app';
import { SOAK_SURVEY } from '#/scripts/lib/paths';

/** Every service has one of these, and one piece of code asks them all. */
const TOKEN_SAVE = '/api/token/save';

/** The requests so far that an override can meet, by the paths that it would name. */
export async function requestsOf(app: App) {
  return (await app.calls())
    .filter(({ code }) => code !== ResultCode.ChildTokenExpired)
    .map(({ service, path }) =>
      `${path.toLowerCase() === TOKEN_SAVE ? '' : `/${service}`}${path}`.toLowerCase(),
    );
}

const fileOf = ({ name }: Leg) => join(SOAK_SURVEY, `${name}.json`);

export function saveSurvey(leg: Leg, requests: string[]) {
  mkdirSync(SOAK_SURVEY, { recursive: true });
  writeFileSync(fileOf(leg), JSON.stringify(requests, null, 2));
}

/** What a clean walk of the leg asked for. */
export const surveyOf = (leg: Leg): string[] =>
  existsSync(fileOf(leg)) ? JSON.parse(readFileSync(fileOf(leg), 'utf8')) : [];
