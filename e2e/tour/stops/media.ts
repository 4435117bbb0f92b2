import type { Stop } from '#/e2e/tour/stop';
import { pictures } from '#/sandbox/art/pictures';

const imageDatas = pictures.screenshots(7, 4).map((url) => ({ type: 'image' as const, url }));

export const stops: Stop[] = [
  { route: 'ImageGalleryView', params: { imageDatas, index: 1, title: '角色截图' }, shows: '2/4' },
  { route: 'VideoView', params: { imageDatas: [{ type: 'video', url: pictures.video }] } },
  {
    route: 'CheckpersionView',
    os: 'android',
    params: { alertTitle: '需要获取您的相册权限', alertMessage: '用于上传头像、联系客服上传图片等功能' },
  },
];
