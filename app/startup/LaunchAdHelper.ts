import { AdvertType, advertsApi } from '#/core/api/da/adverts';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { call } from '#/core/request/call';
import { handleImageUrl } from '#/core/text/addresses';

/** The advert shown over the launch screen. iOS only. */
export const LaunchAdHelper = {
  init(configuration: { sourceType: number }) {
    if (device.os === 'ios') sdk.launchAd.init(configuration);
  },

  async imageAdWithImageAdConfiguration(configuration: Record<string, string | number>) {
    if (device.os === 'ios') await sdk.launchAd.showImage(configuration);
  },
};

export async function showLaunchAdvert() {
  const adverts = await call(advertsApi.byType, { advertType: AdvertType.Launch });
  const picture = adverts.ok && handleImageUrl(adverts.data?.[0]?.AdInfosModels?.[0]?.ImgUrl);
  if (!picture) return;
  await LaunchAdHelper.imageAdWithImageAdConfiguration({
    imageNameOrURLString: picture,
    resizeMode: 'cover',
    imageOption: 'onlyLoad',
    duration: 5,
    skipButtonType: 'time',
  });
}
