import type { ChatGroupType } from '#/core/api/imservice/chatMessage';
import { get, service } from '#/core/api/service';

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

export const preSalesChatApi = service('goods', {
  info: get<{ ShopNo: string }, PreSalesChatInfo>('/Api/PreSalesChat/GetPreSalesChatInfo'),
  /** Opens the chat group, unless the buyer has one already. */
  contactSeller: get<{ ShopNo: string }, { GroupType: ChatGroupType }>('/Api/PreSalesChat/ContactSeller'),
});
