/*
 * Runs the ordinary order screen against the sandbox and makes its side requests fail. One test
 * drops a request at the first load and expects the offer once the app returns to the foreground.
 * The other checks that text entered in the collection form survives switching off and on while
 * form requests fail.
 */
import { act, screen } from '@testing-library/react-native';
import { insuranceApi } from '#/core/api/bx/insurance';
import { generalFormApi } from '#/core/api/form/generalForm';
import { feesApi } from '#/core/api/order/fees';
import { appState } from '#/core/platform/appState';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { leaveAndReturn } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, fill } from '#/testing/steps';
import { passTime } from '#/testing/time';

// Insurance and collection each depend on two requests, so every row drops a different one: losing
// either is enough to hide the offer.
test.each([
  ['insurance', insuranceApi.premiumRules, 'checkbox', /^30天服务期/],
  ['insurance', insuranceApi.configurations, 'checkbox', /^30天服务期/],
  ['collection', feesApi.isCollection, 'switch', '客服代收'],
  ['collection', feesApi.collectionRule, 'switch', '客服代收'],
] as const)(
  '%s that could not be asked about is offered once the app is back',
  async (_, request, role, name) => {
    jest.useFakeTimers();
    // Only the first attempt is dropped, so a second one can succeed.
    sandbox.override(request, { drop: true, times: 1 });
    await renderApp({
      account: 'buyer',
      route: 'OrdinaryOrderSure',
      params: { shopNumber: GOODS.coins, goodsVersion: 1 },
    });
    await passTime(500);
    expect(screen.queryByRole(role, { name })).toBeNull();

    // Nothing is pressed between the two checks; the return from the background alone has to bring
    // the offer back.
    act(() => appState.set('background'));
    act(() => appState.set('active'));
    await passTime(500);
    expect(screen.getByRole(role, { name })).toBeOnTheScreen();
  },
);

test('what was entered for the collection outlasts its switch, and a service that fails meanwhile', async () => {
  const params = { shopNumber: GOODS.coins, goodsVersion: 1 };
  await renderApp({ account: 'buyer', route: 'OrdinaryOrderSure', params });
  await choose('switch', '客服代收');
  fill('收货角色', '听雪');
  await choose('switch', '客服代收');
  // Without `times`, form requests keep failing from here on. The role expected at the end can
  // therefore come only from what the form kept, not from a fresh load.
  sandbox.override(generalFormApi.get, { drop: true });
  await choose('switch', '客服代收');
  await leaveAndReturn();
  expect(screen.getByLabelText('收货角色')).toHaveDisplayValue('听雪');
});
