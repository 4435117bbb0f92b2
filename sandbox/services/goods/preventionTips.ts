/*
 * Serves one fixed quiz question on fraud, with its answer choices packed into a single text, one
 * per line.
 */
import { preventionTipsApi } from '#/core/api/goods/preventionTips';
import { serve } from '#/sandbox/gateway/handlers';

export const preventionTips = serve(preventionTipsApi, {
  question: () => ({
    ForeignKey: '有人自称平台客服，要求您先缴纳保证金才能收款，您应该怎么做？',
    Remark: ['按对方的要求转账', '拒绝，并向平台客服核实', '把短信验证码告诉对方'].join('\n'),
    Value: '2',
  }),
});
