import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { BusinessUnreadCount } from '#/core/api/velpush/hub';
import { createEmitter } from '#/core/events/createEmitter';
import type { OrderChatAction } from '#/core/orders/orderChatAction';
import { crashReporter } from '#/core/platform/crashReporter';

/** What has changed; without an id, any order may have. */
export interface OrderNews {
  orderId?: string;
  /** Nobody here has done it, so it may be nothing: what is being typed or read comes first. */
  isNotice?: boolean;
}

/** Every app-wide event and what it carries. */
export interface AppEventPayloads {
  /** The new refresh token, when the login had one to give. */
  UserLoginSuccessNoti: string | undefined;
  UserLoginOutSuccessNoti: undefined;
  UserCancelLoginNoti: undefined;
  /** The navigation of the screen that finished the registration. */
  NewUserRegistration: Pick<NavigationProp<ParamListBase>, 'dispatch'> | undefined;
  UserInfoChanged: undefined;

  // The request layer lies below navigation, so it asks for these two screens by event.
  /** A call needs a user and nobody is logged in, or a session has just been found to be over. */
  LoginRequired: 'sessionEnded' | undefined;
  /** A service demands real-name verification, and its message has had a second to be read. */
  RealNameRequired: undefined;

  /** The user has asked again for something that had failed to load on the screen in front. */
  RetryPressed: undefined;

  UserFirstAgreeKey: undefined;
  AndroidFirstLogin: undefined;
  /** The custom extra data of a push notification, unchecked. */
  SendRemoteNoti: unknown;
  /** Android has handed over a notification that was tapped while the app was closed. */
  NotificationStored: undefined;
  HomeUserHandleAddDialogNoti: undefined;
  NavigationMenusSelectMineNoti: undefined;
  TabbarSelectMineNoti: undefined;

  UserUnreadNumChangeNoti: BusinessUnreadCount[];
  RobotChatNews: { content: { goodNum: string; Content: string; isUser: boolean } };
  /** An empty `goodsNum` means that a consultation has closed. */
  ClearChatList: { goodsNum: string };
  SystemMessageDeleteNoti: undefined;

  /** A goods number, which every open goods detail then shows. */
  SimilarShops: string;

  /** Contact fields that keep a typed number empty themselves. */
  clearPhoneNum: undefined;
  /** A payment has led on through its return address. */
  OrderPaySuccess: '';
  /** The pay order of this id has been paid, as the app has just learned. */
  PayOrderCharged: string;
  /** Money has left the balance, or may have left it, for a card of the user's. */
  BalanceWithdrawn: undefined;
  RefreshJDPayCardList: undefined;
  /** A withdrawal card has been added. */
  RefreshBankCardList: undefined;
  /** The wallet leads to the diamond purchase, which starts its choice afresh if it was open. */
  DiamondExchange: undefined;
  /** A prize's receiver information has been given, from this tab of the prize records. */
  AddReceipts: number;

  /** A publish preset has been changed. */
  QuickPublishSetForm: undefined;

  /** An order has changed, or may have: also by a deed that was refused or got no answer. Screens have `useOrderChanges`. */
  orderChanged: OrderNews;

  /** The detail of this order carries the action out; without an order, the last one opened. */
  ServiceOrderDo: { orderId?: string; action: OrderChatAction };
  orderServiceChatUnReadNum: undefined;
  AfterOrderChatUnReadNum: undefined;
  /** The seller has agreed to the request on the chat card of this id. */
  orderChatAgreeCancel: { id: string };

  // What a merchant does reaches the list of kinds and the centre of one kind.
  MerchantApplication: undefined;
  merchantManagerCenter: undefined;

  AddPublishHistory: undefined;
  ClearPublishHistory: undefined;
  NeedRefreshPublishList: undefined;
  FeeCalulationClearAllGameNoti: undefined;

  // The forms of merchants' offers report to the lists.
  AddReceiveGoods: undefined;
  /** The first terms on which a merchant receives these goods, by their goods type, not its child type. */
  ReceiveSetting: { gameId: string; goodsTypeId: string };
  ReceivingStoreManagement: undefined;
  /** An offer of either mall has been changed, or one of the hot-sale mall added. */
  MemberShoppingMall: undefined;
  AddCouponGoods: undefined;
}

export type AppEventName = keyof AppEventPayloads;
export type AppEventListener<Name extends AppEventName> = (payload: AppEventPayloads[Name]) => unknown;

type PayloadArgument<Name extends AppEventName> = undefined extends AppEventPayloads[Name]
  ? [payload?: AppEventPayloads[Name]]
  : [payload: AppEventPayloads[Name]];

// One screen's fault must not keep a sign-out or a payment from the others.
const emitter = createEmitter<AppEventPayloads>((error) => crashReporter.captureException(error));

function emit<Name extends AppEventName>(name: Name, ...payload: PayloadArgument<Name>): void;
function emit<Name extends AppEventName>(name: Name, payload: AppEventPayloads[Name]) {
  emitter.emit(name, payload);
}

export const appEvents = { ...emitter, emit };
