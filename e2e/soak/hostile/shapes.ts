import { join } from 'node:path';
import ts from 'typescript';
import type { Endpoint } from '#/core/api/service';
import { filesUnder } from '#/scripts/lib/files';
import { ROOT } from '#/scripts/lib/paths';

/** What a wire type says about a value. A union has the traits of all its members. */
export interface Shape {
  /** Any string is allowed, not only the members of an enum. */
  isString: boolean;
  /** The shape of a list's entries, or of a dictionary's values. */
  entry?: Shape;
  fields: Map<string, { isOptional: boolean; shape: Shape }>;
}

const OPTIONS: ts.CompilerOptions = {
  strict: true,
  types: [],
  lib: ['lib.es2022.d.ts'],
  baseUrl: ROOT,
  paths: { '#/*': ['./*'] },
};

function shapeReader(checker: ts.TypeChecker) {
  const known = new Map<ts.Type, Shape>();
  const membersOf = (type: ts.Type) => (type.isUnion() ? type.types : [type]);
  const isAbsence = ({ flags }: ts.Type) => Boolean(flags & (ts.TypeFlags.Null | ts.TypeFlags.Undefined));

  return function shapeOf(type: ts.Type): Shape {
    const seen = known.get(type);
    if (seen) return seen;
    // Stored before it is filled in, since a type can contain itself, as a tree's does.
    const shape: Shape = { isString: false, fields: new Map() };
    known.set(type, shape);

    for (const member of membersOf(type)) {
      if (member.flags & ts.TypeFlags.String) shape.isString = true;
      if (!(member.flags & (ts.TypeFlags.Object | ts.TypeFlags.Intersection))) continue;
      const entry = member.getNumberIndexType() ?? member.getStringIndexType();
      if (entry) shape.entry = shapeOf(entry);
      if (checker.isArrayLikeType(member)) continue;
      for (const field of member.getProperties()) {
        const fieldType = checker.getTypeOfSymbol(field);
        const isOptional = membersOf(fieldType).some(isAbsence);
        shape.fields.set(field.name, { isOptional, shape: shapeOf(fieldType) });
      }
    }
    return shape;
  };
}

export interface Answer {
  endpoint: Endpoint;
  shape: Shape;
}

/** Every endpoint that `core/api` declares, with the shape of its data as the compiler reads it. */
export function declaredAnswers(): Answer[] {
  const files = filesUnder(join(ROOT, 'core/api')).filter((file) => !file.endsWith('.test.ts'));
  const program = ts.createProgram(files, OPTIONS);
  const checker = program.getTypeChecker();
  const shapeOf = shapeReader(checker);

  function exportsOf(file: string) {
    const source = program.getSourceFile(file);
    const module = source && checker.getSymbolAtLocation(source);
    return module ? checker.getExportsOfModule(module) : [];
  }

  return files.flatMap((file) =>
    exportsOf(file).flatMap((api) =>
      checker
        .getTypeOfSymbol(api)
        .getProperties()
        .flatMap((operation) => {
          const type = checker.getTypeOfSymbol(operation);
          if (type.symbol?.name !== 'Endpoint') return [];
          const [, data] = checker.getTypeArguments(type as ts.TypeReference);
          return data ? { endpoint: require(file)[api.name][operation.name], shape: shapeOf(data) } : [];
        }),
    ),
  );
}
