import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { ResultCode } from '#/core/api/envelope';
import type { Step } from '#/e2e/soak/flows/step';
import type { App } from '#/e2e/support/app';
import { SOAK_SURVEY } from '#/scripts/lib/paths';

/** Every service has this path, and the same code requests them all. So they count as one. */
const TOKEN_SAVE = '/api/token/save';

/** The requests so far that an override can change, as the `path` to give it. */
export async function requestsOf(app: App) {
  return (await app.calls())
    .filter(({ code }) => code !== ResultCode.ChildTokenExpired)
    .map(({ service, path }) =>
      `${path.toLowerCase() === TOKEN_SAVE ? '' : `/${service}`}${path}`.toLowerCase(),
    );
}

const fileOf = ({ name }: Step) => join(SOAK_SURVEY, `${name}.json`);

export function saveSurvey(step: Step, requests: string[]) {
  mkdirSync(SOAK_SURVEY, { recursive: true });
  writeFileSync(fileOf(step), JSON.stringify(requests, null, 2));
}

/** The requests that the step makes without a fault. */
export const surveyOf = (step: Step): string[] =>
  existsSync(fileOf(step)) ? JSON.parse(readFileSync(fileOf(step), 'utf8')) : [];
