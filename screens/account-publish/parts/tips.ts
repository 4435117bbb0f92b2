import { helpPage } from '#/components/form/publish/page/tips';
import { ScreenshotArticleId } from '#/core/constants/settings';

/** What the tips icons of rows for accounts explain. */
export const ACCOUNT_TIPS = {
  pictures: {
    message: [
      '1.最多可上传100张您认为有亮点的图片，与认证截图同时显示。',
      '2.上传商品截图能够有效增加商品关注度，获得“有图”标识，大幅提升订单成交率，强烈建议上传商品截图。',
      '3.单张图片需小于20M，不能带人物角色名，支持jpg，gif，bmp，png格式。不能带有QQ号、联系方式、广告等违规信息。',
    ].join('\n'),
  },
  screenshotCheck: {
    page: helpPage(
      [
        '1.免费服务，客服帮您截图，不限图片数量，360度的快照扫描，仿真游戏环境。',
        '2.为保证客服顺利上号截图，请您提供正确的密码及密保卡信息，并在发布半个小时内不要登录游戏或修改相关密码。',
      ].join('<br/>'),
      '查看详情',
      ScreenshotArticleId,
    ),
  },
};
