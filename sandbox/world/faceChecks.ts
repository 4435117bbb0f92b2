import type { User } from '#/sandbox/world/users';

/** What a passed check is proved with later. */
const tokenOf = (from: string) => `face-${from}`;

type Verdict = { passed: false } | { passed: true; emptyAnswersLeft: number };

/**
 * What the outside party reports of face checks, and only after a while. Each goes by its user and by the text that it
 * was started with (`from`): a step's own text, or the id of an appeal or of a user's entries for a real name.
 */
export function createFaceChecks() {
  const verdicts = new Map<string, Verdict>();
  const keyOf = (user: User, from: string) => `${user.id} ${from}`;

  return {
    pass: (user: User, from: string, emptyAnswers: number) =>
      void verdicts.set(keyOf(user, from), { passed: true, emptyAnswersLeft: emptyAnswers }),
    fail: (user: User, from: string) => void verdicts.set(keyOf(user, from), { passed: false }),
    /** Also what a new start does to the former check's verdict. */
    forget: (user: User, from: string) => void verdicts.delete(keyOf(user, from)),

    hasFailed: (user: User, from: string) => verdicts.get(keyOf(user, from))?.passed === false,

    /** Empty until the check has been passed. Each query uses up one of the empty answers. */
    queryToken(user: User, from: string) {
      const verdict = verdicts.get(keyOf(user, from));
      return verdict?.passed && verdict.emptyAnswersLeft-- <= 0 ? tokenOf(from) : '';
    },

    /** Whether a token, brought back later, is that of a check which the user has passed. */
    proves: (user: User, from: string, token: string) =>
      verdicts.get(keyOf(user, from))?.passed === true && token === tokenOf(from),
  };
}

export type FaceChecks = ReturnType<typeof createFaceChecks>;
