import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { chosenAmong, type OptionTexts, textsOf } from '#/components/form/choices';
import { ChipGrid, OptionChip } from '#/components/form/OptionChip';
import type { FormRowProps } from '#/components/form/rowTypes';
import { ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { toggled } from '#/core/forms/toggled';
import type { FieldCheckResult } from '#/core/forms/values';
import { ChosenValue, FormLine } from './FormLine';
import { Arrow } from './rowParts';
import { rowStyles } from './rowStyles';
import { useFinding } from './useFinding';

/** More options than this are chosen in a sheet. */
const MOST_CHIPS = 3;

interface FormSelectorProps extends FormRowProps {
  multiSelect?: boolean;
  dataSource?: OptionTexts;
  /** The chosen options; -1 or no index means none. */
  defaultIndexes?: readonly (number | undefined)[];
  defaultTips?: string | null;
  visible?: boolean;
  /** Taller chips with two lines of text. */
  bigItem?: boolean;
  /** Set for the rows of an order's form. It changes nothing. */
  isBuyConfirm?: boolean;
  checkResult?: FieldCheckResult;
  /** `option` is passed only for a single choice. */
  onCompleteSelect?: (sectionIndex: number, rowIndex: number, indexes: number[], option?: string) => void;
  onPressMore?: (rowIndex: number) => void;
}

/** The option row of the publish and confirm layouts. */
export const FormSelector = memo(function FormSelector(props: FormSelectorProps) {
  const { title, multiSelect = false, bigItem, defaultTips, sectionIndex = 0, rowIndex = 0 } = props;
  const options = textsOf(props.dataSource);
  const usesSheet = options.length > MOST_CHIPS;
  const given = chosenAmong(props.defaultIndexes);

  const [chosen, setChosen] = useState(given);
  const [isUnfolded, setUnfolded] = useState(multiSelect || !usesSheet);
  const [finding, dropFinding] = useFinding(props.checkResult);

  // Compared by content, since parents write the list inline.
  const [followed, setFollowed] = useState(given.join());
  if (followed !== given.join()) {
    setFollowed(given.join());
    setChosen(given);
    if (given.length > 0) dropFinding();
  }

  function choose(index: number) {
    if (multiSelect) {
      const next = toggled(chosen, index);
      setChosen(next);
      props.onCompleteSelect?.(sectionIndex, rowIndex, next);
      return;
    }
    setChosen([index]);
    setUnfolded(false);
    props.onCompleteSelect?.(sectionIndex, rowIndex, [index], options[index]);
    dropFinding();
  }

  const valueText = chosen.flatMap((index) => options[index] ?? []).join(',');
  const foldArrow = isUnfolded ? 'up' : 'down';
  if (props.visible === false) return null;

  return (
    <View style={[rowStyles.card, props.extraStyle]}>
      <FormLine title={title} isRequired={props.isRequired} isMultiple={multiSelect} finding={finding}>
        <ChosenValue
          label={title}
          value={valueText}
          placeholder={usesSheet ? '请选择' : ''}
          arrow={multiSelect || usesSheet ? 'right' : foldArrow}
          aria-expanded={usesSheet ? undefined : isUnfolded}
          onPress={() => (usesSheet ? props.onPressMore?.(rowIndex) : setUnfolded(!isUnfolded))}
        />
      </FormLine>
      {isUnfolded && !usesSheet && options.length > 0 && (
        <ChipGrid style={styles.below}>
          {options.map((option, index) => (
            <OptionChip
              key={index}
              label={option}
              chosen={chosen.includes(index)}
              multiple={multiSelect}
              onPress={() => choose(index)}
              {...(bigItem && { height: 50, lines: 2, align: 'left' })}
            />
          ))}
        </ChipGrid>
      )}
      {defaultTips ? <TipsLine text={defaultTips} /> : null}
    </View>
  );
});

function TipsLine({ text }: { text: string }) {
  const [isUnfolded, setUnfolded] = useState(false);
  return (
    <Touchable
      labelledByContent
      aria-expanded={isUnfolded}
      hitSlop={{ left: 12, right: 12, bottom: 12 }}
      onPress={() => setUnfolded(!isUnfolded)}
      style={[styles.tipsLine, styles.below]}
    >
      <Text numberOfLines={isUnfolded ? undefined : 1} style={[rowStyles.tips, styles.tips]}>
        {text}
      </Text>
      <Arrow to={isUnfolded ? 'up' : 'down'} size={14} color={ThemeColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  below: { marginBottom: space.sm },
  tipsLine: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  tips: { flexShrink: 1 },
});
