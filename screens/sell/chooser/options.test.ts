import { dealTypesApi } from '#/core/api/game/dealTypes';
import { mallConfigApi } from '#/core/api/game/mallConfig';
import { LevelType, routesApi } from '#/core/api/game/routes';
import { sandbox } from '#/testing/sandbox';
import { DEAL_TYPE_LEVEL } from './levels';
import { loadOptions } from './options';

const load = (level: LevelType, Property = '装备') =>
  loadOptions({ gameId: 'G', parentId: 'G', level, goodsType: { Id: 'T', Name: '类', Property } }, {});

test.each([
  ['one open server', [{ Id: '1' }], ['1'], '1'],
  ['one closed server', [{ Id: '1', IsClose: true }], [], undefined],
  ['two servers, one of them closed', [{ Id: '1' }, { Id: '2', IsClose: true }], ['1'], undefined],
  ['no servers', null, [], undefined],
])('%s', async (_, GameOther, ids, lone) => {
  sandbox.override(routesApi.nodes, { data: { GameOther } });
  const answer = await load(LevelType.Route1);
  expect(answer.ok && answer.data.options.map(({ Id }) => Id)).toEqual(ids);
  expect(answer.ok && answer.data.lone?.Id).toBe(lone);
});

test.each([
  ['装备', {}, ['担保交易'], true],
  ['帐号', {}, ['极速回收'], true],
  ['游戏币', { data: { receiving: false } }, ['担保交易'], true],
  ['游戏币', { data: { receiving: true } }, ['担保交易', '极速出货'], false],
  ['游戏币', { code: 1, message: '繁忙' }, ['担保交易'], false],
])('a lone deal type of %s, where merchants answer %j', async (property, channels, names, isLone) => {
  sandbox.override(dealTypesApi.sellList, { data: [{ Id: '4', GameName: '担保交易' }] });
  sandbox.override(mallConfigApi.channels, channels);
  const answer = await load(DEAL_TYPE_LEVEL, property);
  expect(answer.ok && answer.data.options.map(({ Name }) => Name)).toEqual(names);
  expect(answer.ok && answer.data.lone !== undefined).toBe(isLone);
});
