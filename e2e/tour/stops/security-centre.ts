/*
 * Lists the tour's stops for the profile pages, from basic details and avatars to the phone number
 * and message subscriptions.
 */
import { pressing, type Stop } from '#/e2e/tour/stop';

export const stops: Stop[] = [
  { route: 'UserBaseInfo', account: 'buyer', shows: '138****0001' },
  {
    route: 'UserBaseInfo',
    variant: 'unbound',
    account: 'unbound',
    os: 'android',
    // Brings the foot of the page into view; the version text in shows is matched by pattern, so
    // the part between V and the build may vary.
    steps: (app) => app.button('退出登录').scrollIntoViewIfNeeded(),
    shows: /^V.*（Build328）$/,
  },
  {
    route: 'UserBaseInfo',
    variant: 'sign-out',
    account: 'newcomer',
    steps: pressing('退出登录'),
    shows: '您确定要退出登录吗？',
  },
  { route: 'UserInfoSetting', account: 'newcomer', shows: 'xuyinuo' },
  {
    route: 'UserInfoSetting',
    variant: 'avatars',
    account: 'buyer',
    steps: pressing('头像'),
    shows: '请选择头像',
  },
  {
    route: 'UserBaseInfoSetting',
    account: 'buyer',
    params: { title: '设置昵称', type: 'SetNickName', content: '星河旅人' },
    steps: (app) => app.field('请输入昵称').focus(),
  },
  {
    route: 'UserInfoPhoneSetting',
    account: 'buyer',
    params: { phone: '13800000001' },
    // Submitting the new number is what leads to the code prompt named in shows.
    async steps(app) {
      await app.field('手机号码').fill('13911112222');
      await app.button('提交').click();
    },
    shows: '手机验证码',
  },
  { route: 'MessageSubscribe', account: 'buyer', shows: '交易通知' },
  {
    route: 'MessageSubscribe',
    variant: 'ways',
    account: 'buyer',
    steps: pressing(/^买家付款提醒/),
    shows: '5钻石/月',
  },
];
