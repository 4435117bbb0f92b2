// What Jest's and Playwright's ways of steering the sandbox have in common.
import { ResultCode } from '#/core/api/envelope';
import type { DataOf, Endpoint } from '#/core/api/service';
import type { Override } from '#/sandbox/control/overrides';
import type { Call } from '#/sandbox/state';

/** A declared endpoint, or a path such as "/Api/ShopDetail/Get". */
export type Target = Endpoint | string;

type Some<Data> = Data extends object ? { [Key in keyof Data]?: Some<Data[Key]> | null } : Data;

/**
 * Set at most one of `data`, `code` with `message`, `raw`, `drop`, `loseAnswer`. `delayMs` alone delays the real
 * answer.
 */
export type Reply<T extends Target> = Omit<Override, 'path' | 'data'> & {
  data?: T extends Endpoint ? Some<DataOf<T>> | null : unknown;
};

const pathOf = (target: Target) => (typeof target === 'string' ? target : `/${target.service}${target.path}`);

export const overrideOf = <T extends Target>(target: T, reply: Reply<T>): Override => ({
  ...reply,
  path: pathOf(target),
});

/**
 * The calls to one endpoint, or all calls. A service refuses the first call until the app has fetched a child token.
 * The app then repeats the call. For one endpoint, only the repeated call counts.
 */
export function callsTo(calls: Call[], target?: Target) {
  if (!target) return calls;
  const wanted = pathOf(target).toLowerCase();
  return calls.filter(
    ({ service, path, code, account }) =>
      [path, `/${service}${path}`].some((each) => each.toLowerCase() === wanted) &&
      (code !== ResultCode.ChildTokenExpired || account),
  );
}

/** One line for each call that no handler answered, or whose handler threw. */
export const faultsIn = (calls: Call[]) =>
  calls.flatMap(({ method, service, path, unserved, error }) => {
    if (unserved) return [`Unserved: ${method} /${service}${path}`];
    return error ? [`The handler of /${service}${path} threw ${error}`] : [];
  });
