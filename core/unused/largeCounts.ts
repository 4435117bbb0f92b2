import { CommonUtils } from '#/core/validation/emptiness';

const WAN = 10_000;
const YI = 100_000_000;

function abbreviate(value: number | string, wanSign: string) {
  const count = Number(value);
  if (count >= YI) return `${(count / YI).toFixed(1)}亿`;
  return count >= WAN ? `${(count / WAN).toFixed(1)}${wanSign}` : String(value);
}

/** "1.2w", "3.4亿". The value may itself be counted in "w". */
export function getRoomHeatValue(value: number | string) {
  const text = String(value);
  if (!text.includes('w')) return abbreviate(value, 'w');
  const wans = Number(text.slice(0, -1));
  return wans >= WAN ? `${(wans / WAN).toFixed(1)}亿` : text;
}

/** "1.2万", "3.4亿". */
export const getRoomCharmValue = (value: number | string | null | undefined) =>
  CommonUtils.isEmpty(value) ? '0' : abbreviate(value ?? 0, '万');
