import { ThirdParty } from '#/core/api/thirdbind/authorize';
import { type BindingRecord, BindingWay } from '#/core/api/thirdbind/bindings';
import { refuse } from '#/sandbox/gateway/refusal';
import type { User, Users } from '#/sandbox/world/users';

/** A person at QQ or WeChat. Set `user` to bind the identity to an account, or to unbind it. */
export interface ThirdIdentity {
  party: ThirdParty;
  /** Also the code that the stand-in authorisation page returns: "qq-bound", "wechat-unbound"... */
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

  /** Bindings made at the website. Unbinding there leaves a row without its `BindingId`. */
  const fromWebsite = new Map<User, BindingRecord[]>([
    [users.named('buyer'), [{ Id: 'alipay-1', Way: BindingWay.Alipay, BindingId: '2088102146225135' }]],
    [
      users.named('seller'),
      [
        { Id: 'qq-1', Way: BindingWay.QQ, BindingId: null },
        { Id: 'dingtalk-1', Way: BindingWay.DingTalk, BindingId: 'ding9f2c51' },
      ],
    ],
  ]);

  return {
    at: (party: ThirdParty) => identities.filter((identity) => identity.party === party),
    byId: (id: string | undefined) => identities.find((identity) => identity.id === id),

    /** Binds the identity that a login has sent along, if there is one and nobody has bound it. */
    bind(user: User, { BindingId, UnionId }: { BindingId?: string; UnionId?: string }) {
      const identity = identities.find(({ id, unionId }) => id === BindingId && unionId === UnionId);
      if (identity) identity.user ??= user;
    },

    recordsOf: (user: User): BindingRecord[] => [
      ...(fromWebsite.get(user) ?? []),
      ...identities
        .filter((identity) => identity.user === user)
        .map(({ party, id, unionId }) => ({ Id: id, Way: Number(party), BindingId: unionId })),
    ],

    /** Binds an identity for a logged-in user. */
    claim(user: User, identity: ThirdIdentity) {
      if (identity.user && identity.user !== user) return refuse('该账号已绑定其他用户');
      identity.user = user;
    },

    release(user: User, id: string) {
      const identity = identities.find((each) => each.id === id && each.user === user);
      if (!identity) return refuse('绑定关系不存在');
      identity.user = undefined;
    },
  };
}
