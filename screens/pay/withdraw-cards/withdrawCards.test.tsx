import { act, fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { citicApi } from '#/core/api/newpay/citic';
import { payInfoApi } from '#/core/api/newpay/payInfo';
import { withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { publicConfigApi } from '#/core/api/stainfo/publicConfig';
import { bindingsApi } from '#/core/api/thirdbind/bindings';
import { appEvents } from '#/core/events/appEvents';
import { goBack } from '#/core/navigation/navigate';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { expectTexts, fill } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

beforeEach(() => jest.useFakeTimers());

async function press(name: string | RegExp, role: 'button' | 'link' | 'radio' = 'button') {
  fireEvent.press(screen.getByRole(role, { name }));
  await passTime(750);
}

const openList = (account: string) => renderApp({ account, route: 'BankCardManage' });
const openForm = (account: string) => renderApp({ account, route: 'AddBankCard', params: { token: 'old' } });

async function addAlipay(account: string) {
  fill('开户账号', account);
  fill('确认账号', account);
  await press('确定添加');
}

describe('the list', () => {
  test('an Alipay account is made the default, and deleted', async () => {
    await openList('buyer');
    await press(/^支付宝/);
    await press('设为默认');
    expect(screen.getByText('默认支付宝切换成功！')).toBeOnTheScreen();

    await press(/^支付宝/);
    await press('删除');
    expect(screen.getByTestId('in-question')).toHaveTextContent('支付宝 13800000001');
    await press('确定');
    expect(screen.getByText('支付宝删除成功!')).toBeOnTheScreen();
    expect(screen.queryByText('支付宝')).toBeNull();
  });

  test('a deletion and an addition show, also when their answers are lost', async () => {
    const app = await openList('buyer');
    sandbox.override(withdrawCardsApi.remove, { loseAnswer: true, times: 1 });
    await press(/^支付宝/);
    await press('删除');
    await press('确定');
    expect(screen.queryByText('支付宝')).toBeNull();

    await press('添加银行卡');
    await press('支付密码');
    fill('支付密码', '258369');
    await press('下一步');
    sandbox.override(withdrawCardsApi.addAlipay, { loseAnswer: true, times: 1 });
    await addAlipay('lin@mail.test');
    await press('返回');
    await app.expectRoute('BankCardManage');
    expect(screen.getByText('lin@mail.test')).toBeOnTheScreen();
  });

  test('twenty cards leave no add row', async () => {
    await openList('barred');
    expect(screen.getAllByText('中国工商银行')).toHaveLength(20);
    expect(screen.queryByText('添加银行卡')).toBeNull();
  });

  test.each([
    ['waiting', 'RealNameCompleted'],
    ['merchant', 'BindCardChooseWay'],
  ] as const)('the add row takes %s to %s', async (account, route) => {
    const app = await openList(account);
    await press('添加银行卡');
    await app.expectRoute(route);
  });

  test('another user type is told to use a computer', async () => {
    const app = await openList('frozen-seller');
    await press('添加银行卡');
    expectTexts('因身份变更，暂时只支持PC端绑定新的银行卡');
    await app.expectRoute('BankCardManage');
  });
});

describe('the ways', () => {
  test.each([
    ['buyer', '4', ['支付密码', '邮箱验证码']],
    ['newcomer', '3', []],
  ])('what %s has set is offered, whatever scene %s lists', async (account, AppId, ways) => {
    sandbox.override(verifyWaysApi.list, { data: [] });
    await renderApp({ account, route: 'BindCardChooseWay' });
    expect(screen.queryAllByText(/^(支付密码|..验证码)$/).map((text) => text.props.children)).toEqual(ways);
    expect(sandbox.calls(verifyWaysApi.list)[0]?.query).toEqual({ AppId });
  });

  test.each([
    ['a login', () => act(async () => appEvents.emit('UserLoginSuccessNoti'))],
    ['the user', () => press('重新加载')],
  ])('%s loads those again that got no answer', async (_, askAgain) => {
    for (const endpoint of [payInfoApi.hasPayPassword, bindingsApi.isBound]) {
      sandbox.override(endpoint, { drop: true, times: 1 });
    }
    await renderApp({ account: 'buyer', route: 'BindCardChooseWay' });
    expect(screen.queryByText('支付密码')).toBeNull();
    await askAgain();
    await settle();
    expectTexts('支付密码', '邮箱验证码');
  });

  test('the arrow of the check opens the list when the user came from elsewhere', async () => {
    const app = await renderApp({ account: 'buyer', route: 'BindCardChooseWay' });
    await press(/^邮箱验证码/);
    await app.expectRoute('BindCardIdentityVerify', {
      verifyWay: 'ByEmail',
      content: 'li****@mail.velmora.test',
    });
    await press('返回');
    expect(app.routeNames()).toEqual(['Tabbar', 'BankCardManage']);
  });
});

test("a user who comes back from the form finds the code's field empty, as a code works only once", async () => {
  const app = await renderApp({ account: 'buyer', route: 'BindCardChooseWay' });
  await press(/^邮箱验证码/);
  await press('发送验证码');
  fill('邮箱验证码', sandbox.world.inbox.all().at(-1)?.code ?? '');
  await press('下一步');
  await app.expectRoute('AddBankCard');
  act(goBack);
  await settle();
  expect(screen.getByLabelText('邮箱验证码')).toHaveDisplayValue('');
});

describe('the form', () => {
  test('the pay password lets an Alipay account be added, as it was typed', async () => {
    const app = await openList('buyer');
    await press('添加银行卡');
    await press('支付密码');
    fill('支付密码', '258369');
    await press('下一步');
    await addAlipay('a&b#c@mail.test');

    expect(app.routeNames()).toEqual(['Tabbar', 'BankCardManage']);
    expect(screen.getByText('a&b#c@mail.test')).toBeOnTheScreen();
  });

  test.each([
    ['is found by the next press', '6222021234567890', 'BankCardManage', 1],
    ['is not taken for one that was there before', '6214020000003308', 'AddBankCard', 2],
  ] as const)('a card whose answer was lost %s', async (_, account, next, requests) => {
    const { users, withdrawCards } = sandbox.world;
    const token = withdrawCards.issueToken(users.named('buyer'));
    const app = await renderApp({ account: 'buyer', route: 'AddBankCard', params: { token } });
    await press('银行卡', 'radio');
    fill('开户账号', account);
    fill('银行预留手机', '13800000000');
    fireEvent.press(screen.getByRole('checkbox'));
    sandbox.override(withdrawCardsApi.addBank, { loseAnswer: true, times: 1 });
    await press('确定添加');
    await app.expectRoute('AddBankCard');
    await passTime(1500);
    await press('确定添加');
    await app.expectRoute(next);
    expect(sandbox.calls(withdrawCardsApi.addBank)).toHaveLength(requests);
  });

  test('an expired token keeps the form; another kind empties it', async () => {
    await openForm('buyer');
    await addAlipay('lin@mail.test');
    expect(screen.getByText('身份验证失效！需要重新验证')).toBeOnTheScreen();
    expect(screen.getByLabelText('开户账号')).toHaveDisplayValue('lin@mail.test');

    await press('银行卡', 'radio');
    expect(screen.getByLabelText('开户账号')).toHaveDisplayValue('');
    expect(screen.getByRole('button', { name: '确定添加' })).toBeDisabled();
  });

  test('pasted numbers of a bank card and its phone lose their blanks', async () => {
    await openForm('buyer');
    await press('银行卡', 'radio');
    fill('开户账号', '6222 0212 3456 7890');
    fill('银行预留手机', '138 0000 0000');
    expect(screen.getByLabelText('开户账号')).toHaveDisplayValue('6222021234567890');
    expect(screen.getByLabelText('银行预留手机')).toHaveDisplayValue('13800000000');
  });

  test("the agreement opens at this platform's address", async () => {
    const app = await openForm('buyer');
    await press('银行卡', 'radio');
    await press('《用户授权协议》', 'link');
    await app.expectRoute('webView', { title: '用户授权协议' });
    expect(sandbox.calls(publicConfigApi.get).at(-1)?.query).toEqual({
      pubConfigKeys: Platform.OS === 'ios' ? 'www_iosproapi' : 'www_mobileproapi',
    });
  });

  test.each([
    ['bound', { data: true }, 1],
    ['refused', { code: 1 }, 1],
    ['unanswered', { drop: true }, 0],
  ] as const)('with the CITIC question %s only Alipay is offered', async (_, reply, bankLists) => {
    sandbox.override(citicApi.isBound, reply);
    await openForm('buyer');
    await addAlipay('lin@mail.test');
    expect(screen.getAllByRole('radio')).toHaveLength(1);
    expect(sandbox.calls(withdrawCardsApi.banks)).toHaveLength(bankLists);
    expect(sandbox.calls(withdrawCardsApi.addAlipay)[0]?.query).toMatchObject({ bankId: '12' });
  });

  test.each([
    ['waiting', 'RealNameCompleted'],
    ['failed', 'RealNameChooseWay'],
  ] as const)('%s is sent on to %s', async (account, route) => {
    const app = await renderApp({ account });
    await app.navigate('AddBankCard', { token: 'old' });
    await app.expectRoute(route);
  });
});
