/*
 * Builds one scripted conversation for an order as an array of sender and content pairs. Sender
 * ids come from the order or from `AGENT`, and the contents are JSON texts. The pairs carry no
 * number or time, so their place in the array is what decides the order of the chat.
 */
import { ChatContentType, OrderCardKind } from '#/core/api/imservice/chatMessage';
import { addressOf } from '#/sandbox/addresses';
import { pictures } from '#/sandbox/art/pictures';
import { groupEvent, notice, said } from '#/sandbox/world/chats/content';
import { AGENT } from '#/sandbox/world/chats/record';
import type { Order } from '#/sandbox/world/orders/record';

export type Line = [senderId: string | undefined, content: string];

/** Buyer and seller take turns. */
const CHATTER = [
  '这把武器是绑定的吗？',
  '未绑定，到手就能装备',
  '强化到多少了？',
  '强化 +12，孔也打满了',
  '宝石一起给吗',
  '一起给，都镶在上面',
  '那太好了 [/heart_eyes]',
  '你角色多少级？要 80 级才能用',
  '刚好 82',
  '那没问题',
  '我在排队，前面还有三百多人',
  '不急，晚上人多',
  '你在几线？',
  '3 线，主城仓库门口',
  '我背包好像满了',
  '先清两个格子出来',
  '清好了',
  '交易锁解了吗？',
  '还要等十分钟 [/sweat_smile]',
  '好，我先去做个日常',
  '邮寄行不行',
  '邮寄要扣税，当面划算',
  '那还是当面吧',
  '嗯，到了喊我',
  '刚才掉线了',
  '看到了，重新组你',
  '进队了',
  '稍等，我去仓库取',
];

/** More than two pages, with every kind of message and some that no chat can draw. */
export function longTalk({ buyerId, sellerId, lines }: Order): Line[] {
  // An order without lines leaves `line` undefined. `JSON.stringify` then drops the three
  // undefined fields, and the card keeps just its `GameIcon`.
  const [line] = lines;
  const goods = {
    ShopID: line?.listing.number,
    Title: line?.listing.title,
    Price: line?.unitPrice,
    GameIcon: pictures.item('chat card'),
  };
  const reminder = { SubType: OrderCardKind.Notice, Text: '卖家已开始备货，请保持角色<b>在线</b>。' };

  // Two entries are deliberately not plain `said` output: one is parsed and written again to add
  // `IsDelete: 1`, and one is cut off in the middle, so that `JSON.parse` throws on it.
  return [
    ...CHATTER.map((text, index): Line => [index % 2 ? sellerId : buyerId, said(text)]),
    [undefined, groupEvent('客服加入了会话')],
    [AGENT, said('[/hi_kf] 两位好，本单由我全程跟进')],
    [AGENT, said(`请先签署电子合同 ${addressOf('contract', '/sign')}`, ChatContentType.OtherText)],
    [buyerId, JSON.stringify({ ...JSON.parse(said('发错了')), IsDelete: 1 })],
    [sellerId, '{"Type":1,"MsgCon'],
    [sellerId, said(pictures.video, ChatContentType.Video)],
    [sellerId, said(pictures.screenshot('long talk', 1), ChatContentType.Image)],
    [buyerId, said(JSON.stringify(goods), ChatContentType.GoodsCard)],
    [undefined, notice(JSON.stringify(reminder), ChatContentType.OrderCard)],
    [buyerId, said('[@usertype3] 合同签好了')],
    [AGENT, said('收到，可以开始交易了 [/ok_kf]')],
    [sellerId, said('装备取出来了，点我交易 [/thumbsup]')],
  ];
}
