import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import type {
  MallOffer,
  ReceiveOffer,
  receivingOffersApi,
  ShelfQuery,
} from '#/core/api/goods/merchantOffers';
import type { MerchantType } from '#/core/api/merchant/merchantInfo';
import type { Page } from '#/core/api/paging';
import type { AppEventName } from '#/core/events/appEvents';
import type { OfferNames } from '#/core/navigation/params/merchantMalls';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';

export type AnyOffer = ReceiveOffer | MallOffer;

/** An offer as a list shows it, and hands it on. */
export type Named<Offer extends AnyOffer> = Offer & OfferNames;

/** In what the lists of a merchant's offers differ, but for the settings behind an offer. */
export interface OfferListSetup<Offer extends AnyOffer> {
  merchant: MerchantType;
  load: (query: ShelfQuery, options?: CallOptions) => Promise<Outcome<Page<Offer> | null>>;
  name: (entry: GameInfoListEntry) => OfferNames;
  /** Emitted by whatever else adds or changes these offers. */
  reloadsOn: readonly AppEventName[];
  /** The one of these by which the list itself tells of a change. */
  changed: 'ReceivingStoreManagement' | 'MemberShoppingMall';

  api: Pick<typeof receivingOffersApi, 'onShelf' | 'offShelf' | 'deleteGoods'>;
  done: { onShelf: string; offShelf: string; deleteGoods: string };
  openAdding: () => void;
  openEditing: (offer: Named<Offer>) => void;

  /** The state of an offer that is on the shelf. */
  onShelfState: '正在收货' | '正在出售';
  yuanPerUnit: (offer: Offer) => string;
  /** An offer that the platform objects to says why, and can only be deleted. */
  showsRemarks: boolean;
  /** Rules lines between the rows, which stand apart otherwise. */
  isRuled: boolean;
  hasSmallPictures?: boolean;
  /** Says under the first spinner already that there is no more. */
  startsAtEnd?: boolean;
}

export const numberOf = (offer: AnyOffer) => ('ShopNo' in offer ? offer.ShopNo : offer.ShopNumber);
export const stockOf = (offer: AnyOffer) => ('ShopNo' in offer ? offer.TotalQuantity : offer.Inventory);
