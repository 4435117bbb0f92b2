/*
 * Answers insurance queries from the sandbox world's tables and from fixed HTML texts. Premium
 * rules are looked up for each query's goods type and plans by `LastId`, while the descriptions
 * are the same for every caller.
 */
import { insuranceApi } from '#/core/api/bx/insurance';
import { pictures } from '#/sandbox/art/pictures';
import { serve } from '#/sandbox/gateway/handlers';
import { insurancePlansOf, premiumRuleOf } from '#/sandbox/world/insurance';

const shield = `<img src="${pictures.menuIcon('insurance', 'shield')}" width="28">`;

export const insurance = serve(insuranceApi, {
  // One row comes back per query, in the order asked, with its `LastId` repeated so that the
  // caller can match rows. The rule is spread last, so a field it shares with the row would win.
  premiumRules: (queries) =>
    queries.map(({ LastId, GoodsTypeId }) => ({
      LastId,
      GoodsType: GoodsTypeId,
      ...premiumRuleOf(GoodsTypeId),
    })),
  configurations: ({ LastId }) => ({ List: insurancePlansOf(LastId) }),

  descriptions: () => ({
    List: [
      {
        CompanyCode: 201,
        SellerInsuredDesc: '<p>体验保障由平台提供。</p>',
        BuyerInsuredDesc: '<p>体验保障由平台提供。</p>',
      },
      {
        CompanyCode: 200,
        SellerInsuredDesc: `<p>${shield} 投保的商品带有保障标识，更受买家信任。保费在交易成功后从货款中扣除。</p>`,
        BuyerInsuredDesc: `<p>${shield} 服务期内账号被找回，平台协助追回；无法追回的，按约定比例赔付。</p>`,
      },
    ],
  }),
});
