import type { User } from '#/sandbox/world/users';

type Verdict = { passed: false } | { passed: true; emptyAnswersLeft: number };

/** The latest face check of each user, as the outside party reports it: only after a while. */
export function createFaceChecks() {
  const verdicts = new Map<User, Verdict>();

  return {
    pass: (user: User, emptyAnswers: number) =>
      void verdicts.set(user, { passed: true, emptyAnswersLeft: emptyAnswers }),
    fail: (user: User) => void verdicts.set(user, { passed: false }),
    abandon: (user: User) => void verdicts.delete(user),

    /** Each query uses up one of the empty answers. */
    query(user: User): 'passed' | 'failed' | 'unknown' {
      const verdict = verdicts.get(user);
      if (!verdict) return 'unknown';
      if (!verdict.passed) return 'failed';
      return verdict.emptyAnswersLeft-- > 0 ? 'unknown' : 'passed';
    },
  };
}
