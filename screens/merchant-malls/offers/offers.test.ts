import { MerchantType, merchantInfoApi } from '#/core/api/merchant/merchantInfo';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { gameInfoOf, goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { sandbox } from '#/testing/sandbox';
import { shownToasts } from '#/testing/toasts';
import { mayTrade } from './mayTrade';
import { nameCouponOffer, nameMallOffer, nameReceivingOffer } from './names';
import { unitsPerYuanOf, yuanPerUnitOf } from './prices';

const { flagship, noRoute } = GAMES;

test('each list names an offer by rules of its own', () => {
  const onServer = gameInfoOf(nodeNamed(flagship, '剑啸九天').Id, goodsTypeNamed(flagship, '上品灵石').Id);
  const everywhere = gameInfoOf(noRoute.Id, goodsTypeNamed(noRoute, '点券').Id);
  const route = { GameTitle: '电信一区/剑啸九天/灵石/上品灵石', GameQuFuName: '苍穹剑歌/电信一区/剑啸九天' };
  expect(nameReceivingOffer(onServer)).toEqual({
    ...route,
    GameGoodsName: '灵石/上品灵石',
    GameId: flagship.Id,
    Icon: `https:${flagship.Icon}`,
  });
  expect(nameMallOffer(onServer)).toMatchObject(route);

  const all = { GameTitle: '点券', GameQuFuName: '荒野方舟纪/全区全服' };
  expect(nameReceivingOffer(everywhere)).toMatchObject(all);
  expect(nameMallOffer(everywhere)).toMatchObject({ ...all, GameQuFuName: '荒野方舟纪' });
  expect(nameCouponOffer(everywhere)).toMatchObject(all);
  expect(nameCouponOffer({})).toMatchObject({ GameTitle: '', GameQuFuName: '', Icon: '' });
});

test('a price is cut after four decimals, both ways round', () => {
  const texts = (offer: Parameters<typeof unitsPerYuanOf>[0]) => [
    unitsPerYuanOf(offer),
    yuanPerUnitOf(offer),
  ];
  expect(texts({ SingleUnitPrice: 3 })).toEqual(['3.0000', '0.3333']);
  expect(texts({ SingleUnitPrice: 1.5 })).toEqual(['1.5000', '0.6666']);
  const byUnit = { SingleUnitPrice: 0, UnitPriceByMoney: 20_000, UnitPrice: 0.00005 };
  expect(texts(byUnit)).toEqual(['20000.0000', '0.0000']);
});

test.each([
  ['open', { OpenStatus: 1 }, true],
  ['resting', { OpenStatus: 2 }, true],
  ['suspended', { OpenStatus: 0 }, false],
])('whether a merchant who is %s may trade (%j): %s', async (_state, data, expected) => {
  await sandbox.signIn('merchant');
  sandbox.override(merchantInfoApi.get, { data });
  expect(await mayTrade(MerchantType.Receiving)).toBe(expected);
  expect(shownToasts()).toEqual(expected ? [] : ['您没有商家权限或暂停营业中！']);
  expect(sandbox.calls(merchantInfoApi.get)).toMatchObject([{ query: { MerchantType: '8' } }]);
});
