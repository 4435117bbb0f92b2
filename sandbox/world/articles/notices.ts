/*
 * Builds the notice categories and the activities, partly from articles written by hand and partly
 * from wordings filled in with the names of games. `aboutGames` numbers and dates the generated
 * ones. The first category holds 6 + 114 = 120 articles, three pages at 50 a page. Its generated
 * part starts on 2025-04-01, just before the oldest platform notice of 2025-04-03, which keeps the
 * whole list newest first.
 */
import dayjs from 'dayjs';
import type { Article } from '#/core/api/cms/articles';
import { addressOf } from '#/sandbox/addresses';
import { pictures } from '#/sandbox/art/pictures';
import { sandboxSettings } from '#/sandbox/settings';
import { ALL_GAMES } from '#/sandbox/world/catalogue/games';
import { article } from './article';

/**
 * An article written for the mobile site. It brings the site's own head, title and time, and a link to the Buy page.
 */
export const WEB_ARTICLE: Article = {
  ...article('1004', '星渊幻想首充续充专区上线', '2025-05-08'),
  Content: `
    <div id="head-wrap">Velmora 手机版</div>
    <div class="bodyContain" style="position:relative;top:64px">
      <div class="${sandboxSettings.EXPO_PUBLIC_SITE_CONTENT_CLASS}" style="margin-top:48px">
        <div class="title">星渊幻想首充续充专区上线</div>
        <div class="time_box">发布于 2025-05-08</div>
        <p>专区商品均由认证商家提供，下单后最快5分钟到账。</p>
        <p><img alt="首充续充专区" src="${pictures.banner('zone', '首充续充专区', '认证商家 极速到账')}"></p>
        <p>首次充值请先完成账号验证，续充时选择同一账号即可。</p>
        <p><a href="${addressOf('m', '/#/buy_index')}" target="_blank">去逛逛</a></p>
      </div>
    </div>`,
};

/** Home's strip shows these. Newest first, as every list here. */
const PLATFORM_NOTICES = [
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
  WEB_ARTICLE,
  article(
    '1005',
    '未成年人禁止参与交易的声明',
    '2025-04-22',
    '平台不向未成年人提供交易服务，所有用户须完成实名认证。',
  ),
  article('1006', '支付系统升级维护完成', '2025-04-03', '支付与提现已全部恢复，感谢您的耐心等待。'),
];

/**
 * Takes the name of a game and returns the title and the text of one article about it.
 */
type Wording = (game: string) => [title: string, text: string];

/**
 * `aboutGames` goes through these in turn, so adding or removing one changes which game gets which
 * wording.
 */
const GAME_NEWS: Wording[] = [
  (game) => [
    `${game}例行维护期间暂停交易的通知`,
    `${game}将于当日6:00至10:00停服维护，期间相关订单顺延发货，不计入超时。`,
  ],
  (game) => [`${game}新区服现已开放交易`, `即日起可在平台发布和购买${game}新区服的商品。`],
  (game) => [`${game}商品发布规则调整`, `发布${game}商品时，请如实填写区服、等级与绑定情况。`],
];

/**
 * With two wordings, the generated articles alternate between the lower fee and the red packet
 * draw.
 */
const GAME_EVENTS: Wording[] = [
  (game) => [`${game}专场：交易手续费立减20%`, `活动期间出售${game}商品，手续费按八折收取。`],
  (game) => [`${game}周年庆，下单抽红包`, `活动期间完成${game}订单，即可抽取最高88元红包。`],
];

/** One article every third day before `from`, about each game in turn. */
const aboutGames = (count: number, firstId: number, from: string, wordings: Wording[]) =>
  Array.from({ length: count }, (_, index) => {
    // The index wraps round at the end of the games: if there were 5, index 7 would take the one
    // at position 2.
    const game = ALL_GAMES[index % ALL_GAMES.length]?.Name ?? '';
    // Wordings wrap on their own count, apart from the games. Of the three news wordings, index 4
    // takes the second, as 4 % 3 = 1.
    const wording = wordings[index % wordings.length];
    // With no wordings at all, the article would get an empty title and text.
    const [title, text] = wording?.(game) ?? ['', ''];
    // Index 0 falls on `from` itself: 2025-06-10 is followed by 2025-06-07 and 2025-06-04.
    const day = dayjs(from).subtract(index * 3, 'day');
    // Ids count up from `firstId`: 114 articles from 10001 end at 10114, and 50 from 20001 end at
    // 20050. The ranges must stay clear of each other and of the ids written by hand, because
    // articles are looked up by id across all categories.
    return article(String(firstId + index), title, day.format('YYYY-MM-DD'), text);
  });

/** Three pages, exactly one page, and nothing. */
export const NOTICE_CATEGORIES = [
  {
    CategoryNum: '51',
    Title: '平台公告',
    articles: [...PLATFORM_NOTICES, ...aboutGames(114, 10_001, '2025-04-01', GAME_NEWS)],
  },
  { CategoryNum: '52', Title: '活动公告', articles: aboutGames(50, 20_001, '2025-06-10', GAME_EVENTS) },
  { CategoryNum: '53', Title: '处罚公示', articles: [] },
];

/**
 * Kept apart from `NOTICE_CATEGORIES`, so these articles do not appear in the lists made from it.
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
