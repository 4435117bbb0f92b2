import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Button } from '#/components/controls/Button';
import { OPTION_THROTTLE_MS } from '#/components/form/choices';
import { ChipGrid, OptionChip } from '#/components/form/OptionChip';
import { ThemeColor } from '#/core/constants/colors';
import { radius, space, themeTint } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { FormLine } from './FormLine';
import { Veil } from './rowParts';
import { rowStyles } from './rowStyles';

const MOST_CHIPS = 9;
const GAP = 14;

export interface OptionGridRowProps {
  title?: string;
  /** Makes the title bolder, and throttles the presses. */
  inWizard?: boolean;
  isRequired?: boolean | number;
  /** Shows the tips icon. */
  onTips?: (() => void) | false;
  tips?: string | null;
  /** Shown at the title's right. */
  value?: string;
  options: readonly string[];
  chosen: readonly number[];
  multiple?: boolean;
  /** Hides the options. The user opens them with the button. */
  hidesOptions?: boolean;
  moreTitle?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onChoose: (index: number, text: string) => void;
  onMore?: () => void;
}

/** A field that shows its first options, with a button that leads to all of them. */
export function OptionGridRow(props: OptionGridRowProps) {
  const { options, multiple, inWizard, disabled, hidesOptions = false, moreTitle = '' } = props;
  const throttleMs = inWizard ? OPTION_THROTTLE_MS : 0;
  const choose = useThrottledPress(props.onChoose, throttleMs, (index) => index);
  const openMore = useThrottledPress(props.onMore, throttleMs);
  return (
    <View style={[rowStyles.ground, styles.row, props.style, disabled && rowStyles.untouchable]}>
      <FormLine
        title={props.title}
        isRequired={props.isRequired}
        isMultiple={multiple}
        onTips={props.onTips}
        lines={inWizard ? 2 : 1}
        titleStyle={[rowStyles.broadTitle, inWizard && rowStyles.medium]}
        style={rowStyles.head}
      >
        <View style={rowStyles.valueSide}>
          <Text numberOfLines={1} style={[rowStyles.value, styles.value]}>
            {props.value}
          </Text>
        </View>
      </FormLine>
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
              onPress={() => choose(index, text)}
            />
          ))}
        </ChipGrid>
      )}
      {(hidesOptions || options.length > MOST_CHIPS) && (
        <Button
          label={moreTitle}
          variant="neutral"
          size="medium"
          onPress={openMore}
          style={[styles.more, !hidesOptions && styles.belowChips]}
        />
      )}
      {disabled && <Veil />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingBottom: GAP },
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
