import { Refusal } from '#/sandbox/gateway/refusal';
import type { World } from '#/sandbox/world/world';

export interface Field {
  label: string;
  /** Makes the field a choice on the desk. A caller may still send any value. */
  options?: (world: World) => { value: string; label: string }[];
  /** The value if the caller sends none. Without it, a choice takes its first option. */
  initial?: string;
  /** Looks up the record that the text names, which the act gets instead. Refuses if there is none. */
  find?: (text: string, world: World) => unknown;
}

/** Something that the other party, customer service or the clock does. */
export interface Act {
  /** As in `POST /_control/act/<name>`. */
  name: string;
  /** The heading on the desk under which its button stands. */
  group: string;
  /** The button's text. */
  label: string;
  fields?: Record<string, Field>;
  /** Gets the text or the record of every field. The desk shows the text that it returns, if any. It may `refuse`. */
  run(input: Record<string, unknown>, world: World): unknown;
}

type Named<By extends Field> = By extends { find: (text: string, world: World) => infer Found }
  ? Exclude<Found, Refusal>
  : string;

/** What an act gets from its fields. */
export type Input<Fields extends Record<string, Field>> = { [Name in keyof Fields]: Named<Fields[Name]> };

interface Definition<Fields extends Record<string, Field>> extends Act {
  fields?: Fields;
  run(input: Input<Fields>, world: World): unknown;
}

export const act = <Fields extends Record<string, Field>>(definition: Definition<Fields>): Act => definition;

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

/** Throws a refusal's message, which the caller reads. Returns anything else. */
function accepted<Result>(result: Result) {
  if (result instanceof Refusal) throw new Error(result.message);
  return result;
}

export function perform(acts: Act[], name: string, input: Record<string, unknown>, world: World) {
  const [chosen, twin] = acts.filter((each) => each.name === name);
  if (!chosen) throw new Error(`There is no act "${name}".`);
  if (twin) throw new Error(`Two acts are named "${name}".`);
  const { fields = {} } = chosen;
  const stray = Object.keys(input).find((key) => !(key in fields));
  if (stray) throw new Error(`The act "${name}" has no field "${stray}".`);

  const values = fieldsOf(chosen, world).map((field) => {
    const text = String(input[field.name] ?? field.initial);
    const find = fields[field.name]?.find;
    return [field.name, find ? accepted(find(text, world)) : text];
  });
  return accepted(chosen.run(Object.fromEntries(values), world));
}
