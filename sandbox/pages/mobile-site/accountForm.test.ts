/*
 * Takes the account form through a whole round in an in-process sandbox: a POST publishes goods
 * with two pictures, and a GET with the new number returns the data for an edit.
 */
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { startSandboxInProcess } from '#/sandbox/inProcess';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';

test('an account published on the mobile site shows the pictures chosen there, and an edit starts from its data', async () => {
  const { fetch, world } = startSandboxInProcess();
  const { RefreshToken } = world.sessions.open(world.users.named('seller'));
  const address = new URLSearchParams({
    shopTypeId: goodsTypeNamed(GAMES.flagship, GoodsTypeProperty.Account).Id,
    gameOtherId: nodeNamed(GAMES.flagship, '剑啸九天').Id,
  });
  const body = new FormData();
  body.append('title', '满级剑客');
  body.append('price', '600');
  // Each file contains its own name, because the form drops files of size 0.
  for (const name of ['装备.png', '外观.png']) body.append('pictures', new Blob([name]), name);

  // Only the cookie is set by hand. The content type must come from the `FormData` body, which
  // supplies the multipart boundary.
  const headers = { cookie: `refreshToken=${RefreshToken}` };
  const answer = await fetch(`https://m.velmora.test/account-form?${address}`, {
    method: 'POST',
    headers,
    body,
  });
  // A refusal doesn't match the pattern and leaves `number` undefined.
  const [, number] = /^发布成功，商品编号 (\S+)$/.exec(await answer.text()) ?? [];
  const pictures = world.goods.get(number)?.sellerPictures ?? [];
  expect(pictures.map((picture) => world.uploads.holds(picture))).toEqual([true, true]);

  address.set('goodsnumber', number ?? '');
  const edit = await fetch(`https://m.velmora.test/account-form?${address}`, { headers });
  expect(await edit.json()).toMatchObject({ entered: { title: '满级剑客', price: 600 } });
});
