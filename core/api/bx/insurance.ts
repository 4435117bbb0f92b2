import { get, postJson, service } from '#/core/api/service';

/** The insurer whose explanation is shown. */
export const MAIN_INSURER = 200;

/** One way of insuring a trade in a game and goods type. */
export interface InsuranceConfig {
  ConfigurationId: string;
  /** Decides how the configuration is named, and whether `HighestAmount` caps its payout. */
  InsuranceCompany: number;
  /** Days of insurance; 365 or more count as permanent. */
  InsuranceTime: number;
  CustomConfigName?: string;
  /** The premium, in percent of the insured amount. */
  Rate: number;
  /** The payout, in percent of the insured amount. */
  LossRate: number;
  /** The highest amount that can be insured. */
  HighestAmount: number;
  /** Offered only from this amount on. */
  LowestAmount: number;
  LowestPremium: number;
  /** In tenths: 10 is no discount. */
  DiscountRate: number;
  /** HTML. */
  Remark?: string;
  IsDisable?: boolean;
}

export interface InsuranceQuery {
  LastId: string;
  GoodsTypeId: string;
  ObjectId?: string;
}

/** One insurer's explanations, as HTML. */
export interface InsuredDesc {
  CompanyCode: number;
  SellerInsuredDesc?: string;
  BuyerInsuredDesc?: string;
}

/** Whether the trades of a game and goods type can be insured, and from which amount on. */
export interface PremiumConfig {
  LastId?: string;
  /** The goods type's id. */
  GoodsType?: string;
  Exists?: boolean;
  LowestAmount?: number;
}

export const insuranceApi = service('bx', {
  premiumRules: postJson<Partial<InsuranceQuery>[], PremiumConfig[] | null>(
    '/Api/Configuration/GetPremiumConfig',
  ),
  configurations: get<InsuranceQuery, { List?: InsuranceConfig[] }>('/api/Configuration/Get'),
  descriptions: get<undefined, { List?: InsuredDesc[] }>('/Api/Configuration/GetInsuredDesc'),
});
