import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import type { CompositeScreenProps, NavigatorScreenParams } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { AccountPublishParams } from '#/core/navigation/params/accountPublish';
import type { BuyParams } from '#/core/navigation/params/buy';
import type { GoodsDetailParams } from '#/core/navigation/params/goodsDetail';
import type { HomeParams } from '#/core/navigation/params/home';
import type { LoginParams } from '#/core/navigation/params/login';
import type { MediaParams } from '#/core/navigation/params/media';
import type { MerchantParams } from '#/core/navigation/params/merchant';
import type { MerchantMallsParams } from '#/core/navigation/params/merchantMalls';
import type { MessageParams } from '#/core/navigation/params/message';
import type { OrderConfirmParams } from '#/core/navigation/params/orderConfirm';
import type { OrderDetailParams } from '#/core/navigation/params/orderDetail';
import type { OrdersParams } from '#/core/navigation/params/orders';
import type { PayParams } from '#/core/navigation/params/pay';
import type { PublishParams } from '#/core/navigation/params/publish';
import type { SecurityParams } from '#/core/navigation/params/security';
import type { SellParams } from '#/core/navigation/params/sell';
import type { SellerGoodsParams } from '#/core/navigation/params/sellerGoods';
import type { ServiceParams } from '#/core/navigation/params/service';
import type { WebViewParams } from '#/core/navigation/params/webView';

/** The stack's routes, by the area of `screens/` that draws them. `undefined`: no parameters of its own. */
interface AreaParams {
  'web-view': WebViewParams;
  media: MediaParams;
  login: LoginParams;
  home: HomeParams;
  buy: BuyParams;
  'goods-detail': GoodsDetailParams;
  'order-confirm': OrderConfirmParams;
  pay: PayParams;
  message: MessageParams;
  sell: SellParams;
  publish: PublishParams;
  orders: OrdersParams;
  'order-detail': OrderDetailParams;
  service: ServiceParams;
  'seller-goods': SellerGoodsParams;
  security: SecurityParams;
  merchant: MerchantParams;
  'merchant-malls': MerchantMallsParams;
  'account-publish': AccountPublishParams;
}

export type Area = keyof AreaParams;
export type RouteOf<A extends Area> = keyof AreaParams[A] & ScreenName;
export type ScreenName = { [A in Area]: keyof AreaParams[A] }[Area];

type OwnParams<Name> = { [A in Area]: Name extends keyof AreaParams[A] ? AreaParams[A][Name] : never }[Area];

/** Every route may be given a `title`; parameters that are all optional may be left out. */
type Titled<Own> = [Own] extends [undefined]
  ? { title?: string } | undefined
  : (NonNullable<Own> & { title?: string }) | (Partial<Own> extends Own ? undefined : never);

export type TabParams = {
  /** A link hands on the first pair of its query, which Home does not read. */
  Home: Record<string, string> | undefined;
  Buy: { fromType?: string | number; property?: string } | undefined;
  EmptySell: undefined;
  Message: undefined;
  Mine: undefined;
};

export type TabName = keyof TabParams;

export type RootStackParams = { Tabbar: NavigatorScreenParams<TabParams> | undefined } & {
  [Name in ScreenName]: Titled<OwnParams<Name>>;
};

export type ScreenProps<Name extends keyof RootStackParams> = NativeStackScreenProps<RootStackParams, Name>;

export type TabProps<Name extends TabName> = CompositeScreenProps<
  BottomTabScreenProps<TabParams, Name>,
  ScreenProps<'Tabbar'>
>;

/** What an area's `entry.ts` exports. */
export type AreaScreens<A extends Area> = { [Name in RouteOf<A>]: ComponentType<ScreenProps<Name>> };

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootStackParams {}
  }
}
