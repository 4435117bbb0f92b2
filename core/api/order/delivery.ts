import type { FirstChargeAccount } from '#/core/api/order/gameAccount';
import { changeOrder, get, postJson, service } from '#/core/api/service';

/** The refusal of `hasLoginGame` once the shipper has reported being in the game. */
export const ALREADY_IN_GAME = 3001;

export const deliveryApi = service('order', {
  pictures: get<{ orderId: string }, string[] | null>('/Api/Order/UserCenter/GetDeliverImgs'),
  savePictures: postJson<{ OrderId: string; FileInfos: { FileUrl: string }[] }>(
    '/Api/Order/UserCenter/UploadDeliverGoodsImgs',
  ),
  /** This and the next report a delivery. Which of the two is used depends on the deal type. */
  deliver: changeOrder.get<{ OrderId: string }>('/Api/Order/UserCenter/DeliverGoods'),
  merchantDeliver: changeOrder.postJson<{ OrderId: string } & FirstChargeAccount>(
    '/Api/Order/UserCenter/MerchantDeliverGoods',
  ),

  hasLoginGame: get<{ OrderId: string }>('/Api/Order/UserCenter/HasLoginGame'),
  loginGame: get<{ OrderId: string }>('/Api/Order/UserCenter/LoginGame'),

  /** The card numbers and secrets of goods that are sent automatically, one text for each. */
  receiptLines: get<{ orderId: string }, string[] | null>('/Api/Order/UserCenter/ExtractKammi'),
  /** The account that a first charge has delivered. */
  firstChargeAddress: get<{ OrderId: string }, { Addr?: string } | null>(
    '/Api/Order/UserCenter/GetFirstChargeAddr',
  ),
});
