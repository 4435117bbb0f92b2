import { BoundWay } from '#/core/api/login/codes';
import type { AuthTwoWay, RegistrationRedPacket } from '#/core/api/login/login';
import type { Ids } from '#/sandbox/world/ids';
import type { ThirdIdentity } from '#/sandbox/world/thirdParties';
import type { User } from '#/sandbox/world/users';

export const REFERRAL_CODE = 'VEL88888';

const REGISTRATION_RED_PACKETS: RegistrationRedPacket[] = [
  { FaceValue: 5, RedPacketName: '新人红包', MinPayAmount: 9.999 },
  { FaceValue: 20, RedPacketName: '游戏币专享', MinPayAmount: 100 },
  { FaceValue: 50, RedPacketName: '账号专享', MinPayAmount: 999.5 },
  { FaceValue: 8.8, RedPacketName: '充值专享', MinPayAmount: 88 },
  { FaceValue: 10, RedPacketName: '装备专享', MinPayAmount: 100 },
];

/** The red packets that visitors are promised for registering, and that new users get. */
export const packetsOnOffer = ({ campaignPackets }: { campaignPackets: number }) =>
  REGISTRATION_RED_PACKETS.slice(0, campaignPackets);

/** The carrier's proof of a number, as the stand-in one-key page hands it out. */
export const flashTokenOf = (phone: string) => `flash-${phone}`;
export const phoneOfFlashToken = (token: string) => /^flash-(1\d{10})$/.exec(token)?.[1];

/** What the stand-in identity app returns for the person who has authorised. */
export const authDataOf = ({ idNumber }: User) => `identity-${idNumber}`;

export const addressAt = (user: User, way: BoundWay) => (way === BoundWay.Phone ? user.phone : user.email);

export const boundWaysOf = ({ phone, email }: User): AuthTwoWay[] =>
  [
    { Way: BoundWay.Phone, BindingId: phone.replace(/(?<=^\d{3})\d{4}/, '****') },
    { Way: BoundWay.Email, BindingId: email.replace(/(?<=^.{2})[^@]*/, '****') },
  ].filter(({ BindingId }) => BindingId !== '');

/** An e-mail code is accepted only together with the holder's name and identity number. */
export const provesIdentity = (user: User, way: BoundWay, given: { RealName: string; IdCardNo: string }) =>
  way === BoundWay.Phone ||
  (given.RealName === user.realName && given.IdCardNo?.toUpperCase() === user.idNumber);

/** Opaque tokens: one response issues them, and a later request sends them back. */
function handles<Subject>(ids: Ids, kind: string) {
  const issued = new Map<string, Subject>();
  return {
    issue(subject: Subject) {
      const handle = ids.hex(kind);
      issued.set(handle, subject);
      return handle;
    },
    read: (handle = '') => issued.get(handle),
    spend: (handle = '') => void issued.delete(handle),
  };
}

/** Logins, registrations and recoveries that are under way. */
export function createLogins(ids: Ids) {
  return {
    secondSteps: handles<User>(ids, 'second-step'),
    trustedDevices: handles<User>(ids, 'trusted-device'),
    confirmations: handles<User>(ids, 'confirmation'),
    activations: handles<User>(ids, 'activation'),
    /** For phone numbers that have been proved and have no account. */
    registrations: handles<string>(ids, 'registration'),
    authorizations: handles<ThirdIdentity>(ids, 'authorization'),
    recoveries: handles<User>(ids, 'recovery'),
    /** Each lets its user's password be set once. */
    resets: handles<User>(ids, 'reset'),
    usedBizSeqs: new Set<string>(),
    /** Those who have registered here, and so got the red packets. */
    registered: new Set<User>(),
  };
}
