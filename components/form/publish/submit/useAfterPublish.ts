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

const PAUSE_MS = 1500;
const PAUSE_FOR_CHAT_MS = 2000;

/** What happens once the goods have been published. */
export interface PublishEnding {
  isEdit: boolean;
  isCoins: boolean;
  /** Opens the next screen above the form, instead of replacing it. */
  stays?: boolean;
  /** Closes the screens before the form: going back to them must not lead to a second publication. */
  closeEarlierSteps?: () => void;
  /** Sends the new goods to a chat. The next screen then opens without a check whether the goods are under review. */
  tellChat?: (ShopNumber: string) => unknown;
}

/** Opens the next screen once a form's goods have been published. */
export function useAfterPublish(ending: PublishEnding) {
  const { isEdit, isCoins, stays = false, tellChat } = ending;
  const navigation = use(NavigationContext);
  const formKey = use(NavigationRouteContext)?.key ?? '';
  const published = useRef<string>(undefined);
  const hasOpenedNext = useRef(false);
  const pause = useTimeout();
  useHoldsDraft(() => published.current === undefined);

  function put<Name extends ScreenName>(name: Name, ...params: ParamsArgument<RootStackParams[Name]>) {
    if (stays) pushScreen(name, ...params);
    else replaceScreen(formKey, name, ...params);
  }

  function open(ShopNumber: string, isReviewed: boolean) {
    hasOpenedNext.current = true;
    if (isReviewed) put('CheckingView');
    else if (isEdit && returnTo('GoodsPublishListController')) return;
    // Game coins have no detail page.
    else if (isEdit || isCoins) put('GoodsPublishListController');
    else put('GoodsDetail', { ShopNumber });
  }

  /** Opens the screen that fits the goods' state, but never over a screen that covers the form. */
  async function goOn() {
    const ShopNumber = published.current;
    if (ShopNumber === undefined || navigation?.isFocused() === false) return;
    if (tellChat) return open(ShopNumber, false);
    const goods = await getGoodsInfoState(ShopNumber);
    if (goods && navigation?.isFocused() !== false)
      open(ShopNumber, goods.ShopState === ShopState.AwaitingReview);
  }

  useOnFront((returned) => returned === 'screen' && !hasOpenedNext.current && goOn());

  return {
    /**
     * Whether the goods have been published. If so, another press must not publish again, but only open the next
     * screen.
     */
    isPublished: () => published.current !== undefined,
    goOn,
    async finish(GoodsNo = '') {
      published.current = GoodsNo;
      ending.closeEarlierSteps?.();
      if (isEdit) appEvents.emit('NeedRefreshPublishList');
      ToastUtil.showText('发布成功！');
      tellChat?.(GoodsNo);
      await new Promise<void>((resolve) => pause.start(resolve, tellChat ? PAUSE_FOR_CHAT_MS : PAUSE_MS));
      await goOn();
    },
  };
}
