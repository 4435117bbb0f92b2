/*
 * Describes the searchable attributes of accounts, equipment and coins, and tests goods against a
 * query. Goods store a value under the attribute's name while queries use its identify, so
 * meetsAttribute finds the entry in ALL to get from one to the other. The ids of values are
 * positions counted from 1, so reordering a values list changes what existing queries mean.
 */
import { AttributeKind as Kind } from '#/core/api/goods/shopAttributes';

export interface Attribute {
  identify: string;
  name: string;
  kind: Kind;
  /** Absent for a number, which is searched by range. */
  values?: [string, ...string[]];
}

export const ACCOUNT_ATTRIBUTES = {
  calling: {
    identify: 'zy',
    name: '职业',
    kind: Kind.Multiple,
    values: ['剑客', '法师', '游侠', '刺客', '琴师', '医仙', '枪骑', '御灵师', '拳师', '机关师', '圣盾'],
  },
  level: { identify: 'dj', name: '等级', kind: Kind.NumberRange },
  power: { identify: 'zl', name: '战力', kind: Kind.NumberRange },
  sex: { identify: 'xb', name: '性别', kind: Kind.Single, values: ['男角色', '女角色'] },
  binding: { identify: 'bd', name: '绑定', kind: Kind.Select, values: ['可换绑', '未实名', '可二次实名'] },
} satisfies Record<string, Attribute>;

export const EQUIPMENT_ATTRIBUTES = {
  quality: { identify: 'pz', name: '品质', kind: Kind.Multiple, values: ['精良', '史诗', '传说', '神话'] },
  refinement: { identify: 'qh', name: '强化', kind: Kind.TextRange },
} satisfies Record<string, Attribute>;

export const COIN_ATTRIBUTES = {
  handover: {
    identify: 'jyfs',
    name: '交易方式',
    kind: Kind.Single,
    values: ['当面交易', '邮寄交易', '拍卖行'],
  },
} satisfies Record<string, Attribute>;

const ALL = [ACCOUNT_ATTRIBUTES, EQUIPMENT_ATTRIBUTES, COIN_ATTRIBUTES].flatMap<Attribute>(Object.values);

/** The id of an attribute's value in queries. */
export const valueIdentify = ({ identify, values }: Attribute, value: string) =>
  `${identify}${(values?.indexOf(value) ?? -1) + 1}`;

/** Whether the values of a goods item meet one entry of a query's attribute map. */
export function meetsAttribute(held: Record<string, string>, identify: string, wanted: string[]) {
  const attribute = ALL.find((each) => each.identify === identify);
  // An unknown identify or an empty list sets no condition.
  if (!attribute || wanted.length === 0) return true;
  const value = held[attribute.name] ?? '';
  // One match is enough. 史诗 becomes pz2, while a missing or unlisted value becomes pz0.
  if (attribute.values) return wanted.includes(valueIdentify(attribute, value));

  // Reads 120级 as 120 and +12 as 12. A missing value gives NaN, which fails every bound.
  const amount = Number.parseFloat(value);
  return wanted.every((entry) => {
    // Both prefixes have three characters, so min60 and max60 each leave 60.
    const bound = entry.slice('min'.length);
    if (bound === '') return true;
    return entry.startsWith('min') ? amount >= Number(bound) : amount <= Number(bound);
  });
}
