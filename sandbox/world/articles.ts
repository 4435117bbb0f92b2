/*
 * Holds fixed lists of notices, activities and help articles, all built by `article` when the
 * module loads. Some help articles take their ids from the sandbox settings, so that an id
 * configured there leads to an article.
 */
import type { Article } from '#/core/api/cms/articles';
import { sandboxSettings } from '#/sandbox/settings';

/**
 * Both times are ten o'clock on the given day: "2025-06-18" becomes "2025-06-18 10:00:00".
 */
function article(Id: string, Title: string, day: string, ...paragraphs: string[]): Article {
  const time = `${day} 10:00:00`;
  // Paragraphs go into the markup unescaped, so a < or & in the text would be read as HTML.
  const Content = paragraphs.map((text) => `<p>${text}</p>`).join('');
  return { Id, Title, CreateTime: time, UpdateTime: time, Content };
}

/** Newest first. */
export const NOTICES = [
  article(
    '1001',
    '谨防冒充客服的站外交易骗局',
    '2025-06-18',
    '近期有不法分子冒充平台客服，以“保证金”“解冻费”为由诱导用户转账。',
    '平台客服只会在订单聊天中与您联系，不会索要支付密码或验证码。',
  ),
  article(
    '1002',
    '账号交易包赔服务全面升级',
    '2025-06-02',
    '即日起，购买包赔服务的账号订单理赔时效缩短至3个工作日。',
  ),
  article(
    '1003',
    '提现到账时间调整说明',
    '2025-05-20',
    '银行卡提现预计2小时内到账，节假日以银行处理时间为准。',
  ),
  article(
    '1004',
    '星渊幻想首充续充专区上线',
    '2025-05-08',
    '专区商品均由认证商家提供，下单后最快5分钟到账。',
  ),
  article(
    '1005',
    '未成年人禁止参与交易的声明',
    '2025-04-22',
    '平台不向未成年人提供交易服务，所有用户须完成实名认证。',
  ),
  article('1006', '支付系统升级维护完成', '2025-04-03', '支付与提现已全部恢复，感谢您的耐心等待。'),
];

/**
 * Nothing sorts this list, so the order written here is the order it has.
 */
export const ACTIVITIES = [
  article(
    '3001',
    '苍穹剑歌新服开启，下单立减最高30元',
    '2025-06-20',
    '活动期间购买新服金币与装备，可叠加使用平台红包。',
  ),
  article('3002', '连续签到七天，积分翻倍', '2025-06-06', '每日签到领积分，第七天额外获得一次抽奖机会。'),
];

/**
 * One id is written out, the others come from the settings. A setting of "2003" would give two
 * articles the same id.
 */
export const HELP_ARTICLES = [
  article(
    sandboxSettings.EXPO_PUBLIC_COMPENSATION_ARTICLE_ID,
    '什么是永久包赔？',
    '2025-03-12',
    '购买带有永久包赔的账号后，若账号被原号主找回，平台将协助追回；无法追回的，按订单成交价赔付。',
    '申请理赔时，请在订单详情中发起售后并提供无法登录的截图。',
  ),
  article(
    sandboxSettings.EXPO_PUBLIC_WITHDRAWAL_ARTICLE_ID,
    '提现收费标准',
    '2025-03-12',
    '免费额度内的提现不收取手续费，超出部分按所选银行卡的费率收取。',
  ),
  article(
    '2003',
    '如何购买游戏商品？',
    '2025-03-10',
    '选择游戏与区服，确认订单并完成支付，再按订单聊天中的指引收货。',
  ),
  article(
    sandboxSettings.EXPO_PUBLIC_DEPOSIT_ARTICLE_ID,
    '什么是押金赔付？',
    '2025-03-08',
    '发布商品时按件缴纳押金，商品展示“押金赔付”标识。',
    '因卖家原因取消订单时，押金按订单数量赔付给买家；正常完成的订单，押金原路退还。',
  ),
];
