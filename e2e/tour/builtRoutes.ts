import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import ts from 'typescript';
import { ROOT } from '#/scripts/lib/paths';

/** The routes that the areas' entry files name. They are read as text, since Node cannot load a screen. */
export function builtRoutes() {
  const entries = readdirSync(join(ROOT, 'screens')).map((area) => join(ROOT, 'screens', area, 'entry.ts'));
  return entries.filter(existsSync).flatMap((file) => {
    const source = ts.createSourceFile(file, readFileSync(file, 'utf8'), ts.ScriptTarget.Latest);
    const screens = source.statements
      .filter(ts.isVariableStatement)
      .flatMap((statement) => statement.declarationList.declarations)
      .find(({ name }) => name.getText(source) === 'screens')?.initializer;
    if (!screens || !ts.isObjectLiteralExpression(screens)) throw new Error(`${file} lists no screens.`);
    return screens.properties.map((property) => (property.name ?? property).getText(source));
  });
}
