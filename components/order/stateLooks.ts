import type { LucideIcon } from 'lucide-react-native';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import Hourglass from 'lucide-react-native/icons/hourglass';
import Package from 'lucide-react-native/icons/package';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';

interface StateLook {
  color: string;
  background: string;
  icon: LucideIcon;
  words: readonly string[];
}

const THEME = { color: ThemeColor, background: 'rgba(254,249,232,1)' };
const SUCCESS = { color: '#3DD256', background: 'rgba(61,210,86,0.10)' };
const CLOSED = { color: CommonLightGrayColor, background: '#F7F7F7' };
const PENDING = { color: ThemeColor, background: 'rgba(255,163,13,0.10)' };

const LOOKS: readonly StateLook[] = [
  { ...THEME, icon: Clock, words: ['等待支付', '转单处理', '等待处理', '等待审核'] },
  {
    ...THEME,
    icon: ShieldCheck,
    words: ['支付成功', '验证完成', '过户完成', '安全时间', '截图完成', '确认购买', '发货完成'],
  },
  { ...THEME, icon: CircleAlert, words: ['申请取消', '截图失败', '客服介入'] },
  {
    ...THEME,
    icon: Package,
    words: [
      '准备发货',
      '正在发货',
      '等待出库',
      '移交资料',
      '客服截图',
      '提取账号',
      '提取帐号',
      '验证截图',
      '验证帐号',
      '验证账号',
      '封锁过户',
      '一般过户',
      '正在收货',
    ],
  },
  { ...SUCCESS, icon: CircleCheck, words: ['部分完成', '交易成功', '处理成功', '审核成功', '正在出售'] },
  {
    ...CLOSED,
    icon: CircleX,
    words: ['交易取消', '撤销记录', '商品下架', '审核失败', '降价失败', '商品过期', '商品售完', '买家撤销'],
  },
  { ...PENDING, icon: Hourglass, words: ['待确认'] },
];

export const lookOfState = (word: string) => LOOKS.find(({ words }) => words.includes(word));
