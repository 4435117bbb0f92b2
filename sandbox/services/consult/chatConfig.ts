/*
 * Gives a signed-in user one fixed HTML warning, whatever name is asked for.
 */
import { chatConfigApi } from '#/core/api/consult/chatConfig';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const chatConfig = serve(chatConfigApi, {
  byName: signedIn(() => ({
    Value: '<p>售后处理期间请保留聊天与游戏内截图，<b>切勿私下转账</b>或向任何人提供验证码。</p>',
  })),
});
