import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useRef } from 'react';
import { ShopState } from '#/core/api/goods/shopDetail';
import { appEvents } from '#/core/events/appEvents';
import { useTimeout } from '#/core/hooks/useTimeout';
import { closeScreen, navigateTo, replaceScreen } from '#/core/navigation/navigate';
import { useOnFront } from '#/core/navigation/useOnFront';
import type { PublishKind } from '#/core/publish/draft';
import { getGoodsInfoState } from '#/core/queries/selling';
import { ToastUtil } from '#/core/toast/ToastUtil';

const READING_MS = 1500;

/** Leads from a form whose goods have been published to the next screen. */
export function useAfterPublish(kind: PublishKind, isEdit: boolean) {
  const navigation = use(NavigationContext);
  const formKey = use(NavigationRouteContext)?.key ?? '';
  const published = useRef<string>(undefined);
  const reading = useTimeout();

  function open(ShopNumber: string, isReviewed: boolean) {
    if (isReviewed) navigateTo('CheckingView');
    else if (isEdit) navigateTo('GoodsPublishListController', {});
    // Game coins have no detail page.
    else if (kind === 'coins') replaceScreen(formKey, 'GoodsPublishListController');
    else replaceScreen(formKey, 'GoodsDetail', { ShopNumber });
    // Going back must not lead to a form that has done its work.
    closeScreen(formKey);
  }

  /** Asks for the goods' state and opens what it leads to, but never over a screen that covers the form. */
  async function goOn() {
    const ShopNumber = published.current;
    if (ShopNumber === undefined || navigation?.isFocused() === false) return;
    const goods = await getGoodsInfoState(ShopNumber);
    if (goods && navigation?.isFocused() !== false)
      open(ShopNumber, goods.ShopState === ShopState.AwaitingReview);
  }

  useOnFront((returned) => returned === 'screen' && goOn());

  return {
    /** Another press must not publish again: it only goes on to the next screen. */
    isPublished: () => published.current !== undefined,
    goOn,
    async finish(GoodsNo = '') {
      published.current = GoodsNo;
      if (isEdit) appEvents.emit('NeedRefreshPublishList');
      ToastUtil.showText('发布成功！');
      await new Promise<void>((resolve) => reading.start(resolve, READING_MS));
      await goOn();
    },
  };
}
