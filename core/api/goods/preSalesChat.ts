import type { GoodsDealType } from '#/core/api/goods/codes';
import type { ChatGroupType } from '#/core/api/imservice/chatMessage';
import type { CurrentRole } from '#/core/api/order/codes';
import { get, postJson, service } from '#/core/api/service';

/** Who answers questions about a goods item. Any value but `Seller` means customer service. */
export enum PreSalesChatType {
  Service = 1,
  Seller = 2,
}

export interface PreSalesChatInfo {
  IsOpenChat?: boolean;
  ChatType?: PreSalesChatType;
  /** The seller is online. */
  IsOnline?: boolean;
}

export interface InquiryKey {
  ShopNo?: string;
  GroupType?: ChatGroupType;
}

/** What a conversation row shows of an inquiry's goods and partner. */
export interface InquiryGoods extends InquiryKey {
  Title?: string;
  Price?: number;
  ShopPicture?: string;
  LastId?: string;
  GoodsType?: string;
  /** Whether the partner is the buyer or the seller. */
  UserType?: CurrentRole;
  IsOnline?: boolean;
  /** Seconds since the partner was last seen. */
  OfflineMsg?: number;
}

/** The goods at the top of an inquiry's chat. */
export interface PreSaleGoods {
  DealType?: GoodsDealType;
  Title?: string;
  Price?: number;
  /** The goods can still be bought. */
  IsEnabled?: boolean;
  CurrentRole?: CurrentRole;
}

/** What a chat with customer service shows of its goods. */
export interface GoodsImageRow {
  ShopNo: string;
  GoodImgUrl?: string;
  Title?: string;
}

export const preSalesChatApi = service('goods', {
  info: get<{ ShopNo: string }, PreSalesChatInfo>('/Api/PreSalesChat/GetPreSalesChatInfo'),
  /** Opens the chat group, unless the buyer has one already. */
  contactSeller: get<{ ShopNo: string }, { GroupType: ChatGroupType }>('/Api/PreSalesChat/ContactSeller'),
  rows: postJson<{ GroupIds: InquiryKey[] }, InquiryGoods[] | null>('/Api/PreSalesChat/GetShopInfoList'),
  goods: get<{ ShopNo: string }, PreSaleGoods | null>('/Api/PreSalesChat/GetShopDetail'),
  /** Goods without a picture have no row. */
  pictures: postJson<{ ShopNos: string[] }, GoodsImageRow[] | null>('/Api/PreSalesChat/GetGoodsImgByShopId'),
});
