import type { User } from '#/sandbox/world/users';

/** The token that proves a passed check later. */
const tokenOf = (from: string) => `face-${from}`;

type Verdict = { passed: false } | { passed: true; emptyAnswersLeft: number };

/**
 * The results of face checks, which the outside party reports only after a while. A check is identified by its user and
 * by `from`, the text that it was started with. That is a step's own text, an appeal's id, or the id of a user's
 * entries for a real name.
 */
export function createFaceChecks() {
  const verdicts = new Map<string, Verdict>();
  const keyOf = (user: User, from: string) => `${user.id} ${from}`;

  return {
    pass: (user: User, from: string, emptyAnswers: number) =>
      void verdicts.set(keyOf(user, from), { passed: true, emptyAnswersLeft: emptyAnswers }),
    fail: (user: User, from: string) => void verdicts.set(keyOf(user, from), { passed: false }),
    /** Also called when a new check starts, to drop the last one's verdict. */
    forget: (user: User, from: string) => void verdicts.delete(keyOf(user, from)),

    hasFailed: (user: User, from: string) => verdicts.get(keyOf(user, from))?.passed === false,

    /** Returns "" until the check has been passed, and then for as many queries as it has empty answers. */
    queryToken(user: User, from: string) {
      const verdict = verdicts.get(keyOf(user, from));
      return verdict?.passed && verdict.emptyAnswersLeft-- <= 0 ? tokenOf(from) : '';
    },

    /** Whether the token is that of this check, and the user has passed it. */
    proves: (user: User, from: string, token: string) =>
      verdicts.get(keyOf(user, from))?.passed === true && token === tokenOf(from),
  };
}

export type FaceChecks = ReturnType<typeof createFaceChecks>;
