import { Refusal } from '#/sandbox/gateway/refusal';
import type { World } from '#/sandbox/world/world';

export interface Field {
  label: string;
  /** Makes the field a choice on the desk. A caller may still send any value. */
  options?: (world: World) => { value: string; label: string }[];
  /** Taken when the caller sends nothing; a choice falls back on its first option. */
  initial?: string;
}

/** Something that the other party, customer service or the clock does. */
export interface Act<Name extends string = string> {
  /** As in `POST /_control/act/<name>`. */
  name: string;
  /** The heading on the desk under which its button stands. */
  group: string;
  /** The button's text. */
  label: string;
  fields?: Record<Name, Field>;
  /** Gets every field as a text. A text that it returns is shown on the desk; it may `refuse`. */
  run(input: Record<Name, string>, world: World): unknown;
}

export const act = <Name extends string = never>(definition: Act<Name>): Act => definition;

/** A field that names a demo account by its handle. */
export const accountField = (initial = 'buyer'): Field => ({
  label: 'Account',
  initial,
  options: ({ users }) => users.all().map(({ handle }) => ({ value: handle, label: handle })),
});

/** A field that offers these texts as they are. */
export const choiceField = (label: string, values: readonly string[]): Field => ({
  label,
  options: () => values.map((value) => ({ value, label: value })),
});

const fieldsOf = ({ fields = {} }: Act, world: World) =>
  Object.entries(fields).map(([name, field]) => {
    const options = field.options?.(world);
    return { name, label: field.label, options, initial: field.initial ?? options?.[0]?.value ?? '' };
  });

/** What the desk needs to draw an act. */
export function describeAct(act: Act, world: World) {
  return { name: act.name, group: act.group, label: act.label, fields: fieldsOf(act, world) };
}

export function perform(acts: Act[], name: string, input: Record<string, unknown>, world: World) {
  const [chosen, twin] = acts.filter((each) => each.name === name);
  if (!chosen) throw new Error(`There is no act "${name}".`);
  if (twin) throw new Error(`Two acts are named "${name}".`);
  const stray = Object.keys(input).find((key) => !(key in (chosen.fields ?? {})));
  if (stray) throw new Error(`The act "${name}" has no field "${stray}".`);

  const values = fieldsOf(chosen, world).map((field) => [
    field.name,
    String(input[field.name] ?? field.initial),
  ]);
  const result = chosen.run(Object.fromEntries(values), world);
  if (result instanceof Refusal) throw new Error(result.message);
  return result;
}
