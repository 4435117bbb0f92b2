import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { BusinessUnreadCount } from '#/core/api/velpush/hub';
import { createEmitter } from '#/core/events/createEmitter';
import type { OrderChatAction } from '#/core/orders/orderChatAction';
import { crashReporter } from '#/core/platform/crashReporter';

/** The order that has changed. Without an id, any order may have. */
export interface OrderChange {
  orderId?: string;
  /** No action in this app caused the change, so it may not matter. It must not disturb typing or reading. */
  isNotice?: boolean;
}

/** Every app-wide event and what it carries. */
export interface AppEventPayloads {
  /** The new refresh token, if the login returned one. */
  UserLoginSuccessNoti: string | undefined;
  UserLoginOutSuccessNoti: undefined;
  UserCancelLoginNoti: undefined;
  /** The navigation of the screen that finished the registration. */
  NewUserRegistration: Pick<NavigationProp<ParamListBase>, 'dispatch'> | undefined;
  UserInfoChanged: undefined;

  // The request layer lies below navigation, so it asks for these two screens by event.
  /** A request needs a user, but nobody is logged in. With 'sessionEnded', a session has just turned out to be over. */
  LoginRequired: 'sessionEnded' | undefined;
  /** A service demands real-name verification, and its message has had a second to be read. */
  RealNameRequired: undefined;

  /** The user has retried something that had failed to load on the current screen. */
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

  /** Contact fields clear the number that was typed into them. */
  clearPhoneNum: undefined;
  /** A payment has ended, and the app follows its return address. */
  OrderPaySuccess: '';
  /** The app has learned that the pay order with this id is paid. */
  PayOrderCharged: string;
  /** Money has been withdrawn from the balance to a card of the user's, or may have been. */
  BalanceWithdrawn: undefined;
  RefreshJDPayCardList: undefined;
  /** A withdrawal card has been added. */
  RefreshBankCardList: undefined;
  /** The wallet opens the diamond purchase. If that was open already, its choice is reset. */
  DiamondExchange: undefined;
  /** The user has entered where to send a prize. Carries the tab of the prize records that the user came from. */
  AddReceipts: number;

  /** A publish preset has been changed. */
  QuickPublishSetForm: undefined;

  /**
   * An order has changed, or may have changed: also after an action that was refused or got no answer. In screens, use
   * `useOrderChanges`.
   */
  orderChanged: OrderChange;

  /** The detail of this order carries out the action; without an id, the order detail opened last does. */
  ServiceOrderDo: { orderId?: string; action: OrderChatAction };
  orderServiceChatUnReadNum: undefined;
  AfterOrderChatUnReadNum: undefined;
  /** The seller has agreed to the request on the chat card of this id. */
  orderChatAgreeCancel: { id: string };

  // These reload the list of merchant kinds, and the centre of one kind.
  MerchantApplication: undefined;
  merchantManagerCenter: undefined;

  AddPublishHistory: undefined;
  ClearPublishHistory: undefined;
  NeedRefreshPublishList: undefined;
  FeeCalulationClearAllGameNoti: undefined;

  // Sent by the forms of merchants' offers to the lists.
  AddReceiveGoods: undefined;
  /** A merchant has set for the first time how they receive these goods. `goodsTypeId` is never a child type. */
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

// An error in one listener must not keep a logout or a payment from the others.
const emitter = createEmitter<AppEventPayloads>((error) => crashReporter.captureException(error));

function emit<Name extends AppEventName>(name: Name, ...payload: PayloadArgument<Name>): void;
function emit<Name extends AppEventName>(name: Name, payload: AppEventPayloads[Name]) {
  emitter.emit(name, payload);
}

export const appEvents = { ...emitter, emit };
