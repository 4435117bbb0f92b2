import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useRef } from 'react';
import { ShopState } from '#/core/api/goods/shopDetail';
import { appEvents } from '#/core/events/appEvents';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { type ParamsArgument, pushScreen, replaceScreen, returnTo } from '#/core/navigation/navigate';
import type { RootStackParams, ScreenName } from '#/core/navigation/routes';
import { useOnFront } from '#/core/navigation/useOnFront';
import { getGoodsInfoState } from '#/core/queries/selling';
import { ToastUtil } from '#/core/toast/ToastUtil';

const READING_MS = 1500;
const TELLING_MS = 2000;

/** What a published form leads to. */
export interface PublishEnding {
  isEdit: boolean;
  isCoins: boolean;
  /** Leaves the form below what it has led to. */
  stays?: boolean;
  /** Closes the screens that have led to the form: going back to them must not lead to a second publication. */
  closeEarlierSteps?: () => void;
  /** Tells a chat of the new goods, which then open without a look at their state. */
  tellChat?: (ShopNumber: string) => unknown;
}

/** Leads from a form whose goods have been published to the next screen. */
export function useAfterPublish(ending: PublishEnding) {
  const { isEdit, isCoins, stays = false, tellChat } = ending;
  const navigation = use(NavigationContext);
  const formKey = use(NavigationRouteContext)?.key ?? '';
  const published = useRef<string>(undefined);
  const hasLedOn = useRef(false);
  const reading = useTimeout();
  useHoldsDraft(() => published.current === undefined);

  function put<Name extends ScreenName>(name: Name, ...params: ParamsArgument<RootStackParams[Name]>) {
    if (stays) pushScreen(name, ...params);
    else replaceScreen(formKey, name, ...params);
  }

  function open(ShopNumber: string, isReviewed: boolean) {
    hasLedOn.current = true;
    if (isReviewed) put('CheckingView');
    else if (isEdit && returnTo('GoodsPublishListController')) return;
    // Game coins have no detail page.
    else if (isEdit || isCoins) put('GoodsPublishListController');
    else put('GoodsDetail', { ShopNumber });
  }

  /** Asks for the goods' state and opens what it leads to, but never over a screen that covers the form. */
  async function goOn() {
    const ShopNumber = published.current;
    if (ShopNumber === undefined || navigation?.isFocused() === false) return;
    if (tellChat) return open(ShopNumber, false);
    const goods = await getGoodsInfoState(ShopNumber);
    if (goods && navigation?.isFocused() !== false)
      open(ShopNumber, goods.ShopState === ShopState.AwaitingReview);
  }

  useOnFront((returned) => returned === 'screen' && !hasLedOn.current && goOn());

  return {
    /** Another press must not publish again: it only goes on to the next screen. */
    isPublished: () => published.current !== undefined,
    goOn,
    async finish(GoodsNo = '') {
      published.current = GoodsNo;
      ending.closeEarlierSteps?.();
      if (isEdit) appEvents.emit('NeedRefreshPublishList');
      ToastUtil.showText('发布成功！');
      tellChat?.(GoodsNo);
      await new Promise<void>((resolve) => reading.start(resolve, tellChat ? TELLING_MS : READING_MS));
      await goOn();
    },
  };
}
