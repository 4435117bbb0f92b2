import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import type { GoodAccountInfo } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import type { AccountPublishParams, WizardChoice } from '#/core/navigation/params/accountPublish';
import type { App } from '#/e2e/support/app';
import type { CatalogueGame } from '#/sandbox/world/catalogue/build';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed } from '#/sandbox/world/catalogue/lookups';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { granted } from '#/sandbox/world/granted';
import { canTransfer } from '#/sandbox/world/publishing/accountTerms';
import { inferRequest } from '#/sandbox/world/publishing/stored';
import { publishTermsOf } from '#/sandbox/world/publishing/terms';
import { createWorld } from '#/sandbox/world/world';
import { choiceOf } from '#/testing/publishing';

// Parameters for the screens that publish accounts, for journeys, the tour and screen tests.

const accountsIn = (game: CatalogueGame, server: string) =>
  choiceOf(game, server, GoodsTypeProperty.Account, OrderDealType.Account);

const { flagship, mobileFlagship, crossServer, singleRoute, lowerCaseInitials, longName, digitInitials } =
  GAMES;

/** New goods, each named for how the platform treats the game's accounts. */
export const NEW_ACCOUNT = {
  /** No official screenshots. */
  plain: accountsIn(flagship, '剑啸九天'),
  /** The same in a game of QQ's company, whose forms show every kind of row. `buyer` has QQ bound. */
  everyRow: accountsIn(crossServer, '广东1区'),
  /** The seller permits official screenshots by a scan with WeChat. */
  scannedOnAndroid: accountsIn(mobileFlagship, '晨曦之森'),
  scannedOnApple: accountsIn(mobileFlagship, '白露之庭'),
  /** The same in a game whose servers are not separate for Android and iOS. */
  scanned: accountsIn(singleRoute, '四海同服'),
  /** The goods service logs in itself. */
  checkedByService: accountsIn(lowerCaseInitials, '晨曦之森'),
  /** The login is checked on an outside page. */
  checkedOnPage: accountsIn(longName, '晨曦之森'),
  withoutTransfer: accountsIn(digitInitials, '晨曦之森'),
} satisfies Record<string, WizardChoice>;

/** Goods of `seller` to edit. */
export const EDITED_ACCOUNT = {
  plain: { ...NEW_ACCOUNT.plain, isEdit: true, shopNo: GOODS.account },
  /** Their official screenshots have been permitted. */
  official: { ...NEW_ACCOUNT.scannedOnAndroid, isEdit: true, shopNo: GOODS.officialAccount },
  /** Of a child type, in a game with official screenshots that these goods don't have. */
  ofChildType: {
    ...NEW_ACCOUNT.scannedOnAndroid,
    goodsTypeId: goodsTypeNamed(mobileFlagship, '成品号').Id,
    childGoodsTypeId: goodsTypeNamed(mobileFlagship, '高战号').Id,
    goodsTypeProperty: GoodsTypeProperty.AccountVariant,
    isEdit: true,
    shopNo: GOODS.mobileAccount,
  },
} satisfies Record<string, WizardChoice>;

interface LaterSteps {
  second: AccountPublishParams['PublishAccountSecondPage'];
  third: AccountPublishParams['PublishAccountThirdPage'];
}

/** The parameters of the wizard's later steps, filled in for goods of `seller`, to open one of them directly. */
export function laterStepsOf(choice: WizardChoice, change: Partial<GoodAccountInfo> = {}): LaterSteps {
  const { lastId, goodsTypeId, childGoodsTypeId, dealType, shopNo } = choice;
  const world = createWorld();
  const seller = world.users.named('seller');
  const goods = granted(world.goods.get(shopNo ?? GOODS.account));
  const type = childGoodsTypeId || goodsTypeId;
  const request = inferRequest({ ...goods, lastId, goodsTypeId: type }, seller);
  const { Title, Price, Count, Source, ShopAttributeInfoList, GeneraltFormInfo, ContactFormInfo } = request;

  const info = {
    ...choice,
    publishShop: { IsOnline: true, ...publishTermsOf(lastId, type, dealType) },
    editShop: shopNo ? granted(world.publications.stored(seller, shopNo)) : undefined,
    userInfo: {},
    isSupportTransfer: canTransfer(goodsTypeId),
    phone: seller.contactPhone,
  };
  const GoodAccountInfo = { ...granted(request.GoodAccountInfo), ...change };
  const params = { Title, Price, Count, Source, ShopAttributeInfoList, GoodAccountInfo };
  return {
    second: { info, params },
    third: { info, params: { ...params, GeneraltFormInfo, ContactFormInfo } },
  };
}

/** The last step's parameters for an account that the platform has to log in to, to take the pictures. */
export function awaitingLogin(choice: WizardChoice, needAuthQQAccount: string): LaterSteps['third'] {
  const { info, params } = laterStepsOf(choice, { IsThirdScreenshot: true, PictureInfoList: [] }).third;
  return { info: { ...info, needAuthQQAccount, needAuthQQPwd: 'Mima1234' }, params };
}

/** Fills in all that the last step requires. */
export async function agreeToTerms(app: App) {
  await app.role('checkbox', /^30天服务期/).click();
  await app.role('checkbox', '同意用户服务协议').click();
}
