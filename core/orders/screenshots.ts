import type { ScreenshotGroup } from '#/core/api/order/orderActions';
import { WATERMARK } from '#/core/goods/pictures';
import { ToastUtil } from '#/core/toast/ToastUtil';

const ENOUGH_VIEWED = 10;

/** The watermarked copy of every picture of every group, in order. */
export const watermarkedAddresses = (groups: readonly ScreenshotGroup[] | null | undefined) =>
  (groups ?? [])
    .flatMap((group) => group?.Items ?? [])
    .flatMap((item) => (item?.ItemValue ? [`${item.ItemValue}${WATERMARK}`] : []));

/** Whether the buyer has viewed ten screenshots of an account, or all. Only then may they buy it. Tells them if not. */
export function passViewingGate(viewed: Iterable<number>, pictureCount: number) {
  const seen = new Set([...viewed].filter((position) => position < pictureCount));
  const passes = seen.size >= Math.min(pictureCount, ENOUGH_VIEWED);
  if (!passes) ToastUtil.showText('查看10张或全部截图后才能确认购买');
  return passes;
}
