/*
 * Takes in real-name registrations, reports their status and opens the face check that belongs to
 * them. `faceCheckPage` goes ahead only with the certify id now on record for the user, so an id
 * from an earlier submission is refused.
 */
import { RealNameState } from '#/core/api/newuser/codes';
import { type CertificateStatus, realNameApi } from '#/core/api/newuser/realName';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { startFaceCheck } from '#/sandbox/pages/faceCheck';

const STATUSES: Record<RealNameState, CertificateStatus> = {
  [RealNameState.None]: { IsCertificate: 0, State: '' },
  [RealNameState.Verified]: { IsCertificate: 1, State: '已认证' },
  [RealNameState.Waiting]: { IsCertificate: 1, State: '等待审核' },
  [RealNameState.Failed]: { IsCertificate: 1, State: '认证失败' },
};

/**
 * Hides each character that has at least four before it and four after it: ABCD123WXYZ becomes
 * ABCD***WXYZ. Numbers of eight characters or fewer stay as they are.
 */
const maskCard = (number: string) => number.replace(/(?<=^.{4}.*).(?=.{4})/g, '*');

export const realName = serve(realNameApi, {
  certificateStatus: signedIn((_, { world, user }) => {
    const { CardNo, ...record } = world.realNames.recordOf(user);
    // The full number is taken out of the record first, so only its masked form is sent.
    return { ...STATUSES[user.realNameState], ...record, CardNo: CardNo && maskCard(CardNo) };
  }),

  lastEntries: signedIn((_, { world, user }) => world.realNames.lastEntriesOf(user) ?? null),

  register: signedIn(({ RealName, CardNo, CardType, BirthDate, Sex, CardImg }, { world, user }) =>
    world.realNames.register(user, {
      RealName,
      CardNo,
      CardType: toNumber(CardType),
      BirthDate,
      Sex: toNumber(Sex),
      CardImg,
    }),
  ),

  faceCheckPage: signedIn(({ certifyId, ReturnUrl }, { world, user }) =>
    world.realNames.certifyIdOf(user) === certifyId
      ? startFaceCheck(world, user, certifyId, ReturnUrl)
      : refuse('认证信息已失效，请重新提交'),
  ),
});
