/*
 * Holds the icon and colours of the four marks that prizes and exchanged gifts share. `satisfies`
 * checks each entry against `BadgeLook` but keeps the four keys known to the compiler, so an
 * unknown key is a type error.
 */
import type { LucideIcon } from 'lucide-react-native';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import Wallet from 'lucide-react-native/icons/wallet';
import { CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';

export interface BadgeLook {
  icon: LucideIcon;
  /**
   * Colours the icon and the words alike.
   */
  color: string;
  background: string;
}

/** How the state of a prize or of an exchanged gift is marked. */
export const BADGES = {
  waiting: { icon: Clock, color: ThemeColor, background: 'rgba(255,163,13,0.10)' },
  paid: { icon: Wallet, color: ThemeColor, background: 'rgba(254,249,232,1)' },
  done: { icon: CircleCheck, color: '#3DD256', background: 'rgba(61,210,86,0.10)' },
  failed: { icon: CircleX, color: CommonLightGrayColor, background: '#F7F7F7' },
} satisfies Record<string, BadgeLook>;
