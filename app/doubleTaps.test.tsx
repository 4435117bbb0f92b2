/*
 * Checks that two quick presses on a list's delete button send a single delete request. Each case
 * opens a list under a fitting account, presses twice, and counts the sandbox's calls.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { receivingOffersApi } from '#/core/api/goods/merchantOffers';
import { quickPublishApi } from '#/core/api/goods/quickPublish';
import { flowPacketsApi } from '#/core/api/order/flowPackets';
import { receiveRolesApi } from '#/core/api/order/receiveRoles';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';

beforeEach(() => jest.useFakeTimers());

test.each([
  ['buyer', 'ReceiveRoleManger', receiveRolesApi.remove],
  ['seller', 'QuickPublishSet', quickPublishApi.remove],
  ['merchant', 'MerchantFlowPacket', flowPacketsApi.remove],
  ['merchant', 'ReceivingStoreManagement', receivingOffersApi.deleteGoods],
] as const)(
  '%s: a double tap in %s deletes one row, and not the next one that moves up',
  async (account, route, remove) => {
    await renderApp({ account, route });
    if (route === 'MerchantFlowPacket') {
      fireEvent.press(screen.getByRole('tab', { name: '不可用流量包' }));
      await settle();
    }
    // Look the first button up again for each tap: once the first row is gone, the next one has
    // taken its place, and the second tap would hit that one.
    for (let tap = 0; tap < 2; tap++) {
      const [first] = screen.getAllByRole('button', { name: /^删除/ });
      if (first) fireEvent.press(first, { nativeEvent: { pageX: 300, pageY: 200 } });
      await settle();
    }
    expect(sandbox.calls(remove)).toHaveLength(1);
  },
);
