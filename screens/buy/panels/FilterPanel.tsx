import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DropDown } from '#/components/dialogs/DropDown';
import {
  getModalGoodTypesMarginTop,
  getModalMarginTop,
  getModalRouteMarginTop,
} from '#/core/platform/appearance/sheetOffsets';

const TOP_UNDER = {
  tabs: getModalGoodTypesMarginTop,
  filterBar: getModalRouteMarginTop,
  chips: getModalMarginTop,
};

export interface PanelControls {
  visible: boolean;
  /** Called by the back key and by a tap outside the panel, but not after a choice. */
  onClose: () => void;
}

interface FilterPanelProps extends PanelControls {
  label: string;
  /** The row of the list's head that the panel hangs from. */
  under: keyof typeof TOP_UNDER;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The frame of every drop-down of the goods lists. */
export function FilterPanel({ under, ...panel }: FilterPanelProps) {
  const { top } = useSafeAreaInsets();
  return <DropDown {...panel} top={TOP_UNDER[under](top)} />;
}
