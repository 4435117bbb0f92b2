/*
 * Shows options as a grid of chips, cut to the first few until the user unfolds it. The sheet's
 * sections and the search results share it, and the presence of `highlight` tells the two layouts
 * apart. Only the folding is kept here; what is chosen is read from each option, and a tap is
 * passed to the caller.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import type { AttributeOption } from '#/core/goods/attributeFilter';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { Caret } from '#/screens/buy/panels/Caret';
import { ChipGrid } from '#/screens/buy/panels/ChipGrid';
import { HighlightText } from './HighlightText';

/**
 * Exactly 9 options show without a toggle. With 10, the first 9 show and the toggle reveals the
 * last.
 */
const FOLDED_COUNT = 9;

interface FoldingOptionsProps {
  options: AttributeOption[];
  /** The search text, to highlight in the names. Without it the options are in the sheet's narrow column. */
  highlight?: string;
  onPress: (option: AttributeOption) => void;
}

/**
 * An empty `highlight` counts as none, giving compact chips with plain labels.
 */
export function FoldingOptions({ options, highlight, onPress }: FoldingOptionsProps) {
  // Lost on unmount, so a new `key` on a parent folds the grid again.
  const [isExpanded, setExpanded] = useState(false);
  const toggleWord = isExpanded ? '收起' : '展开';

  function toggleExpand() {
    dismissKeyboard();
    setExpanded(!isExpanded);
  }

  return (
    <>
      <ChipGrid
        items={isExpanded ? options : options.slice(0, FOLDED_COUNT)}
        compact={!highlight}
        labelOf={(option) => option.AttributeTypeValueName}
        renderLabel={highlight ? (text) => <HighlightText text={text} highlight={highlight} /> : undefined}
        isChosen={(option) => option.selected}
        onPress={(option) => onPress(option)}
      />
      {options.length > FOLDED_COUNT && (
        <Touchable
          label={toggleWord}
          aria-expanded={isExpanded}
          onPress={toggleExpand}
          style={[CommonStyle.rowCenter, styles.toggle]}
        >
          <Text style={CommonStyle.text12LightStyle}>{toggleWord}</Text>
          <Caret open={isExpanded} color={CommonLightGrayColor} />
        </Touchable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  toggle: { gap: space.xxs, height: 34, marginBottom: -space.sm },
});
