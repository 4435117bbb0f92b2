import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { ChipGrid, OptionChip } from '#/components/form/OptionChip';
import { ThemeColor } from '#/core/constants/colors';
import { radius, space, themeTint } from '#/core/constants/theme';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { type FormRecord, optionsOf } from '#/core/forms/records';
import { useUntilRedraw } from '#/core/hooks/useUntilRedraw';
import { isFilled } from '#/core/validation/emptiness';
import { RowLabel } from './rowParts';
import { rowStyles } from './rowStyles';

const MOST_CHIPS = 9;
const GAP = 14;

interface SingleOptionViewProps {
  item: FormRecord;
  /** The option to show while the field has no `Value`. */
  defaultIndex?: number;
  moreBtnTitle: string;
  visible?: boolean;
  onCompleteSelect?: (option: string, index: number) => void;
  onPressMore?: () => void;
}

/** The option row of the compact layout. */
export function SingleOptionView(props: SingleOptionViewProps) {
  const { item, defaultIndex = NOT_CHOSEN } = props;
  const options = optionsOf(item);
  const given = isFilled(item.Value)
    ? { index: options.lastIndexOf(item.Value), text: item.Value }
    : { index: defaultIndex, text: options[defaultIndex] };
  const [chosen, setChosen] = useUntilRedraw(props, given);

  // A value that is no option leaves the chips as they were.
  const [highlighted, setHighlighted] = useState(chosen.index);
  const isForeign = chosen.index === NOT_CHOSEN && chosen.text !== undefined;
  if (!isForeign && highlighted !== chosen.index) setHighlighted(chosen.index);

  if (props.visible === false) return null;
  return (
    <View style={[rowStyles.ground, rowStyles.ruled, styles.row]}>
      <View style={[rowStyles.line, styles.head]}>
        <RowLabel title={item.FldName} isRequired={item.IsRequired} lines={1} titleStyle={styles.title} />
        <View style={rowStyles.valueSide}>
          <Text numberOfLines={1} style={[rowStyles.value, styles.chosen]}>
            {chosen.text}
          </Text>
        </View>
      </View>
      {item.MDefaultTip ? <Text style={[rowStyles.tips, styles.tips]}>{item.MDefaultTip}</Text> : null}
      <ChipGrid columns={Math.min(Math.max(options.length, 1), 3)} gap={GAP}>
        {options.slice(0, MOST_CHIPS).map((text, index) => (
          <OptionChip
            key={index}
            label={text}
            shape="pill"
            lines={2}
            chosen={index === highlighted}
            onPress={() => {
              setChosen({ index, text });
              props.onCompleteSelect?.(text, index);
            }}
          />
        ))}
      </ChipGrid>
      {options.length > MOST_CHIPS && (
        <Button
          label={props.moreBtnTitle}
          variant="neutral"
          size="medium"
          onPress={props.onPressMore}
          style={styles.more}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingBottom: GAP },
  head: { height: 48 },
  title: { maxWidth: 220 },
  chosen: { color: ThemeColor },
  tips: {
    marginBottom: GAP,
    paddingHorizontal: space.md,
    paddingVertical: space.sm,
    borderRadius: radius.sm,
    backgroundColor: themeTint,
    overflow: 'hidden',
  },
  more: { height: 40, marginTop: GAP },
});
