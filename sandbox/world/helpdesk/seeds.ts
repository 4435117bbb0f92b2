import { type ServiceChatMessage, ServiceContentType, ServiceSender } from '#/core/api/consult/serviceChat';
import { pictures } from '#/sandbox/art/pictures';
import type { Clock } from '#/sandbox/world/clock';
import type { Helpdesk } from '#/sandbox/world/helpdesk/helpdesk';
import { ServiceApp } from '#/sandbox/world/helpdesk/record';
import { answerTo, welcome } from '#/sandbox/world/helpdesk/robot';
import { AGENT, ROBOT } from '#/sandbox/world/helpdesk/staff';
import type { Users } from '#/sandbox/world/users';

/** The customer and an agent take turns. */
const CHATTER = [
  '你好，我昨天买的号还没收到',
  '您好，请提供一下订单尾号',
  '尾号是 0007',
  '查到了，卖家正在准备换绑',
  '大概要多久？',
  '一般三十分钟以内',
  '好的，我等一下',
  '期间请保持手机畅通，平台会短信通知您',
  '手机号可以改吗？',
  '可以，在 安全中心 里修改绑定手机',
  '改了会影响这单吗？',
  '不会的，请放心',
  '卖家让我加QQ，可以加吗',
  '请不要在平台外交易，谨防诈骗',
  '明白了，谢谢提醒 [/thumbsup]',
  '应该的 [/smile_kf]',
  '对了，买号要交保险吗？',
  '账号类商品建议投保，被找回可以赔付',
  '保费多少？',
  '按成交价的 5% 起，下单时可以选择',
  '已经下单了还能补吗？',
  '可以，在订单详情里点“增值保险”',
  '好的我去看看',
  '有问题随时联系我们',
  '号收到了，怎么换绑？',
  '先登录游戏，在“设置-账号安全”里操作',
  '需要原手机验证码吗',
  '需要，卖家会在聊天里告诉您',
  '换绑成功了',
  '恭喜您，记得到订单详情确认收货',
];

/** More than two pages, with every kind of message. */
export function seedHelpdesk({ customers, dialogs }: Helpdesk, clock: Clock, users: Users) {
  const customer = customers.ofUser(users.named('buyer'));
  const dialog = dialogs.open(customer, ServiceApp.General);
  const say = (message: Partial<ServiceChatMessage>) => {
    const CreateTime = clock.ago(3000 - dialog.messages.length, 'minute');
    dialogs.record(dialog, { CreateTime, ...message });
  };
  const ask = (to: Partial<ServiceChatMessage>, message: Partial<ServiceChatMessage>) =>
    say({
      AppType: to.AppType,
      ServiceType: to.ServiceType,
      SenderType: ServiceSender.User,
      SenderId: customer.id,
      SenderName: customer.name,
      Readed: 1,
      ...message,
    });

  say(welcome(dialog));
  for (const [index, Content] of CHATTER.entries()) {
    if (index % 2) say({ ...AGENT, Content });
    else ask(AGENT, { Content });
  }
  const shots = [1, 2].map((page) => `https:${pictures.screenshot('question', page)}`);
  ask(AGENT, { Content: shots.join(','), ContentType: ServiceContentType.TextWithImages });
  for (const question of [
    '买到的账号如何换绑？',
    '如何申请退款？',
    '截图',
    '视频',
    '谢谢',
    '订单多久发货？',
  ]) {
    ask(ROBOT, { Content: question });
    say(answerTo(question, dialog));
  }
}
