import { basename } from 'node:path';

/** Matches only file names. Playwright filters by whole paths, and the checkout's own name could match all files. */
const inFileName = (name: string) => `(?=[^/\\\\]*$)${basename(name)}`;

/** Playwright's arguments, in which the names before the first option match only file names. */
export function withFileFilters(args: string[]) {
  const firstOption = args.findIndex((arg) => arg.startsWith('-'));
  return args.map((arg, index) => (firstOption < 0 || index < firstOption ? inFileName(arg) : arg));
}
