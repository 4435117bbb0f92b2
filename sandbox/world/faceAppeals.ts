import { RealNameState } from '#/core/api/newuser/codes';
import { refuse } from '#/sandbox/gateway/refusal';
import type { createFaceChecks } from '#/sandbox/world/faceChecks';
import type { Ids } from '#/sandbox/world/ids';
import type { User, Users } from '#/sandbox/world/users';

interface Claim {
  UserName: string;
  RealName: string;
  IdNumber: string;
}

/** Appeals for a lost phone that a face check decides. Their users are not logged in. */
export function createFaceAppeals(ids: Ids, users: Users, faceChecks: ReturnType<typeof createFaceChecks>) {
  const open = new Map<string, User>();

  return {
    /** Returns the appeal's id, which also identifies its face check. */
    file({ UserName, RealName, IdNumber }: Claim) {
      const user = users.byLogin(UserName);
      if (!user) return refuse('用户名不存在');
      if (user.realNameState !== RealNameState.Verified)
        return refuse('该账户未完成实名认证，请提交人工审核');
      if (user.realName !== RealName || user.idNumber !== IdNumber.toUpperCase())
        return refuse('姓名或身份证号码与账户的实名信息不一致');
      const id = ids.hex('face-appeal');
      open.set(id, user);
      return id;
    },

    userOf: (id: string) => open.get(id),

    /** The appeal whose face check this token is from. */
    provedBy: (token: string) => [...open].find(([id, user]) => faceChecks.proves(user, id, token)),

    close: (id: string) => void open.delete(id),
  };
}
