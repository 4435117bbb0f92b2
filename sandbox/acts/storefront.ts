/*
 * Simulates what reaches the app from outside its screens: tapped notifications, the pop-up
 * advert, the visitors' campaign, a store build and the grey mode. The notification act changes
 * nothing in the world; it builds a payload and returns it. The other acts write a setting on
 * `storefront` and answer with the same reminder, because the app shows the change only at its
 * next start.
 */
import { act, choiceField } from '#/sandbox/acts/act';
import { addressOf } from '#/sandbox/addresses';
import { sandboxSettings } from '#/sandbox/settings';
import { ChatBusiness, type ChatBusinessId } from '#/sandbox/world/chats/record';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { CASES, ORDERS } from '#/sandbox/world/orders/seeds';
import { STORE_BUILDS } from '#/sandbox/world/storefront';
import type { World } from '#/sandbox/world/world';

const group = 'Home';
const AT_NEXT_START = 'It shows when the app next starts.';

const state = choiceField('State', ['on', 'off']);

/**
 * Builds the payload for a chat of the account "buyer". The group is looked up when the act runs,
 * so it reflects the chats of that moment, and `groupId` is undefined if no chat of that kind
 * carries the code.
 */
function chat({ chats, users }: World, businessId: ChatBusinessId, businessCode: string) {
  const groups = chats.of(users.named('buyer').id, businessId);
  const groupId = groups.find(({ code }) => code === businessCode)?.id;
  return { sysType: '2', businessId, businessCode, groupId, userType: 2 };
}

/** One notification of each kind, about what the account "buyer" has. */
const NOTIFICATIONS: Record<string, (world: World) => object> = {
  'order-chat': (world) => chat(world, ChatBusiness.Order, ORDERS.paid),
  'after-sale-chat': (world) => chat(world, ChatBusiness.AfterSale, CASES.open),
  'user-chat': (world) => chat(world, ChatBusiness.Direct, ''),
  inquiry: (world) => chat(world, ChatBusiness.PreSale, GOODS.account),
  'site-message': () => ({ sysType: 1 }),
  'customer-service': () => ({ sysType: 3, businessId: sandboxSettings.EXPO_PUBLIC_ROBOT_CHAT_APP_ID }),
  // `ExtendInfo` is a string that holds JSON, not a nested object, so whoever reads the payload
  // has to parse it separately.
  consultation: () => ({
    sysType: 3,
    businessId: sandboxSettings.EXPO_PUBLIC_GOODS_SERVICE_APP_ID,
    ExtendInfo: JSON.stringify({ relateId: GOODS.account }),
  }),
  'web-page': () => ({ sysType: 4, url: addressOf('m', '/#/gift_shop') }),
};

/**
 * The keys of `NOTIFICATIONS` serve as the choices of the first act, so a new entry there is
 * offered without a change here.
 */
export const storefrontActs = [
  act({
    name: 'notification',
    group,
    label: 'Tap a notification',
    fields: { kind: choiceField('Kind', Object.keys(NOTIFICATIONS)) },
    // No push service reaches a browser, so the caller hands the payload to the app.
    run: ({ kind }, world) => ({ notification: NOTIFICATIONS[kind]?.(world) }),
  }),
  act({
    name: 'pop-up-advert',
    group,
    label: 'Set the pop-up advert',
    fields: { state },
    run(input, { storefront }) {
      storefront.hasPopUpAdvert = input.state === 'on';
      return AT_NEXT_START;
    },
  }),
  act({
    name: 'registration-campaign',
    group,
    label: "Set the visitors' red packets",
    fields: { packets: choiceField('Packets', ['0', '1', '2', '3', '4', '5']) },
    run({ packets }, { storefront }) {
      // Choices are text, so "3" is stored as the number 3.
      storefront.campaignPackets = Number(packets);
      return AT_NEXT_START;
    },
  }),
  act({
    name: 'store-build',
    group,
    label: 'Publish a build (phones)',
    fields: { update: { ...choiceField('Update', STORE_BUILDS), initial: 'optional' } },
    run({ update }, { storefront }) {
      // Looks the text up in `STORE_BUILDS` to get a value of the proper type; one that is not
      // listed falls back to "current".
      storefront.storeBuild = STORE_BUILDS.find((build) => build === update) ?? 'current';
      return AT_NEXT_START;
    },
  }),
  act({
    name: 'gray-mode',
    group,
    label: 'Set the grey mode (phones)',
    fields: { state },
    run(input, { storefront }) {
      storefront.isGray = input.state === 'on';
      return AT_NEXT_START;
    },
  }),
];
