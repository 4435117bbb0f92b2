import type { GoodsDealType, GoodsSecurityCode } from '#/core/api/goods/codes';
import type { ShopState, VerificationReport } from '#/core/api/goods/shopDetail';

/** What goods and merchants' offers have in common. */
export interface Listing {
  number: string;
  /** The user who listed it. For a receiving offer, that is the one who pays. */
  ownerId: string;
  title: string;
  /** The server, or the game when it is valid everywhere. */
  lastId: string;
  /** The child type when there is one. */
  goodsTypeId: string;
  state: ShopState;
  stock: number;
  /** The new number, once an edit has listed it anew. */
  replacedBy?: string;
  createdAt: string;
}

export interface Goods extends Listing {
  dealType: GoodsDealType;
  price: number;
  originalPrice: number;
  version: number;
  /** How much game currency one piece holds. */
  units?: { count: number; name: string };
  guarantees: GoodsSecurityCode[];
  /** The insurance that the seller pays for once the goods are sold. */
  insuranceId?: string;
  /** The seller's money goes on to their bank card. */
  paysToCard?: boolean;
  /** Value by attribute name. */
  attributes: Record<string, string>;
  description: string;
  sellerPictures: string[];
  officialPictures: string[];
  report?: VerificationReport;
  deliverySeconds?: number;
  timesSold?: number;
  /** Only a buyer who knows it may order. */
  buyPassword?: string;
  /** The form type of game coins that have their own form for the buyer. */
  buyFormType?: number;
  pinned?: boolean;
  /** Until then, the goods are on top of the lists. */
  toppedUntil?: string;
  /** The stock that the seller's own list shows, when it lags behind. */
  listedStock?: number;
  /** Why the platform has rejected the goods or taken them down. */
  failRemark?: string;
  roleName?: string;
  autoSend?: boolean;
  bestRatio?: boolean;
  acceptsBids?: boolean;
  awaitsOfficialPictures?: boolean;
}
