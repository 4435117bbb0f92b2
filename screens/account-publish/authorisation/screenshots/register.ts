import { shopAccountApi } from '#/core/api/goods/shopAccount';
import { type AccountLogin, thirdScreenshotApi } from '#/core/api/goods/thirdScreenshot';
import { accountCheckChannel } from '#/core/constants/settings';
import { call } from '#/core/request/call';
import type { ScreenShotAuthModalProps } from '#/screens/account-publish/authorisation/props';
import type { Attempt } from './attempt';

const MASK = '*';

/** The password for the login: `pwd`, or the stored one if that is masked. `undefined` after a shown failure. */
export async function passwordFor({ goodsNum, pwd }: ScreenShotAuthModalProps) {
  if (!goodsNum) return pwd;
  const stored = await call(shopAccountApi.password, { shopNum: goodsNum });
  if (!stored.ok) return undefined;
  return pwd.includes(MASK) ? (stored.data?.Password ?? '') : pwd;
}

/** Registers the login at the goods service. `undefined` after a failure, which has been shown. */
export async function register(
  props: ScreenShotAuthModalProps,
  pwd: string,
): Promise<Pick<Attempt, 'id' | 'login'> | undefined> {
  const { account, isMiHoYo, gameId, gamePlatform, gameLastId, goodsType, goodsNum } = props;
  if (isMiHoYo) {
    const answer = await call(thirdScreenshotApi.authorize, {
      LastId: gameLastId,
      GoodsType: goodsType,
      ShopNum: goodsNum,
      LoginUserName: account,
      LoginPassWord: pwd,
      edit: false,
    });
    return answer.ok ? { id: answer.data?.ThirdAuthorizeId } : undefined;
  }

  const login: AccountLogin = { user: account, pwd, gameId, gamePlatform, channel: accountCheckChannel };
  const answer = await call(thirdScreenshotApi.registerLogin, {
    ...login,
    actionType: 'login',
    GameLastId: gameLastId,
    GoodsType: goodsType,
  });
  return answer.ok ? { id: answer.data?.ThirdAuthorizeId, login } : undefined;
}
