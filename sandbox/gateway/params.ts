type Texts = string | string[] | undefined;

type QueryValue<Value> = Value extends string | undefined
  ? Value
  : Value extends readonly unknown[]
    ? Texts
    : string;

/**
 * The parameters of a GET as they arrive. Numbers and booleans are texts, and a list is a key that may be repeated.
 * Read them with `toNumber`, `toBoolean` and `toList`.
 */
export type Query<Params> = { [Name in keyof Params]: QueryValue<Params[Name]> };

/** The number in a parameter, or the fallback when it is absent, blank or no number. */
export function toNumber(value: string | number | null | undefined, fallback = 0): number {
  const number = String(value).trim() === '' ? Number.NaN : Number(value ?? Number.NaN);
  return Number.isFinite(number) ? number : fallback;
}

export const toBoolean = (value: string | boolean | null | undefined) =>
  String(value).toLowerCase() === 'true';

/** The values of a key that was sent never, once or several times. */
export const toList = (value: Texts): string[] => [value ?? []].flat().filter((each) => each !== '');

export function readQuery(search: URLSearchParams): Record<string, string | string[]> {
  const entries = [...new Set(search.keys())].map((name) => {
    const values = search.getAll(name);
    return [name, values.length > 1 ? values : values[0]];
  });
  return Object.fromEntries(entries);
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const isFile = (value: unknown): value is Blob =>
  isRecord(value) && typeof value.arrayBuffer === 'function';

/** The services bind parameters in any letter case, and their callers rely on it. */
export function inAnyCase<Fields extends Record<string, unknown>>(fields: Fields): Fields {
  return new Proxy(fields, {
    get(target, name) {
      if (typeof name === 'symbol' || name in target) return Reflect.get(target, name);
      return Object.entries(target).find(([key]) => key.toLowerCase() === name.toLowerCase())?.[1];
    },
  });
}

type NameIn<Params> = Params extends unknown ? keyof Params & string : never;

/** Reads a text from parameters that are declared in several spellings; "" when it is absent. */
export const toText = <Params extends object>(params: Params, name: NameIn<Params>) =>
  String(Reflect.get(params, name) ?? '');
