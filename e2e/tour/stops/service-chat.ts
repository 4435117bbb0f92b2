/*
 * Takes the buyer through the service chat, from choosing a question type to the queue, a talk
 * with an agent and its end. Opened with a `goodsNum`, the chat offers an agent's controls without
 * a question being pressed first.
 */
import { userMessageApi } from '#/core/api/consult/userMessage';
import { pressing, type Stop } from '#/e2e/tour/stop';
import { GOODS } from '#/sandbox/world/goods/seeds';

const general = { route: 'RobotChat', account: 'buyer' } as const;
const aboutGoods = { ...general, params: { goodsNum: GOODS.merchantAccount } };

export const stops: Stop[] = [
  { ...general, shows: '您好，需要您选择问题类型哦~' },
  {
    ...general,
    variant: 'answers',
    async steps(app) {
      await app.button(/买到的账号如何换绑/).click();
      await app.button('未解决').click();
      // Typed key by key and not sent, so the picture shows the field with a draft in it.
      await app.field('消息').pressSequentially('退款');
    },
    shows: '转人工',
  },
  { ...general, variant: 'queue', steps: pressing(/账号与安全/), shows: '当前排队人数' },
  { ...general, variant: 'refused', steps: pressing(/投诉与建议/), shows: /该业务的客服已下班/ },
  { ...aboutGoods, variant: 'agent', shows: '结束会话' },
  { ...aboutGoods, variant: 'rating', steps: pressing('评价'), shows: '请对本次服务进行评价' },
  { ...aboutGoods, variant: 'ended', steps: pressing('结束会话'), shows: '开始新的会话' },
  {
    ...general,
    variant: 'failed',
    before: (app) => app.override(userMessageApi.firstVisit, { drop: true }),
    shows: '重新加载',
  },
];
