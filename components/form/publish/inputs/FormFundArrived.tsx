/*
 * Shows where the money goes, with a list of destinations that folds in and out, and a line for
 * the bank card when that is the destination. The choice belongs to the parent: a press on a chip
 * folds the list and reports the index, and the row shows the new choice once it comes back as
 * `defaultIndex`. Only the folding is kept here.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { ChipGrid, OptionChip } from '#/components/form/OptionChip';
import { ChosenValue, FormLine } from '#/components/form/rows/FormLine';
import { Arrow } from '#/components/form/rows/rowParts';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { type CardRow, handleCardNum } from '#/components/form/sheets/cardTexts';
import { ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';

/**
 * The position of a label is the index that is passed in and reported, so changing the order
 * changes what an index means. The labels also serve as React keys and must differ.
 */
const DESTINATIONS = ['Vel账户', '我的银行卡'];
const PLATFORM_ACCOUNT = 0;

interface FormFundArrivedProps {
  /** The chosen bank card. Missing if it has been deleted since. */
  card?: CardRow | null;
  /** 0 for the platform account, 1 for the bank card. The row never changes this itself. */
  defaultIndex?: number;
  /**
   * If missing, the card line cannot be pressed and shows neither the text for changing nor the
   * arrow.
   */
  canChangeCard?: boolean;
  onCompleteSelect?: (index: number, label: string) => void;
  onPressMore?: () => void;
  tapTipsIcon?: () => void;
}

/** The row in which a seller chooses where the money of a sale goes. */
export function FormFundArrived(props: FormFundArrivedProps) {
  const { card, defaultIndex = PLATFORM_ACCOUNT, canChangeCard } = props;
  const [isUnfolded, setUnfolded] = useState(true);
  // A card without a bank name is treated like a deleted one. The text is built for both
  // destinations but shown for the bank card alone.
  const cardText = card?.BankName
    ? `${card.BankName} ${handleCardNum(card, true)}`
    : '您发布时选择的银行卡已被删除，请重新选择';

  return (
    <View style={rowStyles.card}>
      <FormLine title="资金到账" titleStyle={rowStyles.medium} onTips={() => props.tapTipsIcon?.()}>
        <ChosenValue
          label="资金到账"
          value={DESTINATIONS[defaultIndex]}
          arrow={isUnfolded ? 'up' : 'down'}
          aria-expanded={isUnfolded}
          onPress={() => setUnfolded(!isUnfolded)}
        />
      </FormLine>
      {isUnfolded && (
        <ChipGrid style={styles.below}>
          {DESTINATIONS.map((label, index) => (
            <OptionChip
              key={label}
              label={label}
              chosen={index === defaultIndex}
              onPress={() => {
                // Also runs for the destination already chosen, so the callback can get an
                // unchanged index.
                setUnfolded(false);
                props.onCompleteSelect?.(index, label);
              }}
            />
          ))}
        </ChipGrid>
      )}
      {defaultIndex !== PLATFORM_ACCOUNT && (
        <Touchable
          labelledByContent
          disabled={!canChangeCard}
          hitSlop={12}
          onPress={props.onPressMore}
          style={[styles.cardLine, styles.below]}
        >
          <Text style={[rowStyles.tips, styles.cardText]}>{cardText}</Text>
          {canChangeCard && (
            <>
              <Text style={rowStyles.tips}>换卡</Text>
              <Arrow to="right" size={14} color={ThemeColor} />
            </>
          )}
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  below: { marginBottom: space.lg },
  cardLine: { flexDirection: 'row', alignItems: 'center' },
  cardText: { flex: 1, marginRight: space.sm },
});
