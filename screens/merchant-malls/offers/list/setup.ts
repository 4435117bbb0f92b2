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

/** An offer with its names, as lists show it and pass it to other screens. */
export type Named<Offer extends AnyOffer> = Offer & OfferNames;

/** How the lists of a merchant's offers differ, except for the settings buttons. */
export interface OfferListSetup<Offer extends AnyOffer> {
  merchant: MerchantType;
  load: (query: ShelfQuery, options?: CallOptions) => Promise<Outcome<Page<Offer> | null>>;
  name: (entry: GameInfoListEntry) => OfferNames;
  /** Events of other screens that add or change these offers. */
  reloadsOn: readonly AppEventName[];
  /** The event that the list itself emits, if a change ends after the list has closed. */
  changed: 'ReceivingStoreManagement' | 'MemberShoppingMall';

  api: Pick<typeof receivingOffersApi, 'onShelf' | 'offShelf' | 'deleteGoods'>;
  done: { onShelf: string; offShelf: string; deleteGoods: string };
  openAdding: () => void;
  openEditing: (offer: Named<Offer>) => void;

  /** The state of an offer that is on the shelf. */
  onShelfState: '正在收货' | '正在出售';
  yuanPerUnit: (offer: Offer) => string;
  /** Whether an offer that the platform objects to shows the reason, and can only be deleted. */
  showsRemarks: boolean;
  /** Draws lines between the rows. Otherwise each row is a card of its own. */
  isRuled: boolean;
  hasSmallPictures?: boolean;
  /** Shows the "no more" footer even during the first load. */
  startsAtEnd?: boolean;
}

export const numberOf = (offer: AnyOffer) => ('ShopNo' in offer ? offer.ShopNo : offer.ShopNumber);
export const stockOf = (offer: AnyOffer) => ('ShopNo' in offer ? offer.TotalQuantity : offer.Inventory);
