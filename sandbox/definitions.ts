import { readdirSync } from 'node:fs';
import { join } from 'node:path';

/**
 * Every object with the member `mark` that a file under the folder exports, alone or in a list. They come in the order
 * of the file names. A new file needs no registration.
 */
export function definitionsIn<Definition extends object>(folder: string, mark: keyof Definition & string) {
  return readdirSync(join(__dirname, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .sort()
    .flatMap((file) => Object.values<unknown>(require(join(__dirname, folder, file))))
    .flat()
    .filter((each): each is Definition => typeof each === 'object' && each !== null && mark in each);
}
