/*
 * Asks the server how the user can prove their identity for setting a phone, then opens the e-mail
 * check, or shows a message if e-mail is not among the ways.
 */
import { VerifyScene, verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { markFront } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** A user without a phone proves who they are by e-mail before they bind one. */
export async function bindPhoneByEmail() {
  // Taken before the request, so that a late answer opens nothing after the user has left.
  const isStillThere = markFront();
  const ways = await call(verifyWaysApi.list, { AppId: VerifyScene.SetPhone });
  if (!ways.ok || !isStillThere()) return;
  const email = ways.data?.find(({ Way }) => Way === SendWay.Email);
  if (!email) return ToastUtil.showText('您还未绑定邮箱');

  NavigationHelper.pushNextComponent('IdentityVerifyWithEmail', '手机绑定', {
    businessType: 'Phone',
    operateType: 'Set',
    verifyWay: 'ByEmail',
    remark: email.Remark,
  });
}
