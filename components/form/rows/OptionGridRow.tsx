import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button } from '#/components/controls/Button';
import { ChipGrid, OptionChip } from '#/components/form/OptionChip';
import { CommonFF3636, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';
import { RowLabel, Veil } from './rowParts';
import { rowStyles } from './rowStyles';

const MOST_CHIPS = 9;
const GAP = 14;

export interface OptionGridRowProps {
  title?: string;
  titleLines?: 1 | 2;
  titleStyle?: StyleProp<TextStyle>;
  isRequired?: boolean | number;
  /** Shows the tips icon. */
  onTips?: (() => void) | false;
  tips?: string | null;
  /** At the title's right. */
  value?: string;
  options: readonly string[];
  chosen: readonly number[];
  multiple?: boolean;
  /** Leaves the choice to whatever the button opens. */
  hidesOptions?: boolean;
  moreTitle?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onChoose: (index: number, text: string) => void;
  onMore?: () => void;
}

/** A field whose first options stand in place, with a button that leads to all of them. */
export function OptionGridRow(props: OptionGridRowProps) {
  const { options, multiple, disabled, hidesOptions = false, moreTitle = '' } = props;
  return (
    <View style={[rowStyles.ground, styles.row, props.style, disabled && rowStyles.untouchable]}>
      <View style={[rowStyles.line, styles.head]}>
        <RowLabel
          title={props.title}
          isRequired={props.isRequired}
          onTips={props.onTips}
          lines={props.titleLines}
          titleStyle={[styles.title, props.titleStyle]}
        >
          {multiple && <Text style={styles.multiple}>{' 可多选'}</Text>}
        </RowLabel>
        <View style={rowStyles.valueSide}>
          <Text numberOfLines={1} style={[rowStyles.value, styles.value]}>
            {props.value}
          </Text>
        </View>
      </View>
      {props.tips ? <Text style={[rowStyles.tips, styles.tips]}>{props.tips}</Text> : null}
      {!hidesOptions && (
        <ChipGrid columns={Math.min(Math.max(options.length, 1), 3)} gap={GAP}>
          {options.slice(0, MOST_CHIPS).map((text, index) => (
            <OptionChip
              key={index}
              label={text}
              shape="pill"
              lines={2}
              multiple={multiple}
              disabled={disabled}
              chosen={props.chosen.includes(index)}
              onPress={() => props.onChoose(index, text)}
            />
          ))}
        </ChipGrid>
      )}
      {(hidesOptions || options.length > MOST_CHIPS) && (
        <Button
          label={moreTitle}
          variant="neutral"
          size="medium"
          onPress={props.onMore}
          style={[styles.more, !hidesOptions && styles.belowChips]}
        />
      )}
      {disabled && <Veil />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingBottom: GAP },
  head: { height: 48 },
  title: { maxWidth: 220 },
  multiple: { fontSize: fontSize.caption, color: CommonFF3636 },
  value: { color: ThemeColor },
  tips: {
    marginBottom: GAP,
    paddingHorizontal: space.md,
    paddingVertical: space.sm,
    borderRadius: radius.sm,
    backgroundColor: themeTint,
    overflow: 'hidden',
  },
  more: { height: 40 },
  belowChips: { marginTop: GAP },
});
