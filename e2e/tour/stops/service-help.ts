/*
 * Covers the pages where users look for help: the chat list, the call centre, the help centre and
 * the notices. One route is often visited under several accounts or parameters, and `variant`
 * tells those visits apart.
 */
import { serviceArticlesApi } from '#/core/api/cms/articles';
import type { Stop } from '#/e2e/tour/stop';
import { articleWithId } from '#/sandbox/world/articles/articles';
import { WEB_ARTICLE } from '#/sandbox/world/articles/notices';

export const stops: Stop[] = [
  { route: 'ImChatList', account: 'buyer', shows: '下单后约20分钟即可完成换绑。' },
  { route: 'ImChatList', account: 'merchant', variant: 'many-unread', shows: '99' },
  { route: 'ImChatList', account: 'newcomer', variant: 'empty', shows: '什么都没找到呢～' },
  { route: 'CallCenter', shows: '什么是永久包赔？' },
  {
    route: 'CallCenter',
    variant: 'failed',
    // `before` runs ahead of the opening, so the first request for articles is already dropped.
    before: (app) => app.override(serviceArticlesApi.newest, { drop: true }),
    shows: '重新加载',
  },
  { route: 'HelperCenter', shows: '如何购买游戏商品？' },
  { route: 'NoticeList', shows: '谨防冒充客服的站外交易骗局' },
  {
    route: 'NoticeList',
    variant: 'empty',
    // The empty list belongs to this tab, which has to be pressed first.
    steps: (app) => app.tab('处罚公示').click(),
    shows: '什么都没找到呢～',
  },
  {
    route: 'NoticeDetail',
    params: { title: '公告详情', content: WEB_ARTICLE },
    shows: '2025-05-08 10:00:00',
  },
  {
    route: 'NoticeDetail',
    variant: 'help',
    params: { title: '帮助详情', content: articleWithId('2001') },
    shows: '什么是永久包赔？',
  },
];
