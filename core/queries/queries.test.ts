import { insuranceApi } from '#/core/api/bx/insurance';
import { userMessageApi } from '#/core/api/consult/userMessage';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { publishHistoryApi } from '#/core/api/game/publishHistory';
import { sellerApi } from '#/core/api/goods/seller';
import { tokenApi } from '#/core/api/login/session';
import { RealNameState } from '#/core/api/newuser/codes';
import { realNameApi } from '#/core/api/newuser/realName';
import { publicConfigApi } from '#/core/api/stainfo/publicConfig';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { RobotChatAppID } from '#/core/constants/settings';
import { RobotChatParamsKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { device } from '#/core/platform/device';
import { storage } from '#/core/platform/storage';
import { NO_NETWORK } from '#/core/request/failures';
import { sandbox } from '#/testing/sandbox';
import { awaitedToasts } from '#/testing/toasts';
import { firstVisit } from './consultation';
import { getGameInfo, getGameInterworking, joinGameInfo } from './gameInfo';
import { checkCanBuy, checkCanPublish, checkRealNameState } from './gates';
import { getInsuranceConfig, getInsuredDesc } from './insurance';
import { clearShopListCode, shopListCodeConfig } from './listCaptcha';
import { getMerchantInfo } from './merchantInfo';
import {
  addPublishHistory,
  changeOnlineState,
  changePhoneCallSetting,
  getGoodsInfoState,
  getOpenPhoneCallState,
  getRecommendScale,
  getSellerInfo,
} from './selling';
import { getDetailById, getPromptInfo, getReminderConfig, getServiceProtocol } from './texts';
import { getUserCardList, queryFeeWithdraw } from './withdrawal';

const IDS = { LastId: '1', GoodsTypeId: '2' };
const FAILED = expect.objectContaining({ ok: false, message: '系统繁忙' });

beforeEach(async () => {
  jest.useFakeTimers();
  await sandbox.signIn('seller');
});

test.each<[string, () => Promise<unknown>, unknown, 'shown' | 'silent']>([
  ['checkRealNameState', () => checkRealNameState(), FAILED, 'shown'],
  ['checkCanBuy', () => checkCanBuy(), FAILED, 'shown'],
  ['checkCanPublish', () => checkCanPublish(), FAILED, 'shown'],
  ['changeOnlineState', () => changeOnlineState(), FAILED, 'silent'],
  ['getGameInfo', () => getGameInfo([IDS]), FAILED, 'silent'],
  ['getInsuranceConfig', () => getInsuranceConfig(IDS), FAILED, 'silent'],
  ['getReminderConfig', () => getReminderConfig(), null, 'silent'],
  ['getSellerInfo', () => getSellerInfo(), null, 'silent'],
  ['getOpenPhoneCallState', () => getOpenPhoneCallState(), null, 'silent'],
  ['queryFeeWithdraw', () => queryFeeWithdraw(), null, 'silent'],
  ['getGameInterworking', () => getGameInterworking('1', '2'), FAILED, 'shown'],
  ['getGoodsInfoState', () => getGoodsInfoState('G1'), null, 'shown'],
  ['getServiceProtocol', () => getServiceProtocol('购买须知'), FAILED, 'shown'],
  ['getInsuredDesc', () => getInsuredDesc(), null, 'shown'],
  [
    'getPromptInfo',
    () => getPromptInfo({ lastId: '1', goodsType: '2', tradeType: 1, infoType: 5 }),
    FAILED,
    'shown',
  ],
  ['getRecommendScale', () => getRecommendScale({ gameTypeId: '1', shopTypeId: '2' }), FAILED, 'shown'],
  ['getDetailById', () => getDetailById('1'), null, 'shown'],
  ['changePhoneCallSetting', () => changePhoneCallSetting(true), undefined, 'shown'],
  ['getUserCardList', () => getUserCardList(), FAILED, 'shown'],
  ['getMerchantInfo', () => getMerchantInfo('6'), FAILED, 'shown'],
  ['shopListCodeConfig', () => shopListCodeConfig(), null, 'shown'],
  ['clearShopListCode', () => clearShopListCode({ Ticket: 't', Randstr: 'r', guid: 'g' }), FAILED, 'shown'],
])(
  '%s settles when refused, and shows the message only where it should',
  async (_, query, result, message) => {
    const refusal = { StatusCode: 0, StatusData: { ResultCode: 9, ResultMsg: '系统繁忙' } };
    globalThis.fetch = async () => new Response(JSON.stringify(refusal));
    expect(await query()).toEqual(result);
    expect(await awaitedToasts()).toEqual(message === 'shown' ? ['系统繁忙'] : []);
  },
);

test.each([
  [{ IsCertificate: 0, State: '已认证' }, { data: RealNameState.None }],
  [{ IsCertificate: false, State: '已认证' }, { data: RealNameState.None }],
  [{ IsCertificate: 1, State: '已认证' }, { data: RealNameState.Verified }],
  [{ IsCertificate: 1, State: '等待审核' }, { data: RealNameState.Waiting }],
  [{ IsCertificate: 1, State: '认证失败' }, { data: RealNameState.Failed }],
  [
    { IsCertificate: 1, State: '已注销' },
    { ok: false, message: '' },
  ],
  [null, { ok: false, message: '' }],
])('reads the real-name status %j', async (data, outcome) => {
  sandbox.override(realNameApi.certificateStatus, { data });
  expect(await checkRealNameState()).toMatchObject(outcome);
});

test('a warning against fraud without a text is none', async () => {
  sandbox.override(sellerApi.reminder, { data: { Title: null, Content: null } });
  expect(await getReminderConfig()).toBeNull();
});

test('a visit to general customer service names no goods, and who the user was there before', async () => {
  await storage.set(RobotChatParamsKey, JSON.stringify({ CustomerId: '7', CustomerName: '' }));
  await firstVisit();
  expect(sandbox.calls(userMessageApi.firstVisit)[0]?.query).toEqual({
    appid: RobotChatAppID,
    SourcePageTitle: 'VelTrade-RN',
    SourcePageUrl: 'RN',
    customerIdold: '7',
  });
});

test('a user whose child token gets no answer is told so, and never taken for a visitor', async () => {
  sandbox.override(tokenApi('consult').save, { drop: true, times: 2 });
  await firstVisit('', { isSilent: true });
  expect(await awaitedToasts()).toEqual([]);
  await firstVisit();
  expect(await awaitedToasts()).toEqual([NO_NETWORK]);
  expect(sandbox.calls(userMessageApi.firstVisit)).toEqual([]);

  await firstVisit();
  expect(sandbox.calls(userMessageApi.firstVisit)).toMatchObject([{ account: 'seller' }]);
});

test('a refused child token is the answer, and is shown only to a user who waits for it', async () => {
  sandbox.override(tokenApi('consult').save, { code: 9, message: '系统繁忙' });
  expect(await firstVisit('', { isSilent: true })).toMatchObject({ kind: 'refusal', code: 9 });
  expect(await awaitedToasts()).toEqual([]);
  await firstVisit();
  expect(await awaitedToasts()).toEqual(['系统繁忙']);
});

test('flattens game information, with or without its pieces', async () => {
  const GameInfo = { Id: 'g', Name: 'G' };
  const GameOther = [{ Id: 'a', Name: 'A' }, { Name: '' }, { Id: 'b', Name: 'B' }];
  const type = { Id: 't', Name: 'T', ParentId: 'g', Property: '游戏币', IsAll: 0, IsClose: true };
  const GoodsType = [type, { Id: 'c', Name: 'C', IsAll: 1 }];
  const entries = [{ GameInfo, GameOther, GoodsType }, { GameOther, GoodsType }, { GameInfo }, null];
  sandbox.override(gameInfoApi.rows.path, { data: entries.map((entry) => ({ GameInfo: entry })) });

  const flat = [
    {
      areaInfo: 'G/A/B',
      gameArea: 'A//B',
      goodsTypeInfo: 'T/C',
      lastId: 'b',
      goodsTypeId: 'c',
      GoodsTypeLastId: 't',
      shopTypeLastId: 'g',
      property: '游戏币',
      IsAll: 1,
      isClose: true,
    },
    { gameId: '', areaInfo: 'A/B', isClose: false, CanTrade: '' },
    { areaInfo: 'G', gameArea: '', lastId: 'g', imgInfo: '', IsAll: 0 },
    { areaInfo: '', lastId: '' },
  ];
  expect(await getGameInfo([IDS], '')).toMatchObject({ data: { list: flat } });
  expect(sandbox.calls(gameInfoApi.rows)[0]?.body).toEqual({ GetInfoSearches: [IDS], IsRedis: true });
});

test('goods without a route are good on every server, unless their type says no', async () => {
  const entryOf = (IsAll: unknown) => ({ ...IDS, GameInfo: { GoodsType: [{ Name: '金币', IsAll }] } });
  const nameWith = async (IsAll: unknown) => {
    sandbox.override(gameInfoApi.rows.path, { data: [entryOf(IsAll)] });
    const named = await joinGameInfo([{ LastId: IDS.LastId, GoodsType: IDS.GoodsTypeId }], (_, entry) =>
      placeNamesOf(entry).route.join(),
    );
    return named.rows;
  };
  expect([await nameWith(0), await nameWith(false), await nameWith(1)]).toEqual([[''], [''], ['全区全服']]);
});

test.each([
  ['android', '用户服务协议', 'www_mobileproapi'],
  ['ios', '购买须知', 'www_iosproapi'],
  ['ios', '交易安全规范', 'www_mobileproapi_safetips'],
  ['android', '其他', ''],
] as const)('on %s asks for %s by the key %j', async (os, name, key) => {
  device.os = os;
  await getServiceProtocol(name);
  expect(sandbox.calls(publicConfigApi.get)[0]?.query).toEqual({ pubConfigKeys: key });
});

test('offers only insurance that can be bought', async () => {
  const plans = ['bx-30', 'bx-90', 'bx-forever'].map((ConfigurationId) => ({ ConfigurationId }));
  expect(await getInsuranceConfig(IDS)).toMatchObject({ data: plans });
});

test("shows the main insurer's text with its icons in line, and no other's", async () => {
  expect(await getInsuredDesc()).toMatch(/^<!doctype html>.*<img style="height:14px" src="https:\/\/img\./);
  sandbox.override(insuranceApi.descriptions, {
    data: { List: [{ CompanyCode: 201, SellerInsuredDesc: 'x' }] },
  });
  expect(await getInsuredDesc()).toBeNull();
});

test('lists usable cards and every Alipay account, the default first', async () => {
  const { withdrawCards, users } = sandbox.world;
  withdrawCards.add(users.named('seller'), { BankName: '支付宝二', CardNumber: 'a', Type: 2, CardState: 0 });
  const cards = ['招商银行', '支付宝', '支付宝二'].map((BankName) => ({ BankName }));
  expect(await getUserCardList()).toMatchObject({ data: cards });
});

test('going online is confirmed and announced', async () => {
  const changed = jest.fn();
  appEvents.on('UserInfoChanged', changed);
  sandbox.world.sellers.of(sandbox.world.users.named('seller')).isOnline = false;
  await changeOnlineState();
  expect(await getSellerInfo()).toMatchObject({ OnlineState: 1 });
  expect(await awaitedToasts()).toEqual(['设置成功']);
  expect(changed).toHaveBeenCalledTimes(1);
});

test('a publish choice is announced only once it is recorded', async () => {
  const added = jest.fn();
  appEvents.on('AddPublishHistory', added);
  const choice = { GameLastId: '1', GoodsTypeId: '2', TransactionType: 1 };
  sandbox.override(publishHistoryApi.add, { code: 9, times: 1 });
  await addPublishHistory(choice);
  expect(added).not.toHaveBeenCalled();
  await addPublishHistory(choice);
  expect(added).toHaveBeenCalledTimes(1);
});
