import { Dimensions } from 'react-native';
import { navigateTo } from '#/core/navigation/navigate';
import { device } from '#/core/platform/device';
import { Helper } from '#/core/validation/emptiness';
import type { ImageBrowserItem } from './imageBrowserItem';

const GUARDED_PICTURE_SHARE = 0.9;

function withToken(item: ImageBrowserItem, token: string): ImageBrowserItem {
  const window = Dimensions.get('window');
  return {
    ...item,
    width: item.width || window.width * GUARDED_PICTURE_SHARE,
    height: item.height || window.height * GUARDED_PICTURE_SHARE,
    props: { ...item.props, source: { ...item.props?.source, headers: { Authorization: token } } },
  };
}

/** For iOS. Opens pictures in the app's gallery and videos in its player. Pictures that need a token get no title. */
const ImageBrowserModule = {
  showImageBrowserWithTitle(title: string | undefined, imageDatas: ImageBrowserItem[], index: number) {
    navigateTo('ImageGalleryView', { imageDatas, index, title });
  },
  showImageBrowserWithDataSource(imageDatas: ImageBrowserItem[], index: number, token?: string) {
    if (imageDatas[index]?.type === 'video') navigateTo('VideoView', { imageDatas, index });
    else navigateTo('ImageGalleryView', { imageDatas, index, token });
  },
};

/** Opens pictures and videos full screen. A `token` is the whole `Authorization` value. */
export const ImageBrowserTool = {
  showImage(list: ImageBrowserItem[], index = 0, token = '', title?: string) {
    const isGuarded = !Helper.isEmpty(token);
    if (device.os !== 'ios') {
      const imageDatas = isGuarded ? list.map((item) => withToken(item, token)) : list;
      navigateTo('ImageGalleryView', { imageDatas, index, token, title });
    } else if (isGuarded) {
      ImageBrowserModule.showImageBrowserWithDataSource(list, index, token);
    } else {
      ImageBrowserModule.showImageBrowserWithTitle(title, list, index);
    }
  },

  showVideo(list: ImageBrowserItem[], index = 0, token?: string) {
    if (device.os === 'ios') ImageBrowserModule.showImageBrowserWithDataSource(list, index, token);
    else navigateTo('VideoView', { imageDatas: list, index });
  },
};
