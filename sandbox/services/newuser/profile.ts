/*
 * Reads and changes a user's profile, and looks up the names and presence of chat partners.
 * Changes are written straight onto the shared user record, which `baseInfo` reads back. A new
 * contact phone takes two steps: `testContactPhone` says whether a code is needed, and `change`
 * then spends that code.
 */
import {
  CONTACT_PHONE_PURPOSE,
  ContactPhoneCode,
  profileApi,
  SAME_PROFILE,
} from '#/core/api/newuser/profile';
import { pictures } from '#/sandbox/art/pictures';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { presenceOf } from '#/sandbox/world/chats/presence';

/** Only some addresses have a scheme, as at the real services. */
const AVATARS = Array.from({ length: 20 }, (_, index) => ({
  Id: `avatar-${index + 1}`,
  ImgUrl: `${index % 2 ? 'https:' : ''}${pictures.avatar(`choice-${index}`)}`,
}));

/** For this number, the service always answers that the contact phone has not changed. */
const ALWAYS_UNCHANGED = '13900006000';

export const profile = serve(profileApi, {
  baseInfo: signedIn((_, { world, user }) => ({
    Nickname: user.nickname,
    Avatar: user.avatar,
    Level: world.rewards.levelOf(user),
    PhoneNum: user.contactPhone,
  })),

  avatars: signedIn(() => AVATARS),
  changeAvatar: signedIn(({ Id }, { user }) => {
    const chosen = AVATARS.find((avatar) => avatar.Id === Id);
    if (!chosen) return refuse('头像不存在');
    // Stores the address from the list, not anything the client sent, so an unknown id cannot set
    // a picture.
    user.avatar = chosen.ImgUrl;
    return true;
  }),

  change: signedIn(({ NickName, PhoneNum, QQ, Code }, { world, user }) => {
    // The values in `SAME_PROFILE` mark fields to leave alone. The phone comes first because it is
    // the only one that can be refused: a wrong code then leaves the nickname and QQ unchanged
    // too.
    if (PhoneNum !== SAME_PROFILE.PhoneNum) {
      const verdict = world.inbox.spend({ to: PhoneNum, purpose: CONTACT_PHONE_PURPOSE }, Code);
      if (verdict !== 'valid') return refuse(verdict === 'expired' ? '验证码已过期' : '验证码错误');
      user.contactPhone = PhoneNum;
    }
    if (NickName !== SAME_PROFILE.NickName) user.nickname = NickName;
    if (QQ !== SAME_PROFILE.QQ) user.qq = QQ;
    return true;
  }),

  testContactPhone: signedIn(({ PhoneNum = '' }, { world, user }) => {
    // Every outcome here is a refusal, even the good one. The client tells them apart by code:
    // `Unchanged`, `NeedsCode`, or neither when another user has the number.
    if (PhoneNum === user.contactPhone || PhoneNum === ALWAYS_UNCHANGED)
      return refuse('手机号码未变更', ContactPhoneCode.Unchanged);
    const isTaken = world.users.all().some((other) => other !== user && other.contactPhone === PhoneNum);
    return isTaken
      ? refuse('该手机号码已被其他用户使用')
      : refuse('请验证手机号码', ContactPhoneCode.NeedsCode);
  }),

  partnerNickname: signedIn(({ groupId }, { world, user }) => {
    const group = world.chats.of(user.id).find(({ id }) => id === groupId);
    // The partner is the first member of the group who is not the user. The group is searched for
    // only among the user's own chats.
    const partner = world.users.byId(group?.members.find(({ userId }) => userId !== user.id)?.userId ?? '');
    return partner ? { Nick: partner.nickname || partner.userName } : refuse('会话不存在');
  }),

  chatUsers: signedIn((tokens, { world }) =>
    tokens.flatMap((UserToken) => {
      const partner = world.sessions.userOfUserToken(UserToken);
      // Unknown tokens are dropped, so the answer can be shorter than the request. Match entries
      // by `UserToken`, not by position.
      if (!partner) return [];
      const { isOnline, awaySeconds } = presenceOf(world.connections, partner);
      return {
        UserToken,
        UserName: partner.nickname || partner.userName,
        Img: partner.avatar,
        IsLogin: isOnline,
        TimeForNowMinusSignoutTime: awaySeconds,
      };
    }),
  ),
});
