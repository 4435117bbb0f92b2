import { basename } from 'node:path';

/** Playwright tests a filter against the whole path, in which the checkout's own name would choose every file. */
const inFileName = (name: string) => `(?=[^/\\\\]*$)${basename(name)}`;

/** Playwright's arguments, with the names that stand before the first option confined to file names. */
export function withFileFilters(args: string[]) {
  const firstOption = args.findIndex((arg) => arg.startsWith('-'));
  return args.map((arg, index) => (firstOption < 0 || index < firstOption ? inFileName(arg) : arg));
}
