import { type ListCaptchaAnswer, listCaptchaApi } from '#/core/api/goods/listCaptcha';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';

/** What the captcha needs when the goods list has been queried too often; null after a shown failure. */
export const shopListCodeConfig = () => call(listCaptchaApi.config).then(dataOrNull);

/** Once this succeeds, the list may be loaded again. */
export const clearShopListCode = (answer: ListCaptchaAnswer) => call(listCaptchaApi.clear, answer);
