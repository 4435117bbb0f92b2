import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Button } from '#/components/controls/Button';
import { FormRows } from '#/components/form/FormRows';
import { insuranceApi } from '#/core/api/bx/insurance';
import { GoodsTypeProperty, goodsTypesApi } from '#/core/api/game/goodsTypes';
import { preventionTipsApi } from '#/core/api/goods/preventionTips';
import { type EditShop, PaymentWay, publishingApi } from '#/core/api/goods/publishing';
import { quickPublishApi } from '#/core/api/goods/quickPublish';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { payResultApi } from '#/core/api/newpay/payResult';
import { withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { OrderDealType } from '#/core/api/order/codes';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { appEvents } from '#/core/events/appEvents';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import type { PublishedKind } from '#/core/publish/draft';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { granted } from '#/sandbox/world/granted';
import { listenTo } from '#/testing/events';
import { leaveAndReturn } from '#/testing/phone';
import { choiceOf } from '#/testing/publishing';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { expectTexts, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { awaitedToasts } from '#/testing/toasts';
import { usePublishDraft } from './draftStore';
import { PiecesRow } from './rows/PiecesRow';
import { type PublishForm, usePublishForm } from './usePublishForm';

const COINS = choiceOf(GAMES.flagship, '剑啸九天', GoodsTypeProperty.Coins, OrderDealType.ServiceDelivery);

/** The server for which `seller` has saved accounts. */
const PRESET_SERVER = nodeNamed(GAMES.flagship, '烟雨江南').Id;

function Host({ params, kind = 'coins' }: { params: PublishRouteParams; kind?: PublishedKind }) {
  const form = usePublishForm({ kind, params });
  if (form.status === 'failed') return <Button label="重试" onPress={form.retry} />;
  return form.status === 'ready' && <Page form={form} />;
}

/** A minimal publish screen. One button enters valid amounts. */
function Page({ form }: { form: PublishForm }) {
  const price = usePublishDraft(form, ({ draft }) => draft.price);
  const findings = usePublishDraft(form, (state) => state.findings);

  function enter() {
    form.draft.enterAttribute(0, { OptionValue: [1] });
    form.draft.enter({ quantity: '3', price: '10.00' });
  }
  return (
    <>
      <Text>{`${form.unitName} ${price}`}</Text>
      {findings.map(({ section, row, error }) => (
        <Text key={`${section}-${row}`}>{`${section}-${row} ${error}`}</Text>
      ))}
      <PiecesRow form={form} />
      <FormRows form={form.account} />
      {form.presets.entries.map((_entry, index) => (
        <Button key={index} label={`预设${index}`} onPress={() => form.presets.choose(index)} />
      ))}
      <Text>{`已选${form.presets.chosenIndex}`}</Text>
      <Button label="填写" onPress={enter} />
      <Button label="太多" onPress={() => form.draft.enter({ quantity: '10000000' })} />
      <Button label="同意" onPress={() => form.draft.enter({ agreed: true })} />
      <Button label="交押金" onPress={() => form.draft.enter({ isOpenDeposit: true, isSave: true })} />
      <Button label="发布" onPress={form.submit} />
    </>
  );
}

beforeEach(() => sandbox.signIn('seller'));

test('an edit starts with all that the goods hold, once it has been loaded', async () => {
  sandbox.override(publishingApi.editShop, { code: 1, message: '系统繁忙', times: 1 });
  sandbox.override(publishingApi.editShop, {
    raw: { StatusData: { ResultCode: 0, ResultData: null } },
    times: 1,
  });
  render(<Host params={{ ...COINS, isEdit: true, shopNo: GOODS.coins }} />);
  await settle();
  expect(screen.queryByText('游戏账号')).toBeNull();

  await press('重试');
  await press('重试');
  await settle();
  expect(screen.getByText('万金 100.00')).toBeOnTheScreen();
  expect(screen.getByLabelText('游戏账号')).toHaveProp('value', 'xinghe0612');
});

test.each([
  ['the cards that their money goes to', withdrawCardsApi.list, OrderDealType.SellerDelivery],
  ['their unit', goodsTypesApi.units, OrderDealType.ServiceDelivery],
])('coins are not sold without knowing %s', async (_what, lost, dealType) => {
  sandbox.override(lost, { code: 1, message: '系统繁忙', times: 1 });
  render(<Host params={{ ...COINS, dealType }} />);
  await settle();
  expect(screen.queryByText('发布')).toBeNull();
  await press('重试');
  expect(screen.getByText('发布')).toBeOnTheScreen();
});

test('a refusal of an optional load is shown once, however often the seller returns', async () => {
  jest.useFakeTimers();
  sandbox.override(sellerSettingsApi.recommendScale, { code: 1, message: '系统繁忙' });
  render(<Host params={COINS} />);
  expect(await awaitedToasts()).toEqual(['系统繁忙']);
  await passTime(5000);
  await leaveAndReturn();
  expect(await awaitedToasts()).toEqual([]);
  expect(sandbox.calls(sellerSettingsApi.recommendScale)).toHaveLength(2);
});

test('an edit opens without cards and insurance, unless its goods use them', async () => {
  const { publications, users } = sandbox.world;
  const stored = granted(publications.stored(users.named('seller'), GOODS.coins));
  const edits = async (terms: EditShop['TradeSeleteItems']) => {
    sandbox.override(publishingApi.editShop, {
      data: { ...stored, TradeSeleteItems: { ...stored.TradeSeleteItems, ...terms } },
    });
    const { unmount } = render(<Host params={{ ...COINS, isEdit: true, shopNo: GOODS.coins }} />);
    await settle();
    const isOpen = screen.queryByText('发布') !== null;
    unmount();
    return isOpen;
  };
  for (const lost of [withdrawCardsApi.list, insuranceApi.configurations])
    sandbox.override(lost, { code: 1, message: '系统繁忙' });
  const plain = { PaymentWay: PaymentWay.Platform, InsureConfigId: null };
  expect(await edits(plain)).toBe(true);
  expect(await edits({ ...plain, PaymentWay: PaymentWay.BankCard })).toBe(false);
  expect(await edits({ ...plain, InsureConfigId: 'bx-30' })).toBe(false);
});

test.each<[string, PublishedKind, string, string, EditShop['GoodsInfo']]>([
  ['coins in store that have run out', 'coins', 'merchant', GOODS.autoSendCoins, { Count: 0 }],
  ['equipment, which holds no coins', 'equipments', 'seller', GOODS.equipment, { SingleCount: 0 }],
])('one press sends an edit of %s', async (_goods, kind, account, shopNo, info) => {
  await sandbox.signIn(account);
  const { publications, users } = sandbox.world;
  const stored = granted(publications.stored(users.named(account), shopNo));
  sandbox.override(publishingApi.editShop, {
    data: { ...stored, GoodsInfo: { ...stored.GoodsInfo, ...info } },
  });
  sandbox.override(preventionTipsApi.question, { data: null });
  render(<Host kind={kind} params={{ ...COINS, dealType: Number(stored.DealType), isEdit: true, shopNo }} />);
  await settle();
  await press('同意');
  await press('发布');
  expect(sandbox.calls(publishingApi.edit)).toHaveLength(1);
});

test('after an edit without an answer, the next press asks first', async () => {
  sandbox.override(preventionTipsApi.question, { data: null });
  sandbox.override(publishingApi.edit, { loseAnswer: true, times: 1 });
  render(<Host params={{ ...COINS, isEdit: true, shopNo: GOODS.coins }} />);
  await settle();
  await press('同意');
  await press('发布');
  await press('发布');
  expectTexts('商品可能已经发布');
  expect(sandbox.calls(publishingApi.edit)).toHaveLength(1);
});

test('a paid deposit reloads the list of published goods', async () => {
  render(<Host params={{ ...COINS, isEdit: true, shopNo: GOODS.coins }} />);
  const refresh = listenTo('NeedRefreshPublishList');
  act(() => appEvents.emit('PayOrderCharged', 'PAY1'));
  expect(refresh).toHaveBeenCalledTimes(1);
  await settle();
});

test('the latest choice of a preset fills the account, and one that is out of date can go', async () => {
  render(<Host params={{ ...COINS, lastId: PRESET_SERVER }} />);
  await settle();
  const release = sandbox.hold(quickPublishApi.detail);
  await press('预设1');
  await press('预设0');
  release();
  await settle();
  expectTexts('已选0');
  expect(screen.getByLabelText('游戏账号')).toHaveProp('value', '');

  await press('预设1');
  expectTexts('已选1');
  expect(screen.getByLabelText('游戏账号')).toHaveProp('value', 'zhufeng88');

  await press('预设2');
  const reload = sandbox.hold(quickPublishApi.list);
  await press('删除');
  expectTexts('已选-1');
  expect(screen.queryByText('预设2')).toBeNull();
  reload();
  await settle();
  expect(sandbox.calls(quickPublishApi.list)).toHaveLength(2);
});

test('a press waits for the account that was just chosen, which leaves alone what was typed since', async () => {
  sandbox.override(preventionTipsApi.question, { data: null });
  render(<Host params={{ ...COINS, lastId: PRESET_SERVER }} />);
  await settle();
  fill('游戏账号', 'feixue99');
  fill('游戏密码', 'Fx#2025');
  await press('填写');
  await press('同意');
  const release = sandbox.hold(quickPublishApi.detail);
  await press('预设1');
  fill('游戏密码', 'Later#1');
  await press('发布');
  expect(sandbox.calls(publishingApi.add)).toEqual([]);
  release();
  await settle();
  const sent = (FldValue: string) => expect.objectContaining({ FldValue });
  const FormInfo = expect.arrayContaining([sent('zhufeng88'), sent('Later#1')]);
  expect(sandbox.calls(publishingApi.add)).toMatchObject([{ body: { GeneraltFormInfo: { FormInfo } } }]);
});

describe('the account that the form was opened with', () => {
  function open() {
    const { presets, users } = sandbox.world;
    const [first] = presets.of(users.named('seller')).filter(({ lastId }) => lastId === PRESET_SERVER);
    render(<Host params={{ ...COINS, lastId: PRESET_SERVER, quickPublishId: first?.quickId }} />);
    return settle();
  }

  test('leaves alone what was typed before it had loaded', async () => {
    jest.useFakeTimers();
    sandbox.override(quickPublishApi.detail, { drop: true, times: 1 });
    await open();
    fill('游戏密码', 'Early#1');
    await passTime(10_000);
    expect(screen.getByLabelText('游戏账号')).toHaveProp('value', 'zhufeng88');
    expect(screen.getByLabelText('游戏密码')).toHaveProp('value', 'Early#1');
  });

  test('is awaited by a press', async () => {
    sandbox.override(preventionTipsApi.question, { data: null });
    const release = sandbox.hold(quickPublishApi.detail);
    await open();
    await press('填写');
    await press('同意');
    await press('发布');
    expect(screen.queryByText(/请填写/)).toBeNull();
    release();
    await settle();
    expect(sandbox.calls(publishingApi.add)).toHaveLength(1);
  });
});

test('a preset whose deletion got no answer is offered no more', async () => {
  render(<Host params={{ ...COINS, lastId: PRESET_SERVER }} />);
  await settle();
  await press('预设2');
  sandbox.override(quickPublishApi.remove, { loseAnswer: true, times: 1 });
  await press('删除');
  await settle();
  expect(screen.queryByText('预设2')).toBeNull();
});

describe('new coins', () => {
  async function fillIn() {
    sandbox.override(preventionTipsApi.question, { data: null });
    render(<Host params={COINS} />);
    await settle();
    fill('游戏账号', 'feixue99');
    fill('游戏密码', 'Fx#2025');
  }

  test('are marked where something is missing, and sent only when all is well', async () => {
    await fillIn();
    fill('游戏密码', '');
    await press('发布');
    expectTexts('0-0 请选择', '1-0 请填写', '1-1 请填写', '请填写');

    await press('填写');
    expect(screen.queryByText('1-0 请填写')).toBeNull();
    fill('游戏密码', 'Fx#2025');
    await press('发布');
    expectTexts('请勾选同意用户服务协议');
    expect(sandbox.calls(publishingApi.add)).toHaveLength(0);
  });

  test('are listed once, for others to buy', async () => {
    await fillIn();
    await press('填写');
    await press('同意');
    await press('发布', 2);
    expect(sandbox.calls(publishingApi.add)).toHaveLength(1);
    expect(sandbox.world.goods.onSale().at(-1)).toMatchObject({
      title: '3万金=10.00元',
      units: { count: 3, name: '万金' },
      attributes: { 交易方式: '邮寄交易' },
    });
  });

  test('are not sent by the press that has corrected how many there are', async () => {
    await fillIn();
    await press('太多');
    fill('件数', '');
    await press('发布');
    // The corrected amounts are marked with all missing entries. The number of pieces is also marked in its row.
    expectTexts('0-0 请选择', '1-0 请确认', '1-1 请填写', '1-2 请确认', '请确认');

    await press('填写');
    await press('同意');
    await press('太多');
    await press('发布');
    expectTexts('1-0 请确认');
    expect(sandbox.calls(publishingApi.add)).toHaveLength(0);
    await press('发布');
    expect(sandbox.calls(publishingApi.add)).toMatchObject([
      { body: { GoodGameCurrencyInfo: { SingleCount: '9999999' } } },
    ]);
  });

  test('are sent as the form shows them, also if that has changed since the press', async () => {
    await fillIn();
    await press('填写');
    await press('同意');
    await press('交押金');
    const pressAndCorrect = async (
      slow: typeof preventionTipsApi.question | typeof quickPublishApi.list | typeof payResultApi.state,
      account: string,
    ) => {
      const release = sandbox.hold(slow);
      await press('发布');
      fill('游戏账号', account);
      release();
      await settle();
    };
    sandbox.override(publishingApi.add, { loseAnswer: true, times: 1 });
    await pressAndCorrect(preventionTipsApi.question, 'tingxue0310');
    // The next attempt first looks up whether that account has been saved as a preset.
    await pressAndCorrect(quickPublishApi.list, 'tingxue0311');
    await press('重新发布');
    // It also looks up whether the deposit has been paid meanwhile.
    fill('游戏密码', 'Fx#2026');
    await pressAndCorrect(payResultApi.state, 'tingxue0312');

    const sent = (FldValue: string) => ({
      body: {
        GeneraltFormInfo: { FormInfo: expect.arrayContaining([expect.objectContaining({ FldValue })]) },
      },
    });
    expect(sandbox.calls(publishingApi.add)).toMatchObject(
      ['tingxue0310', 'tingxue0311', 'tingxue0312'].map(sent),
    );
  });

  test('are not published again after a lost answer until the seller says so', async () => {
    await fillIn();
    await press('填写');
    await press('同意');
    sandbox.override(publishingApi.add, { loseAnswer: true, times: 1 });
    await press('发布');
    await press('发布');
    expect(sandbox.calls(publishingApi.add)).toHaveLength(1);
    await press('重新发布');
    expect(sandbox.calls(publishingApi.add)).toHaveLength(2);
  });

  test.each([
    ['loseAnswer', 'is kept once'],
    ['drop', 'is kept by the next press'],
  ])('whose answer was lost (%s): the account %s', async (fault) => {
    await fillIn();
    await press('填写');
    await press('同意');
    await press('交押金');
    const { presets, users } = sandbox.world;
    const before = presets.of(users.named('seller')).length;
    sandbox.override(publishingApi.add, { [fault]: true, times: 1 });
    await press('发布');
    await press('发布');
    await press('重新发布');
    expect(sandbox.calls(publishingApi.add)).toHaveLength(2);
    expect(presets.of(users.named('seller'))).toHaveLength(before + 1);
  });

  test('are not added again for an unpaid deposit, unless they change or it cannot be paid any more', async () => {
    await fillIn();
    await press('填写');
    await press('同意');
    await press('交押金');
    const added = async () => {
      await press('发布');
      return sandbox.calls(publishingApi.add).length;
    };
    expect(await added()).toBe(1);
    expect(await added()).toBe(1);
    fill('游戏账号', 'tingxue0310');
    sandbox.override(payOrderApi.create, { code: 1, message: '支付参数已失效', times: 2 });
    expect(await added()).toBe(2);
    expect(await added()).toBe(3);
    const keeping = (IsSave: boolean) => ({ body: { GeneraltFormInfo: { IsSave } } });
    expect(sandbox.calls(publishingApi.add)).toMatchObject([true, true, false].map(keeping));
  });

  test('that are listed already are not published again by another press', async () => {
    jest.useFakeTimers();
    await fillIn();
    await press('填写');
    await press('同意');
    sandbox.override(shopDetailApi.get, { code: 1, message: '系统繁忙', times: 1 });
    await press('发布');
    await passTime(1500);
    await press('发布');
    expect(sandbox.calls(publishingApi.add)).toHaveLength(1);
    expect(sandbox.calls(shopDetailApi.get)).toHaveLength(2);
  });

  test('of a frozen seller are refused with the reason', async () => {
    await fillIn();
    await press('填写');
    await press('同意');
    await sandbox.signIn('frozen-seller');
    await press('发布');
    expectTexts('您的账户发布商品功能已被冻结！', '发布的商品与描述不符');
  });
});
