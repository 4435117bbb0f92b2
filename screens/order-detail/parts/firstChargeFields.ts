import type { FirstChargeAccount } from '#/core/api/order/gameAccount';

/** What a first charge delivers, in the order in which every screen lists it. */
export const FIRST_CHARGE_FIELDS: { key: keyof FirstChargeAccount; title: string; isOptional?: true }[] = [
  { key: 'GameAccount', title: '游戏账号' },
  { key: 'PassWord', title: '游戏密码' },
  { key: 'RoleName', title: '角色名称', isOptional: true },
];
