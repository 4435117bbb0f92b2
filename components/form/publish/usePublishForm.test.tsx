import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Button } from '#/components/controls/Button';
import { FormRows } from '#/components/form/FormRows';
import { publishingApi } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import type { PublishRouteParams } from '#/core/navigation/params/sell';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { press } from '#/testing/steps';
import { settle } from '#/testing/time';
import { usePublishDraft } from './draftStore';
import { usePublishForm } from './usePublishForm';

const COINS: PublishRouteParams = {
  dealType: OrderDealType.ServiceDelivery,
  gameId: GAMES.flagship.Id,
  lastId: nodeNamed(GAMES.flagship, '剑啸九天').Id,
  goodsTypeId: goodsTypeNamed(GAMES.flagship, '游戏币').Id,
};

/** The least of a publish screen. */
function Host({ params }: { params: PublishRouteParams }) {
  const form = usePublishForm({ kind: 'coins', params });
  const price = usePublishDraft(form, ({ draft }) => draft.price);
  if (form.status === 'failed') return <Button label="重试" onPress={form.retry} />;
  if (form.status === 'loading') return null;
  return (
    <>
      <Text>{`${form.unitName} ${price}`}</Text>
      <FormRows form={form.account} />
    </>
  );
}

beforeEach(() => sandbox.signIn('seller'));

test('an edit starts with all that the goods hold, once it has been loaded', async () => {
  sandbox.override(publishingApi.editShop, { code: 1, message: '系统繁忙', times: 1 });
  render(<Host params={{ ...COINS, isEdit: true, shopNo: GOODS.coins }} />);
  await settle();
  expect(screen.queryByText('游戏账号')).toBeNull();

  await press('重试');
  await settle();
  expect(screen.getByText('万金 100.00')).toBeOnTheScreen();
  expect(screen.getByLabelText('游戏账号')).toHaveProp('value', 'xinghe0612');
});
