import { CardType, RealNameState } from '#/core/api/newuser/codes';
import type { RealNameEntries } from '#/core/api/newuser/realName';
import { refuse } from '#/sandbox/gateway/refusal';
import type { Ids } from '#/sandbox/world/ids';
import type { User, Users } from '#/sandbox/world/users';

const TRAVEL_PERMITS = [CardType.HKMacaoPermit, CardType.TaiwanPermit];

type Entries = Partial<RealNameEntries>;

interface Application {
  id: string;
  entries: RealNameEntries;
  /** Why it was refused. */
  refusal?: string;
}

/** How users prove who they are. The user's own record holds only what has been proved. */
export function createRealNames(ids: Ids, users: Users) {
  /** Each user's latest application, and the latest one whose face check was passed. */
  const entered = new Map<User, Application>();
  const filed = new Map<User, Application>();

  const enter = (user: User, entries: RealNameEntries) => {
    const application = { id: ids.hex('certify'), entries };
    entered.set(user, application);
    return application;
  };

  const isAnothers = (user: User, cardNo: string) =>
    users.all().some((each) => each !== user && each.idNumber === cardNo.toUpperCase());

  function certify(
    user: User,
    { RealName, CardNo, CardType }: Pick<RealNameEntries, 'RealName' | 'CardNo' | 'CardType'>,
  ) {
    user.realNameState = RealNameState.Verified;
    user.realName = RealName;
    user.idNumber = CardNo.toUpperCase();
    user.cardType = CardType;
  }

  const underReview = (user: User) =>
    user.realNameState === RealNameState.Waiting ? filed.get(user) : undefined;

  const permit = { CardType: CardType.HKMacaoPermit, RealName: '苏晚晴', CardNo: 'H10293847' };
  filed.set(users.named('waiting'), enter(users.named('waiting'), permit));
  const refused = { CardType: CardType.IdCard, RealName: '高天翊', CardNo: '330102199705180034' };
  filed.set(users.named('failed'), {
    ...enter(users.named('failed'), refused),
    refusal: '姓名与身份证号码不一致，请核对后重新提交。',
  });

  return {
    lastEntriesOf: (user: User): Entries | undefined => entered.get(user)?.entries,

    recordOf(user: User): Entries & { FailedReason?: string } {
      if (user.realNameState === RealNameState.Verified)
        return { CardType: user.cardType, RealName: user.realName, CardNo: user.idNumber };
      const application = filed.get(user);
      return { ...application?.entries, FailedReason: application?.refusal };
    },

    /** Returns the id that the request for the face check needs. */
    register(user: User, entries: RealNameEntries) {
      if (user.realNameState === RealNameState.Verified) return refuse('您已完成实名认证，无需重复提交');
      if (user.realNameState === RealNameState.Waiting) return refuse('您的实名信息正在审核，请耐心等待');
      if (isAnothers(user, entries.CardNo)) return refuse('该证件已认证其他账户');
      const isPermit = TRAVEL_PERMITS.includes(entries.CardType);
      if (isPermit && !(entries.BirthDate && entries.Sex && entries.CardImg)) return refuse('请补全证件信息');
      return enter(user, entries).id;
    },

    /** The id of the latest entries: a face check for earlier ones proves nothing. */
    certifyIdOf: (user: User) => entered.get(user)?.id,

    /** Call when the face check has been passed. A travel permit is then still reviewed. */
    file(user: User) {
      const application = entered.get(user);
      if (!application || application === filed.get(user)) return;
      filed.set(user, application);
      if (TRAVEL_PERMITS.includes(application.entries.CardType)) user.realNameState = RealNameState.Waiting;
      else certify(user, application.entries);
    },

    /** Changes a proved name or number, once staff have agreed. */
    correct(user: User, RealName: string, CardNo: string) {
      if (isAnothers(user, CardNo)) return refuse('Another account is proved by this identity card.');
      return certify(user, { RealName, CardNo, CardType: user.cardType });
    },

    approve(user: User) {
      const application = underReview(user);
      if (!application) return refuse('No real name of this account is under review.');
      certify(user, application.entries);
    },

    refuse(user: User, reason: string) {
      const application = underReview(user);
      if (!application) return refuse('No real name of this account is under review.');
      user.realNameState = RealNameState.Failed;
      application.refusal = reason;
    },
  };
}
