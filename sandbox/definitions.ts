import { readdirSync } from 'node:fs';
import { join } from 'node:path';

/**
 * What the files under a folder define, in the order of their names: all that they export, alone or in
 * lists, that has the member `mark`. So a new file needs no line anywhere.
 */
export function definitionsIn<Definition extends object>(folder: string, mark: keyof Definition & string) {
  return readdirSync(join(__dirname, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .sort()
    .flatMap((file) => Object.values<unknown>(require(join(__dirname, folder, file))))
    .flat()
    .filter((each): each is Definition => typeof each === 'object' && each !== null && mark in each);
}
