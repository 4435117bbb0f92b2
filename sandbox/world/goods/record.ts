import type { GoodsDealType, GoodsSecurityCode } from '#/core/api/goods/codes';
import type { ShopState, VerificationReport } from '#/core/api/goods/shopDetail';

/** What goods and merchants' offers have in common. */
export interface Listing {
  number: string;
  /** Whoever listed it; for a receiving offer that is the one who pays. */
  ownerId: string;
  title: string;
  /** The server, or the game when it is valid everywhere. */
  lastId: string;
  /** The child type when there is one. */
  goodsTypeId: string;
  state: ShopState;
  stock: number;
  /** An edit lists the thing anew; this is the new number. */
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
  /** Game coins that name a buyer's form of their own. */
  buyFormType?: number;
  pinned?: boolean;
  /** While it lasts, the goods are on top of the lists. */
  toppedUntil?: string;
  /** What the seller's own list says, when it lags behind the stock. */
  listedStock?: number;
  /** What the platform had against the goods. */
  failRemark?: string;
  roleName?: string;
  autoSend?: boolean;
  bestRatio?: boolean;
  acceptsBids?: boolean;
  awaitsOfficialPictures?: boolean;
}
