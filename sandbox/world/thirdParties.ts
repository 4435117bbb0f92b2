import { ThirdParty } from '#/core/api/thirdbind/authorize';
import type { User, Users } from '#/sandbox/world/users';

/** A person at QQ or WeChat. Binding it to an account, or undoing that, is setting `user`. */
export interface ThirdIdentity {
  party: ThirdParty;
  /** Also what the stand-in authorisation page hands out as its code: "qq-bound", "wechat-unbound"... */
  id: string;
  unionId: string;
  nickname: string;
  user?: User;
}

export function createThirdParties(users: Users) {
  const seed = (party: ThirdParty, prefix: string): ThirdIdentity[] =>
    [
      { kind: 'bound', nickname: '晓宇', user: users.named('buyer') },
      { kind: 'unbound', nickname: '路过的风' },
      { kind: 'locked', nickname: '子墨', user: users.named('locked') },
    ].map(({ kind, ...person }) => ({
      party,
      id: `${prefix}-${kind}`,
      unionId: `union-${prefix}-${kind}`,
      ...person,
    }));

  const identities = [...seed(ThirdParty.QQ, 'qq'), ...seed(ThirdParty.WeChat, 'wechat')];

  return {
    at: (party: ThirdParty) => identities.filter((identity) => identity.party === party),
    byId: (id: string | undefined) => identities.find((identity) => identity.id === id),

    /** Binds the identity that a login has brought along, if it has and that is still free. */
    bind(user: User, { BindingId, UnionId }: { BindingId?: string; UnionId?: string }) {
      const identity = identities.find(({ id, unionId }) => id === BindingId && unionId === UnionId);
      if (identity) identity.user ??= user;
    },
  };
}
