import { BindingRefusal, type FaceProof } from '#/core/api/thirdbind/bindingSteps';
import { Refusal, refuse } from '#/sandbox/gateway/refusal';
import type { Clock } from '#/sandbox/world/clock';
import type { FaceChecks } from '#/sandbox/world/faceChecks';
import type { Ids } from '#/sandbox/world/ids';
import type { User } from '#/sandbox/world/users';

const LIFETIME_MINUTES = 10;

/** What nobody changes without having proved who they are. "first" is for an account that has none yet. */
export type GuardedDeed = `${'first' | 'new'} ${'phone' | 'email' | 'login password' | 'pay password'}`;

/** What a face check for such a change is started with: this, "-" and the token of the demand for it. */
const FACE_PREFIXES: Partial<Record<GuardedDeed, string>> = {
  'new phone': 'thirdbind',
  'new pay password': 'newpay',
};

interface Issued {
  user: User;
  deed: GuardedDeed;
  expiresAt: string;
}

/** The tokens between the step that proves who a user is and the step that changes something. */
export function createStepProofs(clock: Clock, ids: Ids, faceChecks: FaceChecks) {
  /** Of right codes, and of the demands that face checks meet. */
  const proofs = new Map<string, Issued>();
  const demands = new Map<string, Issued>();

  function issue(kind: Map<string, Issued>, user: User, deed: GuardedDeed) {
    const token = ids.hex('step token');
    kind.set(token, { user, deed, expiresAt: clock.ahead(LIFETIME_MINUTES, 'minute') });
    return token;
  }

  function isProved(
    user: User,
    deed: GuardedDeed,
    Token: string,
    { SecurityToken, FaceCertToken }: FaceProof,
  ) {
    const issued = SecurityToken ? demands.get(SecurityToken) : proofs.get(Token);
    if (issued?.user !== user || issued.deed !== deed || clock.now().isAfter(issued.expiresAt)) return false;
    if (!SecurityToken) return !needsFaceCheck(user, deed);
    const from = `${FACE_PREFIXES[deed]}-${SecurityToken}`;
    return Token === FaceCertToken && faceChecks.proves(user, from, Token);
  }

  return {
    needsFaceCheck,
    /** Names the answer to whether a face check is needed. */
    demand: (user: User, deed: GuardedDeed) => issue(demands, user, deed),
    /** For a right code. */
    give: (user: User, deed: GuardedDeed) => issue(proofs, user, deed),

    /** Changes something if the user has proved who they are. Only a success uses the proof up. */
    spend<Result>(
      user: User,
      deed: GuardedDeed,
      { Token = '', ...face }: FaceProof & { Token?: string },
      change: () => Result | Refusal,
    ): Result | Refusal {
      if (!isProved(user, deed, Token, face)) return refuse('身份验证已失效', BindingRefusal.StaleProof);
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
const needsFaceCheck = ({ needsFaceCheck: isGuarded }: User, deed: GuardedDeed) =>
  isGuarded && deed in FACE_PREFIXES;
