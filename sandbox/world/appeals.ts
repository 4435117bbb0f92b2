import { AppealStatus } from '#/core/api/exception/appeals';
import { Refusal, refuse } from '#/sandbox/gateway/refusal';
import type { Clock } from '#/sandbox/world/clock';
import type { User, Users } from '#/sandbox/world/users';

export type AppealKind = '账户解封申诉' | '手机换绑申诉' | '修改实名申诉';

interface Appeal {
  kind: AppealKind;
  status: number;
  filedAt: string;
  answer: string;
  /** Does what the appeal asks for, or returns a refusal if that has become impossible. */
  grant(): unknown;
}

/** A state that the app does not know, and shows as a refusal. */
const WITHDRAWN = 3;

const SEEDED: readonly [kind: AppealKind, status: number, answer: string][] = [
  ['修改实名申诉', AppealStatus.Pending, ''],
  [
    '手机换绑申诉',
    AppealStatus.Refused,
    '您上传的身份证国徽面照片反光，无法看清有效期。请在光线均匀处重新拍摄后，再次提交申诉。',
  ],
  ['账户解封申诉', AppealStatus.Granted, ''],
  ['手机换绑申诉', WITHDRAWN, ''],
];

/** One more than fits on a page. */
const SEEDED_COUNT = 21;

/** Users' appeals to customer service, newest first. */
export function createAppeals(clock: Clock, users: Users) {
  const seeds = Array.from({ length: SEEDED_COUNT }, () => SEEDED)
    .flat()
    .slice(0, SEEDED_COUNT)
    .map(([kind, status, answer], index): Appeal => {
      return { kind, status, answer, filedAt: clock.ago(3 + index * 131, 'hour'), grant() {} };
    });
  const filed = new Map<User, Appeal[]>([[users.named('buyer'), seeds]]);
  const of = (user: User): readonly Appeal[] => filed.get(user) ?? [];

  return {
    of,

    file(user: User, kind: AppealKind, grant: () => unknown) {
      const appeal = { kind, status: AppealStatus.Pending, filedAt: clock.stamp(), answer: '', grant };
      filed.set(user, [appeal, ...of(user)]);
    },

    /** Decides a user's newest open appeal: refuses it with `answer`, or grants it if that is empty. */
    settle(user: User, answer: string) {
      const open = of(user).find(({ status }) => status === AppealStatus.Pending);
      if (!open) return refuse('This account has no open appeal.');
      const obstacle = answer ? undefined : open.grant();
      if (obstacle instanceof Refusal) return obstacle;
      Object.assign(open, { answer, status: answer ? AppealStatus.Refused : AppealStatus.Granted });
      return undefined;
    },
  };
}
