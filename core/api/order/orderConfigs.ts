import { get, service } from '#/core/api/service';

export const orderConfigsApi = service('order', {
  /** The minutes after which an unpaid order is cancelled. */
  unpaidMinutes: get<undefined, number | string | null>(
    '/Api/OrderConfigs/UserCenter/GetNoPayAutoCancelConfig',
  ),
});
