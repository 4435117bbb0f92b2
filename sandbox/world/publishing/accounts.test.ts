/*
 * Tests how a seller lists and edits game accounts, against a whole sandbox world. `accountGoods`
 * builds a complete, acceptable request from a seeded account, and the tests send it as it is,
 * vary it or break one part of it. Results are either a value, which `granted` unwraps, or a
 * `Refusal`.
 */
import { FormObjectType } from '#/core/api/form/codes';
import type { GoodAccountInfo, GoodsPublishRequest } from '#/core/api/goods/publishing';
import { EDITED_ACCOUNT, laterStepsOf, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import { Refusal } from '#/sandbox/gateway/refusal';
import { formOf, INSPECTION_SERVICE } from '#/sandbox/world/forms/forms';
import { granted } from '#/sandbox/world/granted';
import { KNOWN_ACCOUNT } from '#/sandbox/world/publishing/gameAccounts';
import { inferRequest } from '#/sandbox/world/publishing/stored';
import { createWorld } from '#/sandbox/world/world';

const { plain } = NEW_ACCOUNT;

/**
 * Gives every field of a form the same answer, so the tests need not know which fields a form has.
 */
const filled = (type: FormObjectType, typeId?: string) =>
  formOf(type, plain.gameId, typeId).map(({ FldGuid }) => ({ FldId: FldGuid, FldValue: '何雨辰' }));

/** The demo seller lists the account of the seed again, with all that can go with one. */
function accountGoods() {
  // Each call creates its own world, so goods that one test publishes are not there in the next.
  const world = createWorld();
  const seller = world.users.named('seller');
  // Works back from the seeded goods to the request that would have published them, which saves
  // writing out a full form here.
  const known = inferRequest(granted(world.goods.get(EDITED_ACCOUNT.plain.shopNo)), seller);
  const info: GoodAccountInfo = {
    ...granted(known.GoodAccountInfo),
    TransferFormInfo: filled(FormObjectType.SellerTransfer),
    ServiceList: [
      {
        ServiceId: INSPECTION_SERVICE,
        IsOpen: true,
        ServiceForm: filled(FormObjectType.SellerService, INSPECTION_SERVICE),
      },
    ],
  };
  // The additions come after the spread, so they replace what was inferred. The validity and the
  // insurance are checked again in the stored goods below.
  const request: GoodsPublishRequest = {
    ...known,
    GoodAccountInfo: info,
    TransactionOptionsInfo: { ...known.TransactionOptionsInfo, ValidityDay: 7 },
    InsuranceInfo: { InsuranceConfigId: 'bx-90' },
  };
  // `info` is returned besides the request so that a test can change one part of the account and
  // keep the rest.
  return { ...world, seller, request, info };
}

test('an account keeps its transfer, services and validity, and its password through an edit that sends it masked', () => {
  const { publications, users, seller, request } = accountGoods();
  const number = granted(publications.add(seller, request)).GoodsNo?.[0] ?? '';
  const stored = granted(publications.stored(seller, number));
  expect(stored).toMatchObject({
    DealType: '3',
    TransferFormValue: [{ Value: '何雨辰' }, { Value: '何雨辰' }],
    ServiceList: [{ ServiceId: INSPECTION_SERVICE, ServiceForm: expect.any(Array) }],
    TradeSeleteItems: { IsTransfer: true, ValidDay: 7, InsureConfigId: 'bx-90' },
  });
  // Turns the stored form back into answers, as a seller's form would send them after loading the
  // goods.
  const FormInfo = (stored.AccountFormValue ?? []).map(({ FldId, Value }) => ({
    FldId,
    FldValue: Value ?? '',
  }));
  // Shows that the answers about to be sent do not hold the real password. Without this the check
  // after the edit would prove little.
  expect(JSON.stringify(FormInfo)).not.toContain('Xh#2025qiu');

  // The edit names the goods by number and passes on the `RowVer` that came with the stored goods.
  const change = { ...request, GeneraltFormInfo: { FormInfo }, ShopNo: number, RowVer: stored.RowVer };
  const edited = granted(publications.edit(seller, change)).GoodsNo?.[0];
  // The edit sent only the mask, so the password must have been carried over from the goods as
  // they were.
  expect(publications.passwordOf(seller, edited)).toEqual({ Password: 'Xh#2025qiu' });
  // The same question from a user who is not the seller is refused.
  expect(publications.passwordOf(users.named('buyer'), edited)).toBeInstanceOf(Refusal);
});

// Each entry becomes a name and a choice, and the name fills the `%s` in the title.
test.each(Object.entries(NEW_ACCOUNT))('a new account can be listed (%s)', (_name, choice) => {
  const { publications, seller, request } = accountGoods();
  const { params } = laterStepsOf(choice).third;
  const kind = { LastId: choice.lastId, GoodsType: choice.goodsTypeId };
  // `kind` is spread last so that the server and goods type of the choice win over those of the
  // seeded account.
  expect(granted(publications.add(seller, { ...request, ...params, ...kind })).GoodsNo).toHaveLength(1);
});

test('an account is recognised only in other goods of its game', () => {
  const { publications } = accountGoods();
  // The third argument is the number of goods to leave out of the search, as when a seller edits
  // those very goods.
  const isKnown = (gameId: string, besides = '') => publications.holdsAccount(KNOWN_ACCOUNT, gameId, besides);
  expect(isKnown(plain.gameId)).toBe(true);
  // With the seeded goods left out nothing else in the game holds the account, so it does not
  // count as a duplicate of itself.
  expect(isKnown(plain.gameId, EDITED_ACCOUNT.plain.shopNo)).toBe(false);
  expect(isKnown(NEW_ACCOUNT.scanned.gameId)).toBe(false);
});

// Each row has a label, a change to the request and a change to its account part. The rest stays
// as in `accountGoods`, whose request the first test shows to be accepted, so the refusal comes
// from the row's change.
test.each<[string, Partial<GoodsPublishRequest>, Partial<GoodAccountInfo>]>([
  ['an empty account form', { GeneraltFormInfo: { FormInfo: [] } }, {}],
  ['no phone', { ContactFormInfo: [] }, {}],
  ['no pictures', {}, { PictureInfoList: [], IsScreenshotAuthentication: false }],
  ['an empty transfer form', {}, { TransferFormInfo: [] }],
  [
    'a service that has been given up',
    {},
    { ServiceList: [{ ServiceId: 'service-storage', IsOpen: true, ServiceForm: [] }] },
  ],
  ['official screenshots that nobody has permitted', {}, { IsThirdScreenshot: true }],
])('an account with %s is refused', (_fault, change, account) => {
  const { publications, seller, request, info } = accountGoods();
  const GoodAccountInfo = { ...info, ...account };
  expect(publications.add(seller, { ...request, GoodAccountInfo, ...change })).toBeInstanceOf(Refusal);
});
