/** The lower and upper bound as typed; "" sets no bound. */
export interface Price {
  MinPrice: string;
  MaxPrice: string;
}

export const OPEN_PRICE: Price = { MinPrice: '', MaxPrice: '' };

export const PRICE_PRESETS = [
  { label: '200以内', MinPrice: '0', MaxPrice: '200' },
  { label: '200-500', MinPrice: '200', MaxPrice: '500' },
  { label: '500-1000', MinPrice: '500', MaxPrice: '1000' },
  { label: '1000-2000', MinPrice: '1000', MaxPrice: '2000' },
  { label: '2000以上', MinPrice: '2000', MaxPrice: '' },
];

export const presetOf = ({ MinPrice, MaxPrice }: Price) =>
  PRICE_PRESETS.find((preset) => preset.MinPrice === (MinPrice || '0') && preset.MaxPrice === MaxPrice);

export function priceTitleOf({ MinPrice, MaxPrice }: Price) {
  if (MinPrice && MaxPrice) return `${MinPrice}-${MaxPrice}`;
  if (MinPrice) return `>=${MinPrice}`;
  return MaxPrice && `<=${MaxPrice}`;
}

/** Why a price cannot be applied. A link can preset a bound that the fields would not accept. */
export function priceFault({ MinPrice, MaxPrice }: Price) {
  if (Number.isNaN(Number(MinPrice))) return '请输入有效的最低价';
  if (Number.isNaN(Number(MaxPrice))) return '请输入有效的最高价';
  if (MinPrice && MaxPrice && Number(MinPrice) > Number(MaxPrice)) return '最低价不能大于最高价';
  return undefined;
}
