import { isRecord } from '#/sandbox/gateway/params';

export interface Override {
  /** "/Api/ShopDetail/Get" at any service, or "/goods/Api/ShopDetail/Get" at that one. */
  path: string;
  /** How many calls it applies to. If absent, all until the next reset. */
  times?: number;
  delayMs?: number;
  data?: unknown;
  code?: number;
  message?: string;
  raw?: unknown;
  drop?: boolean;
  /** The real handler does its work, and the connection breaks before its answer arrives. */
  loseAnswer?: boolean;
}

const REPLIES = ['data', 'code', 'raw', 'drop', 'loseAnswer'];
const NUMBERS = ['times', 'delayMs', 'code'];
const FIELDS = ['path', 'message', ...REPLIES, ...NUMBERS];

/** A mistyped override would let a test pass for the wrong reason, so it is turned away. */
function check(input: unknown): asserts input is Override {
  if (!isRecord(input) || typeof input.path !== 'string' || !input.path.startsWith('/')) {
    throw new Error('An override needs a path that begins with "/".');
  }
  const given = Object.keys(input).filter((name) => input[name] !== undefined);
  const unknown = given.find((name) => !FIELDS.includes(name));
  if (unknown) throw new Error(`An override has no field "${unknown}".`);
  const notNumber = given.find((name) => NUMBERS.includes(name) && !Number.isInteger(input[name]));
  if (notNumber) throw new Error(`"${notNumber}" must be a whole number.`);
  if (given.filter((name) => REPLIES.includes(name)).length > 1) {
    throw new Error(`An override takes at most one of ${REPLIES.join(', ')}.`);
  }
}

export function createOverrides() {
  const overrides: { override: Override; left: number }[] = [];

  return {
    add(override: unknown) {
      check(override);
      overrides.push({ override, left: override.times ?? Number.POSITIVE_INFINITY });
    },

    /** Picks the override for a call: first those with `times`, in the order added, then the newest without. */
    take(service: string, path: string): Override | undefined {
      const names = [path, `/${service}${path}`].map((name) => name.toLowerCase());
      const live = overrides.filter(
        ({ override, left }) => left > 0 && names.includes(override.path.toLowerCase()),
      );
      const chosen = live.find(({ left }) => Number.isFinite(left)) ?? live.at(-1);
      if (chosen) chosen.left -= 1;
      return chosen?.override;
    },
  };
}
