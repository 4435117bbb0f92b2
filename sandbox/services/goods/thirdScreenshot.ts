import { thirdScreenshotApi } from '#/core/api/goods/thirdScreenshot';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { refuse, remark } from '#/sandbox/gateway/refusal';

const unknown = () => refuse('授权不存在或已失效');

export const thirdScreenshot = serve(thirdScreenshotApi, {
  authorize: signedIn(({ LoginUserName }, { world: { screenshotPermits }, user }) => {
    const permit = LoginUserName
      ? screenshotPermits.logIn(user, LoginUserName)
      : screenshotPermits.askForScan(user);
    return { ThirdAuthorizeId: permit.id };
  }),
  status: signedIn(({ ThirdAuthorizeId }, { world: { screenshotPermits }, user }) => {
    const permit = screenshotPermits.find(user, ThirdAuthorizeId);
    const answer = permit && screenshotPermits.query(permit);
    return answer ? remark(answer.message ?? '', answer.status) : unknown();
  }),
  renewCode: signedIn(({ ThirdId }, { world: { screenshotPermits }, user }) => {
    const permit = screenshotPermits.find(user, ThirdId);
    return permit ? screenshotPermits.showNewCode(permit) : unknown();
  }),
  sendVerifyCode: signedIn(({ VerifyCode, ThirdId }, { world: { screenshotPermits }, user }) => {
    const permit = screenshotPermits.find(user, ThirdId);
    return permit ? screenshotPermits.enterCode(permit, VerifyCode) : unknown();
  }),
  registerLogin: signedIn((login, { world, user }) => ({
    ThirdAuthorizeId: world.screenshotPermits.logInOnPage(user, login.user).id,
  })),
  confirmLogin: signedIn(({ ThirdAuthorizeId }, { world, user }) =>
    world.screenshotPermits.find(user, ThirdAuthorizeId) ? true : unknown(),
  ),
});
