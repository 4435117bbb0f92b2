import { useIsMounted } from '#/core/hooks/useIsMounted';
import { checkIllegalWords } from '#/core/queries/selling';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';

/**
 * Returns a check of whether the service allows a text about the goods. An empty text passes. If the text is not
 * allowed, the check tells the seller.
 */
export function useWordCheck() {
  const isMounted = useIsMounted();
  return async function passesWords(name: '商品标题' | '商品描述', text = '') {
    const isAllowed = !isFilled(text) || (await checkIllegalWords(text));
    if (isAllowed === false && isMounted()) ToastUtil.showText(`您输入的${name}包含不允许内容`);
    return isAllowed === true;
  };
}
