import { DepositArticleId, SHARE_URL, WithdrawalArticleId } from '#/core/constants/settings';

/** What a tips icon explains. A page can hold links. */
export type Tip = { message: string } | { page: string };

/** A page that ends in a link to a help article. */
export const helpPage = (text: string, link: string, articleId: string) =>
  `<div style="font-size:12px;color:#666666">${text}<br/><a href="${SHARE_URL}help_detail?id=${articleId}">${link}</a></div>`;

export const TIPS = {
  pictures: {
    message:
      '上传商品截图能够有效增加商品关注度，获得“有图”标识，大幅提升订单成交率，强烈建议上传商品截图。\n单张图片需小于20M，不能带有角色名，QQ号、联系方式、广告等违规信息。',
  },
  tradeHours: {
    message:
      '您发布的商品仅会在方便交易时间段在商品列表展示，非方便交易时间段内商品无法被购买。\n如果选择的时间段结束时间小于开始时间，如11点-8点，代表11点到次日8点。',
  },
  funds: {
    page: helpPage(
      '交易成功系统将资金转入您选择的账户，选择我的银行卡时，订单交易成功后系统自动将资金提现到当前默认银行卡。选择我的Velmora账户时，订单交易成功后，系统将资金转入您的Velmora账户，由用户手动申请提现。',
      '提现收费标准',
      WithdrawalArticleId,
    ),
  },
  safeGuard: {
    message:
      '参与安全保障的商品，拥有“安全保障”标识，商品排名靠前，买家更喜欢购买，订单交易成功后，按安全保障时长资金延迟到账。',
  },
  deposit: {
    page: helpPage(
      '参与押金赔付的商品带有“押金赔付”标识，排名更靠前，买家更喜欢购买。押金赔付商品被买家支付购买后，由于卖家原因导致订单被取消，按订单数量将押金赔付给买家。',
      '查看详情',
      DepositArticleId,
    ),
  },
  assignedBuyer: {
    message: '指定买家购买商品将不会在商品列表展示，由卖家分享商品链接给买家，买家凭购买密码购买。',
  },
  priceReduction: {
    message:
      '允许求降价的商品在商品详情页显示“求降价”按钮，买家可向卖家发起求降价请求，如您发布的商品为一口价，请关闭求降价。',
  },
} satisfies Record<string, Tip>;
