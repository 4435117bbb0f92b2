/*
 * Runs the reward screens in the whole app against the sandbox: diamonds, red packets, gift codes,
 * prizes and gift exchanges. A test usually sets up an answer, acts on the screen, and then checks
 * texts, routes and the calls that the sandbox recorded. An override with `times` serves that many
 * calls and has to be set before the action that makes them. `hold` keeps an answer back until the
 * returned function is called, which opens a gap for a second press or a change of tab.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FieldType } from '#/core/api/form/codes';
import { generalFormApi } from '#/core/api/form/generalForm';
import { cdKeysApi } from '#/core/api/gift/cdKeys';
import { presentsApi } from '#/core/api/gift/presents';
import { memberRedPacketsApi, RedPacketState } from '#/core/api/hb/memberRedPackets';
import { sessionApi } from '#/core/api/login/session';
import { drawsApi } from '#/core/api/luckydraw/draws';
import { receiverInfoApi } from '#/core/api/luckydraw/receiverInfo';
import { diamondsApi } from '#/core/api/newpay/diamonds';
import { userContactApi } from '#/core/api/newuser/userContact';
import { orderRedPacketsApi } from '#/core/api/order/redPackets';
import { appEvents } from '#/core/events/appEvents';
import { goBack } from '#/core/navigation/navigate';
import { render } from '#/testing/render';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import type { Target } from '#/testing/steering';
import { button, choose, expectTexts, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { RowInputTextView } from './prize-receiver/RowInputTextView';

// The helpers that let time pass need the faked clock, so it is installed before a test opens a
// screen.
beforeEach(() => jest.useFakeTimers());

/** The calls that were answered, without those refused with 4001 before there was a child token. */
const answered = (target: Target) => sandbox.calls(target).filter(({ code }) => code !== 4001);
/**
 * The values arrive as texts, so a page number is compared as '1'.
 */
const queries = (target: Target) => answered(target).map(({ query }) => query);

/**
 * Imitates a fling to the end of a list. The events are fired on the text of a row and find the
 * list's handlers further up the tree; the start of the scrolling comes before the end is reached.
 */
async function flingPast(text: string) {
  const [row] = screen.getAllByText(text);
  // `getAllByText` throws if nothing matches, so this return is there for the type.
  if (!row) return;
  fireEvent(row, 'momentumScrollBegin');
  fireEvent(row, 'endReached');
  await passTime(250);
}

describe('diamonds', () => {
  const open = (account = 'buyer') => renderApp({ account, route: 'DiamondExchange' });

  test('a typed amount drops the preset, nothing cannot be bought, and the wallet resets the choice', async () => {
    await open();
    // There is a preset of 10 as well, so it is the typing that drops the choice and not a
    // differing amount.
    fill('钻石数量', '10');
    expect(screen.queryByRole('radio', { checked: true })).toBeNull();
    await press('清除');
    expect(screen.getByText('¥0.00')).toBeOnTheScreen();
    expect(button('立即兑换')).toBeDisabled();
    await choose('radio', '500钻石');
    expect(screen.getByText('¥500.00')).toBeOnTheScreen();

    // The event changes state from outside a press, hence the `act`.
    act(() => appEvents.emit('DiamondExchange'));
    expect(screen.getByRole('radio', { name: '10钻石' })).toBeChecked();
  });

  test('a slow answer makes one pay order, however often the button is pressed', async () => {
    const app = await open();
    // The leading zero must be gone in the order, which is sent with 12.
    fill('钻石数量', '012');
    const release = sandbox.hold(diamondsApi.buy);
    await press('立即兑换');
    // The first order is still held after this time, so the second press meets a running order and
    // not just a quick repetition.
    await passTime(3500);
    await press('立即兑换');
    release();
    await settle();

    expect(queries(diamondsApi.buy)).toEqual([
      { Number: '12', isWap: 'false', ReturnUrl: 'veltrade://MyWallet' },
    ]);
    await app.expectRoute('CashDesk', { isFinish: true, title: '我的钱包', isDismiss: false });
  });

  test('a refusal says why and can be retried; an answer after leaving opens no cashier', async () => {
    const app = await open();
    sandbox.override(diamondsApi.buy, { code: 1, message: '系统繁忙', times: 1 });
    await press('立即兑换');
    await passTime(500);
    expect(screen.getByText('系统繁忙')).toBeOnTheScreen();
    await passTime(2000);

    // The first attempt was refused; this one is held, so that its answer comes after the screen
    // has been left.
    const release = sandbox.hold(diamondsApi.buy);
    await press('立即兑换');
    act(goBack);
    release();
    await settle();
    expect(answered(diamondsApi.buy)).toHaveLength(2);
    // Only the screen below is left, so the late answer has pushed no cashier.
    expect(app.routes()).toHaveLength(1);
  });

  test.each([
    ['failed', 'RealNameChooseWay'],
    ['waiting', 'RealNameCompleted'],
  ] as const)('a %s verification leads to %s', async (account, route) => {
    const app = await open(account);
    await press('立即兑换');
    await app.expectRoute(route);
    // All calls are counted here and not just the answered ones, so even a refused attempt to buy
    // would show.
    expect(sandbox.calls(diamondsApi.buy)).toHaveLength(0);
  });
});

describe('red packets', () => {
  const open = () => renderApp({ account: 'buyer', route: 'MyRedPacket' });

  test('a page that failed is asked again, one without its conditions shows, and the last ends the list', async () => {
    await open();
    const busy = { code: 1, message: '系统繁忙', times: 1 };
    sandbox.override(memberRedPacketsApi.list, busy);
    sandbox.override(orderRedPacketsApi.getUserRedEnvelopeCondition, busy);
    // The first fling gets a refused page 2 and the second asks for it again, this time without
    // its conditions. The third loads page 3, and the fourth asks for nothing.
    for (let fling = 0; fling < 4; fling++) await flingPast('全场通用红包');
    expect(queries(memberRedPacketsApi.list).map(({ PageIndex }) => PageIndex)).toEqual(['1', '2', '2', '3']);
    expect(screen.getByText('没有更多了')).toBeOnTheScreen();
  });

  test('conditions that a later tab has overtaken are dropped', async () => {
    await open();
    // The packets of the expired tab arrive, but its load hangs on the conditions while the next
    // tab is chosen.
    const release = sandbox.hold(orderRedPacketsApi.getUserRedEnvelopeCondition);
    await choose('tab', '已过期');
    await choose('tab', '可用红包');
    release();
    await settle();
    expect(screen.getAllByText('未使用')).toHaveLength(4);
    // Only expired packets have this button, so none of the overtaken rows got into the list.
    expect(screen.queryByText('删除')).toBeNull();
  });

  test("a packet never shows another's conditions", async () => {
    sandbox.override(memberRedPacketsApi.list, { data: { PageResult: [{ Id: '1' }, { Id: '2' }] } });
    // The second entry belongs to packet 3, although packet 2 stands at that position.
    sandbox.override(orderRedPacketsApi.getUserRedEnvelopeCondition, {
      data: ['1', '3'].map((UserRedPacketId) => ({ UserRedPacketId, Conditions: ['全品类'] })),
    });
    await open();
    await press('适用部分游戏商品');
    expect(screen.getByText('适用范围')).toBeOnTheScreen();
    // The panel of packet 2 is open but holds no condition; the text shows up once packet 1 is
    // unfolded.
    expect(screen.queryByText('全品类')).toBeNull();
    await press('适用所有游戏商品');
    expect(screen.getByText('全品类')).toBeOnTheScreen();
  });

  test('a press deletes the packet on which it began, and once, though the list moves up meanwhile', async () => {
    // Prepares the answer to a single load of the list, with expired packets because these can be
    // deleted.
    const list = (...ids: string[]) =>
      sandbox.override(memberRedPacketsApi.list, {
        data: { PageResult: ids.map((Id) => ({ Id, State: RedPacketState.Expired })) },
        times: 1,
      });
    list('1', '2', '3');
    sandbox.override(memberRedPacketsApi.remove, { data: true });
    await open();
    // Both buttons are looked up before anything is deleted, so the later presses go to the same
    // elements even when the rows have moved up.
    const [first, second] = screen.getAllByRole('button', { name: '删除' }) as [never, never];
    list('2', '3');
    const release = sandbox.hold(memberRedPacketsApi.list);
    const touch = async (pressed: never) => {
      fireEvent.press(pressed);
      await settle();
    };
    await touch(first);
    // A repeated press on the deleted packet must not reach the one that takes its place.
    await touch(first);
    // The second packet is deleted while the list still reloads, and the answer to that still contains it.
    sandbox.override(memberRedPacketsApi.list, { drop: true, times: 1 });
    await touch(second);
    release();
    await settle();
    expect(queries(memberRedPacketsApi.remove)).toEqual([{ Id: '1' }, { Id: '2' }]);
    // Packet 3 is left: the held answer still brings packet 2, which must not come back.
    expect(screen.getAllByRole('button', { name: '删除' })).toHaveLength(1);
  });
});

test('a blank code is not sent, and one that was not redeemed stays', async () => {
  await renderApp({ account: 'buyer', route: 'CdkExchange' });
  fill('兑换码', '  ');
  await press('确定兑换');
  expect(screen.getByText('CDKEY不能为空')).toBeOnTheScreen();

  // Lets time pass after the rejected press, before the next one is made.
  await passTime(1000);
  sandbox.override(cdKeysApi.redeem, { data: false });
  fill('兑换码', ' A&b ');
  await press('确定兑换');
  await press('确定兑换');
  // The code is sent as typed, with its spaces and the ampersand, and the second press adds no
  // call.
  expect(queries(cdKeysApi.redeem)).toEqual([{ cdkey: ' A&b ' }]);
  // `false` is an answer, but not a redemption: no success is announced and the input keeps the
  // code.
  expect(screen.queryByText('兑换成功')).toBeNull();
  expect(screen.getByDisplayValue(' A&b ')).toBeOnTheScreen();
});

async function redeem(code: string | undefined) {
  fill('兑换码', code ?? '');
  await press('确定兑换');
  await passTime(1000);
}

test('a code whose redemption got no answer is found among the own ones, once', async () => {
  await renderApp({ account: 'buyer', route: 'CdkExchange' });
  // The service redeems the code but its answer is lost, so the app cannot know the result of the
  // first attempt.
  sandbox.override(cdKeysApi.redeem, { loseAnswer: true, times: 1 });
  await redeem('VELMORA2025');
  expect(screen.queryByText('兑换成功')).toBeNull();
  await redeem('VELMORA2025');
  expect(screen.getByText('兑换成功')).toBeOnTheScreen();
  // The lost redemption has been accounted for by now, so a third attempt is refused like that of
  // a used code.
  await redeem('VELMORA2025');
  expect(screen.getByText('该兑换码已被使用')).toBeOnTheScreen();
});

test('a code from another day is not taken for the one whose redemption got no answer', async () => {
  await renderApp({ account: 'buyer', route: 'CdkExchange' });
  sandbox.override(cdKeysApi.redeem, { loseAnswer: true, times: 1 });
  await redeem('VELMORA2025');
  // Skips the first entry and takes another code that the same user has redeemed before.
  const [, older] = sandbox.world.giftCodes.redeemedBy(sandbox.world.users.named('buyer'));
  await redeem(older?.code);
  expect(screen.getByText('该兑换码已被使用')).toBeOnTheScreen();
});

test('a code that never reached the service, for want of a session, is simply sent again', async () => {
  await renderApp({ account: 'buyer', route: 'CdkExchange' });
  // Without a child token the redemption is not sent at all, which differs from an answer that got
  // lost.
  sandbox.override(sessionApi.getChildToken, { drop: true, times: 1 });
  fill('兑换码', 'VELMORA2025');
  await press('确定兑换');
  await passTime(1000);
  await press('确定兑换');
  expect(screen.getByText('兑换成功')).toBeOnTheScreen();
  // The redeemed codes were not searched, since nothing had been sent that could be among them.
  expect(queries(cdKeysApi.redeemed)).toEqual([]);
});

test('redeemed codes are paged to their end', async () => {
  await renderApp({ account: 'buyer', route: 'CdkExchangeList' });
  // Opening loads page 1 and two flings load pages 2 and 3; the third finds the list ended and
  // adds no call.
  for (let fling = 0; fling < 3; fling++) await flingPast('新手成长礼包');
  expect(queries(cdKeysApi.redeemed)).toEqual(
    ['1', '2', '3'].map((PageIndex) => ({
      PageIndex,
      PageSize: '20',
      State: '9',
      StartDate: '',
      EndDate: '',
      Keyword: '',
    })),
  );
  expectTexts('没有更多了');
});

test('a prize that awaits shipment says so only in its detail', async () => {
  // The override changes the list alone; the detail page gets its name and state from the
  // sandbox's own answer.
  const PageResult = [{ Id: '91498', ExchangeState: 5, Properties: '积分' }];
  sandbox.override(drawsApi.list, { data: { PageResult, TotalRecord: 1 } });
  await renderApp({ account: 'buyer', route: 'WinningRecords' });
  expect(screen.queryByText(/等待发货|收货信息/)).toBeNull();
  await press('查看详情');
  expectTexts('典藏时装礼盒', '等待发货');
});

describe("a prize's receiver information", () => {
  // The name doubles as the id, so the bodies checked below can be read by field name.
  const field = (FldName: string, FldType: FieldType, IsRequired = 1) => ({
    FldGuid: FldName,
    FldName,
    FldType,
    IsRequired,
  });
  // Not required, so it may be sent with an empty value.
  const ACCOUNT = field('账号', FieldType.VisibleAscii, 0);
  const CONTACT = [field('电话', FieldType.Mobile), field('QQ', FieldType.Choice)];

  async function open(receiving: Parameters<typeof sandbox.override<typeof generalFormApi.get>>[1]) {
    // Both overrides are for the same call and are used up in this order: the first answers for
    // the receiving fields, the second for the contact fields.
    sandbox.override(generalFormApi.get, { ...receiving, times: 1 });
    sandbox.override(generalFormApi.get, { data: CONTACT, times: 1 });
    sandbox.override(userContactApi.get, { data: { PhoneNum: '13900000000', QQ: '10001' } });
    const app = await renderApp({ account: 'buyer', route: 'WinningRecords' });
    // The tab is left on 1, so a reload after the submit has to ask for state 1 again.
    await choose('tab', '处理中');
    await press('完善收货信息');
    return app;
  }

  test('a prefilled form is sent as it stands, once, and its tab is loaded again', async () => {
    const app = await open({ data: [ACCOUNT] });
    // The prize's name can be edited, but is not sent.
    fill('中奖名称', '宝剑');
    expect(screen.getByDisplayValue('宝剑')).toBeOnTheScreen();
    // The second press falls while the first submit is still unanswered.
    const release = sandbox.hold(receiverInfoApi.add);
    await press('提交');
    await press('提交');
    release();
    await settle();

    expect(answered(receiverInfoApi.add).map(({ body }) => body)).toEqual([
      {
        Id: '91500',
        Receiving: [{ FldId: '账号', FldValue: '' }],
        Contact: [
          { FldId: '电话', FldValue: '13900000000' },
          { FldId: 'QQ', FldValue: '10001' },
        ],
      },
    ]);
    await app.expectRoute('WinningRecords');
    expect(queries(drawsApi.list).map(({ ExchangeState }) => ExchangeState)).toEqual(['0', '1', '1']);
  });

  test('a late prefill leaves what was typed', async () => {
    // Holds the contact data back so that the typing comes before the prefill.
    const release = sandbox.hold(userContactApi.get);
    await open({ data: [] });
    fill('电话', '137');
    expect(button('提交')).toBeDisabled();
    release();
    await settle();
    expect(screen.getByDisplayValue('137')).toBeOnTheScreen();
    // The prefill still reaches the field that was left empty.
    expect(screen.getByDisplayValue('10001')).toBeOnTheScreen();
    expect(button('提交')).toBeEnabled();
  });

  test('a faulty account text is not sent, and a failed submit can be repeated', async () => {
    const app = await open({ data: [ACCOUNT] });
    // The space is what makes this text faulty; `ab` is accepted below.
    fill('账号', 'a b');
    await press('提交');
    expect(screen.getByText('账号文本未正确填写')).toBeOnTheScreen();
    expect(sandbox.calls(receiverInfoApi.add)).toHaveLength(0);

    fill('账号', 'ab');
    sandbox.override(receiverInfoApi.add, { drop: true, times: 1 });
    await press('提交');
    // The dropped submit leaves the form open with its input, so the same press can be repeated.
    await app.expectRoute('AddReceipts');
    await press('提交');
    await app.expectRoute('WinningRecords');
  });

  test('nothing can be sent until a failed form has been loaded', async () => {
    await open({ code: 1, message: '系统繁忙' });
    expect(button('提交')).toBeDisabled();
    const job = {
      ...field('职业', FieldType.Choice),
      MFldDesc: 'a|b|c|d|e|f|g|h|i|j',
      MDescribeInfo: '以转职后为准',
    };
    sandbox.override(generalFormApi.get, { data: [job] });
    await press('重新加载');
    // The form is there now, but its required choice has not been made.
    expect(button('提交')).toBeDisabled();

    // The last of the ten options is picked from the longer list that this opens.
    await press('选择其他>');
    expect(screen.getByText('以转职后为准')).toBeOnTheScreen();
    await choose('radio', 'j');
    await passTime(500);
    // The contact fields were prefilled, so the choice was all that was missing.
    expect(button('提交')).toBeEnabled();
  });

  test('the input row clears itself and says so', async () => {
    const onChangeText = jest.fn();
    // The given `userInput` stays the same throughout, so the text can only vanish because the row
    // keeps its own.
    await render(<RowInputTextView title="名称" userInput="宝剑" onChangeText={onChangeText} />);
    await press('清除');
    expect(onChangeText).toHaveBeenCalledWith('');
    expect(screen.queryByDisplayValue('宝剑')).toBeNull();
  });
});

test('the list of gift exchanges keeps quiet about a refused page, and asks for it again', async () => {
  await renderApp({ account: 'buyer', route: 'MyRedeemedGiftsContainer' });
  expect(screen.getAllByText('3600积分')[0]).toBeOnTheScreen();
  sandbox.override(presentsApi.list, { code: 1, message: '系统繁忙', times: 1 });
  await flingPast('等待发货');
  expect(screen.queryByText('系统繁忙')).toBeNull();
  await flingPast('等待发货');
  // Page 2 appears twice, once refused and once repeated; the refusal neither showed its message
  // nor moved the list on.
  expect(queries(presentsApi.list).map(({ State, PageIndex }) => [State, PageIndex])).toEqual([
    ['0', '1'],
    ['0', '2'],
    ['0', '2'],
  ]);
});
