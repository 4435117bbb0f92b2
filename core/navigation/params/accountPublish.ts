import type {
  EditShop,
  GoodAccountInfo,
  GoodsPublishRequest,
  PublishShop,
} from '#/core/api/goods/publishing';
import type { SellerRecord } from '#/core/api/goods/seller';
import type { PublishRouteParams } from '#/core/navigation/params/publish';

/** What the wizard for accounts is opened with. */
export interface WizardChoice extends PublishRouteParams {
  /** Whether the seller may start over with the choice of the game. True by default, but not in an edit. */
  showRouteReselect?: boolean;
  gameInfo?: { Icon?: string; ImgUrl?: string };
  /** If the goods are published for the partner in a chat: its group and the two users in it. */
  groupId?: string;
  currentUserMark?: string;
  otherUserMark?: string;
}

/** The wizard's choice, with what its steps have loaded. Each step passes on an object of its own. */
export interface WizardInfo extends WizardChoice {
  publishShop: PublishShop;
  /** The goods that are edited. */
  editShop?: EditShop;
  userInfo: SellerRecord;
  /** Whether the account's owner can be changed. */
  isSupportTransfer: boolean;
  /** The user's contact phone, or "". */
  phone: string;
  /** The game account that the platform logs in to for official screenshots. It is never stored or logged. */
  needAuthQQAccount?: string;
  needAuthQQPwd?: string;
}

/** The publish request as the first step leaves it: account goods have one of the two descriptions. */
export type GoodsStepRequest = Pick<
  GoodsPublishRequest,
  | 'Title'
  | 'Price'
  | 'ShopAttributeInfoList'
  | 'Source'
  | 'Count'
  | 'GoodAccountInfo'
  | 'GoodEquipInfo'
  | 'ThirdAuthorizeId'
>;

/** The publish request as the second step leaves it. */
export type AccountStepRequest = GoodsStepRequest &
  Pick<GoodsPublishRequest, 'GeneraltFormInfo' | 'ContactFormInfo'>;

/** `params` is the publish request, which grows from step to step. */
export interface WizardParams<Request> {
  info: WizardInfo;
  params: Request;
}

export interface AccountPublishParams {
  PublishGameAccount: PublishRouteParams;
  PublishAccountEquipmentFirstPage: { info: WizardChoice };
  PublishAccountSecondPage: WizardParams<GoodsStepRequest & { GoodAccountInfo: GoodAccountInfo }>;
  PublishAccountThirdPage: WizardParams<AccountStepRequest>;
}
