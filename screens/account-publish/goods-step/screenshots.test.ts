import { GameAttributeType } from '#/core/api/game/goodsTypes';
import type { EditShop } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import { type Entered, isCheckedAt, screenshotsOf } from './screenshots';

const { ScreenshotCheck, Transfer, OfficialScreenshots } = GameAttributeType;
const ATTRIBUTES = [ScreenshotCheck, Transfer, OfficialScreenshots].map((AttributeType) => ({
  AttributeType,
}));

type Stored = EditShop['TradeSeleteItems'];
const CHECKED: Stored = { IsShopTypeCheck: true, IsShopCheck: true };
const UNCHECKED: Stored = { IsShopTypeCheck: true, IsShopCheck: false };
const OFFICIAL: Stored = { ...CHECKED, IsThirdScreenshot: true };

function read(ThirdGamePlatform: string, earlier: Stored | undefined, entered: Entered = {}) {
  const stored = earlier ? { DealType: '3', TradeSeleteItems: earlier } : undefined;
  const shop = { ThirdGamePlatform, CheckedPrice: 200 };
  const terms = { info: { dealType: OrderDealType.Account }, shop, attributes: ATTRIBUTES, stored };
  return screenshotsOf(terms, entered);
}

const own = { isOfficial: false };
const official = { isOfficial: true };

test.each([
  ['new goods in a game without official pictures', '', undefined, {}, { ...own, hasCheck: true }],
  ['new goods in one that has them', 'wx', undefined, {}, { ...official, hasCheck: true, isChecked: false }],
  ['new goods with own pictures by choice', 'wx', undefined, { takesOfficialPictures: false }, own],
  [
    'an edit with its own pictures, whatever the game offers',
    'wx',
    CHECKED,
    {},
    { ...own, hasCheck: true, isChecked: true, isCheckLocked: true },
  ],
  [
    'an edit that goes over to official pictures',
    'wx',
    CHECKED,
    { takesOfficialPictures: true },
    { ...official, hasCheck: false },
  ],
  ['an edit that was never checked', 'wx', UNCHECKED, {}, { ...own, hasCheck: false, isChecked: false }],
  [
    'the same in a game without official pictures',
    '',
    UNCHECKED,
    {},
    { ...own, hasCheck: true, isCheckLocked: false },
  ],
  [
    'an edit with official pictures',
    '',
    OFFICIAL,
    {},
    { ...official, isOffered: true, hasCheck: false, isChecked: false },
  ],
])('%s', (_goods, platform, earlier, entered, expected) =>
  expect(read(platform, earlier, entered)).toMatchObject(expected),
);

test.each([
  ['199.99', '', undefined, {}, false],
  ['200.00', '', undefined, {}, true],
  ['', '', undefined, { isScreenshotChecked: true }, false],
  ['10.00', 'wx', undefined, { isScreenshotChecked: true }, true],
  ['500.00', 'wx', undefined, {}, false],
])(
  'an account for %p with the platform %p is checked: %p %p %p',
  (price, platform, earlier, entered, expected) =>
    expect(isCheckedAt(price, { CheckedPrice: 200 }, read(platform, earlier, entered))).toBe(expected),
);
