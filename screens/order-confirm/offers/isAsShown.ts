import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import type { Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** A `useLoad` whose data the screen draws. */
interface Shown<Data> {
  data: Data | undefined;
  setData: (update: () => Data) => void;
}

/**
 * Loads the ordered data again, since the request names no price. If `dealOf` returns another deal, shows the new data
 * and returns false: the buyer must see it before the next press. `whyNot` returns any other reason not to order.
 */
export async function isAsShown<Data>(
  isStillThere: IsStillThere,
  { data: shown, setData }: Shown<Data>,
  read: () => Promise<Outcome<Data>>,
  dealOf: (data: NonNullable<Data>) => string,
  whyNot?: (data: NonNullable<Data>) => string | undefined,
) {
  const now = await read();
  if (!now.ok || !isStillThere()) return false;
  const { data } = now;
  const obstacle = data && whyNot?.(data);
  if (!obstacle && (!data || !shown || dealOf(data) === dealOf(shown))) return true;
  if (data) setData(() => data);
  ToastUtil.showText(obstacle ?? '商品信息发生变化，请核对后再提交订单');
  return false;
}
