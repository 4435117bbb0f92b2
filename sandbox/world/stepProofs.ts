import { BindingRefusal, type FaceProof } from '#/core/api/thirdbind/bindingSteps';
import { Refusal, refuse } from '#/sandbox/gateway/refusal';
import type { Clock } from '#/sandbox/world/clock';
import type { FaceChecks } from '#/sandbox/world/faceChecks';
import type { Ids } from '#/sandbox/world/ids';
import type { User } from '#/sandbox/world/users';

const LIFETIME_MINUTES = 10;

/** What users can change only after proving who they are. "first" is for an account that has none yet. */
export type GuardedAction = `${'first' | 'new'} ${'phone' | 'email' | 'login password' | 'pay password'}`;

/** The face check for such a change is started with this prefix, "-" and a token from `demand`. */
const FACE_PREFIXES: Partial<Record<GuardedAction, string>> = {
  'new phone': 'thirdbind',
  'new pay password': 'newpay',
};

interface Issued {
  user: User;
  action: GuardedAction;
  expiresAt: string;
}

/** The tokens that carry a proof of who the user is to the step that changes something. */
export function createStepProofs(clock: Clock, ids: Ids, faceChecks: FaceChecks) {
  /** The tokens: `proofs` for codes that were right, `demands` for answers on whether a face check is needed. */
  const proofs = new Map<string, Issued>();
  const demands = new Map<string, Issued>();

  function issue(kind: Map<string, Issued>, user: User, action: GuardedAction) {
    const token = ids.hex('step token');
    kind.set(token, { user, action, expiresAt: clock.ahead(LIFETIME_MINUTES, 'minute') });
    return token;
  }

  function isProved(
    user: User,
    action: GuardedAction,
    Token: string,
    { SecurityToken, FaceCertToken }: FaceProof,
  ) {
    const issued = SecurityToken ? demands.get(SecurityToken) : proofs.get(Token);
    if (issued?.user !== user || issued.action !== action || clock.now().isAfter(issued.expiresAt))
      return false;
    if (!SecurityToken) return !needsFaceCheck(user, action);
    const from = `${FACE_PREFIXES[action]}-${SecurityToken}`;
    return Token === FaceCertToken && faceChecks.proves(user, from, Token);
  }

  return {
    needsFaceCheck,
    /** The token of an answer on whether a face check is needed. The check is started with it. */
    demand: (user: User, action: GuardedAction) => issue(demands, user, action),
    /** The token for a right code. */
    give: (user: User, action: GuardedAction) => issue(proofs, user, action),

    /** Changes something if the user has proved who they are. Only a success uses the proof up. */
    spend<Result>(
      user: User,
      action: GuardedAction,
      { Token = '', ...face }: FaceProof & { Token?: string },
      change: () => Result | Refusal,
    ): Result | Refusal {
      if (!isProved(user, action, Token, face)) return refuse('身份验证已失效', BindingRefusal.StaleProof);
      const result = change();
      if (!(result instanceof Refusal)) {
        proofs.delete(Token);
        demands.delete(face.SecurityToken ?? '');
      }
      return result;
    },

    expire(user: User) {
      for (const kind of [proofs, demands])
        for (const [token, issued] of kind) if (issued.user === user) kind.delete(token);
    },
  };
}

/** Some users may change these only after a face check. */
const needsFaceCheck = ({ needsFaceCheck: isGuarded }: User, action: GuardedAction) =>
  isGuarded && action in FACE_PREFIXES;
