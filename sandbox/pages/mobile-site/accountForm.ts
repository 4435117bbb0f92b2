/*
 * Provides the form for account goods: a GET that describes what the address refers to, a POST
 * that publishes or edits, the section's markup and the script that connects them. The script puts
 * the query of the "#" route on both requests, so `read` resolves the same user, game and goods
 * for each. A goods number that belongs to the user makes the POST an edit; otherwise it adds
 * goods. The POST answers in plain text, which the script shows in the form's status line.
 */
import type { Context } from 'hono';
import { getCookie } from 'hono/cookie';
import { html } from 'hono/html';
import { GoodsDealType } from '#/core/api/goods/codes';
import { type SiteEnv, site } from '#/sandbox/pages/site';
import { gameOf, goodsTypesOf, routeOf } from '#/sandbox/world/catalogue/lookups';
import { roleNameOf } from '#/sandbox/world/presets';
import type { World } from '#/sandbox/world/world';
import { nameOf } from './sections';

export const ACCOUNT_FORM = '/account-form';

const namesOf = (rows: { Name: string }[]) => rows.map(({ Name }) => Name).join(' / ');

/** The logged-in user, and what the page's address refers to. */
function read(c: Context<SiteEnv>) {
  const { world } = c.env;
  const user = world.sessions.userOfRefreshToken(getCookie(c, 'refreshToken') ?? '');
  const goodsTypeId = c.req.query('shopTypeId') ?? '';
  const lastId = c.req.query('gameOtherId') ?? '';
  const goods = world.goods.get(c.req.query('goodsnumber'));
  const presets = user ? world.presets.of(user) : [];
  // Goods of another owner count as not found, so neither handler shows or edits them.
  return {
    user,
    lastId,
    game: gameOf(lastId),
    goodsTypes: goodsTypesOf(goodsTypeId),
    goods: goods && goods.ownerId === user?.id ? goods : undefined,
    preset: presets.find(({ quickId }) => quickId === c.req.query('quickId')),
  };
}

/** Stores the chosen pictures. Without any, the file input sends one empty file. */
async function keepPictures({ uploads }: World, chosen: unknown) {
  // `parseBody` gives a lone file for one picture and an array for several; `flat` turns both into
  // a list. A missing field becomes a list holding undefined, which the filter drops.
  const pictures = [chosen].flat().filter((each) => each instanceof File && each.size > 0) as File[];
  // The index in front keeps pictures of the same name apart: two files called a.png are stored as
  // "0 a.png" and "1 a.png".
  const files = await Promise.all(
    pictures.map(async (picture, index) =>
      uploads.addPart(`${index} ${picture.name}`, 0, 1, Buffer.from(await picture.arrayBuffer())),
    ),
  );
  // `Promise.all` keeps the chosen order. A picture for which `addPart` returned nothing is left
  // out.
  return files.flatMap((file) => (file ? uploads.address(file) : []));
}

/** The page where the app's user publishes and edits account goods, or offers them to recycling merchants. */
export const accountForm = site('m', (app) => {
  app.get(ACCOUNT_FORM, (c) => {
    const { user, lastId, game, goodsTypes, goods, preset } = read(c);
    // JSON leaves out fields that are undefined, so facts that don't apply, such as the goods
    // number of a new publication, produce no row on the page.
    return c.json({
      facts: {
        发布人: user ? nameOf(user) : '未登录',
        游戏区服: game && namesOf([game, ...routeOf(lastId)]),
        商品类型: namesOf(goodsTypes),
        已存账号: preset && roleNameOf(preset),
        商品编号: goods?.number,
        地址参数: new URL(c.req.url).searchParams.toString().replaceAll('&', ' '),
      },
      /** The fields' first values in an edit. */
      entered: goods ? { title: goods.title, price: goods.price } : {},
    });
  });

  app.post(ACCOUNT_FORM, async (c) => {
    const { user, lastId, game, goodsTypes, goods } = read(c);
    // The last goods type found for the id is the one published. An unknown id that yields an
    // empty list gives undefined, which is refused below.
    const type = goodsTypes.at(-1);
    const form = await c.req.parseBody({ all: true });
    // A missing price or one like "abc" becomes NaN. The test below is written as `!(price > 0)`
    // because NaN would slip through `price <= 0`.
    const price = Number(form.price);
    // Refusals keep the normal status, as the script shows the text without looking at the status.
    if (!user) return c.text('请先登录');
    if (!game || !type || !form.title || !(price > 0)) return c.text('请填写完整');

    // This comes after the checks, so a refused form leaves no stored pictures behind.
    const sellerPictures = await keepPictures(c.env.world, form.pictures);
    // Without new pictures the key `sellerPictures` is absent, not an empty list, so an edit isn't
    // handed an empty list in place of the pictures the goods already have.
    const details = {
      title: String(form.title),
      price,
      originalPrice: price,
      ...(sellerPictures.length > 0 && { sellerPictures }),
    };
    // An edit passes only the title, prices and pictures. The game, type and owner from the
    // address matter to new goods alone, although the checks above require a game and type for
    // both.
    const { number } = goods
      ? c.env.world.goods.edit(goods, details)
      : c.env.world.goods.add({
          game,
          type: type.Name,
          owner: user.handle,
          lastId,
          dealType: GoodsDealType.Account,
          ...details,
        });
    return c.text(`发布成功，商品编号 ${number}`);
  });
});

export const accountFormSection = html`
  <section id="publish_account_form" data-also="publish_equipment_form" data-title="发布账号" hidden>
    <form class="card">
      <h1>发布账号</h1>
      <dl></dl>
      <input name="title" aria-label="商品标题" placeholder="商品标题" />
      <input name="price" aria-label="价格" placeholder="价格（元）" inputmode="decimal" />
      <label class="pictures">商品截图 <input name="pictures" type="file" accept="image/*" multiple /></label>
      <button>发布</button>
      <p class="muted" role="status"></p>
    </form>
  </section>
`;

/** Runs after the site's own script. It shows what the address asks for, and sends the form. */
export const accountFormScript = `
  const accountPage = document.getElementById('publish_account_form');
  const accountAddress = () => data.accountForm + '?' + (location.hash.split('?')[1] ?? '');

  async function showAccountForm() {
    if (accountPage.hidden) return;
    const { facts, entered } = await (await fetch(accountAddress())).json();
    for (const name in entered) accountPage.querySelector('form').elements[name].value = entered[name];
    accountPage.querySelector('dl').replaceChildren(...Object.entries(facts).flatMap((fact) => fact.map((text, index) => {
      const cell = document.createElement(index ? 'dd' : 'dt');
      cell.textContent = text;
      return cell;
    })));
  }

  accountPage.querySelector('form').onsubmit = async (event) => {
    event.preventDefault();
    const answer = await fetch(accountAddress(), { method: 'POST', body: new FormData(event.target) });
    accountPage.querySelector('[role=status]').textContent = await answer.text();
  };

  window.addEventListener('hashchange', showAccountForm);
  showAccountForm();
`;
