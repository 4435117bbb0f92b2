/*
 * Checks how the funds row behaves when the seller picks a bank card before the cards are there.
 * The host builds a real coin form and gives the row a mock watcher, so each test can await the
 * promise that the row hands over for its latest choice. Failed and held replies of the card list
 * set up the timing, and the watched result tells whether the money can go to the chosen place.
 */
import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Button } from '#/components/controls/Button';
import { usePublishForm } from '#/components/form/publish/usePublishForm';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { OrderDealType } from '#/core/api/order/codes';
import { UploadWatch } from '#/core/uploads/uploadWatch';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { choiceOf } from '#/testing/publishing';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { choose, press } from '#/testing/steps';
import { settle } from '#/testing/time';
import { FundsRow } from './FundsRow';

const COINS = choiceOf(GAMES.flagship, '剑啸九天', GoodsTypeProperty.Coins, OrderDealType.ServiceDelivery);

/** What a press on 确认发布 waits for. */
const watch = jest.fn<void, [Promise<boolean>]>();

/**
 * The form lives here, outside the part that folds, so the draft outlasts the row when 更多 unmounts
 * it.
 */
function Host() {
  const form = usePublishForm({ kind: 'coins', params: COINS });
  const [isFolded, setFolded] = useState(false);
  return (
    form.status === 'ready' && (
      <UploadWatch value={watch}>
        <Button label="更多" onPress={() => setFolded(!isFolded)} />
        {!isFolded && <FundsRow form={form} />}
      </UploadWatch>
    )
  );
}

test('a seller whose cards have not loaded is not told that there are none', async () => {
  await sandbox.signIn('seller');
  sandbox.override(withdrawCardsApi.list, { code: 1, message: '系统繁忙', times: 2 });
  render(<Host />);
  await settle();

  await choose('radio', '我的银行卡');
  expect(screen.queryByText('您还没有设置默认银行卡')).toBeNull();
  // The watched promise gives false because the list failed again, which is not the same as an
  // empty list, so no alert appears.
  expect(await watch.mock.lastCall?.[0]).toBe(false);
  await press('资金到账');
  await choose('radio', '我的银行卡');
  expect(screen.queryByText('您还没有设置默认银行卡')).toBeNull();
  expect(screen.getByText(/^\S*银行 /)).toBeOnTheScreen();
  expect(await watch.mock.lastCall?.[0]).toBe(true);
});

test('a card that is chosen while the cards load stays chosen, also once the row is folded away', async () => {
  await sandbox.signIn('seller');
  sandbox.override(withdrawCardsApi.list, { code: 1, message: '系统繁忙', times: 1 });
  render(<Host />);
  await settle();
  // Keeps the second request open, so that the row is folded away while its choice is still
  // waiting for the cards.
  const release = sandbox.hold(withdrawCardsApi.list);
  await choose('radio', '我的银行卡');
  await press('更多');
  await act(async () => release());
  await settle();
  expect(await watch.mock.lastCall?.[0]).toBe(true);
  await press('更多');
  expect(screen.getByText(/^\S*银行 /)).toBeOnTheScreen();
});
