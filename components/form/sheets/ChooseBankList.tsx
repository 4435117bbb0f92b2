import { FlatList, StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Arrow } from '#/components/form/rows/rowParts';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { Picture } from '#/components/picture/Picture';
import { CommonBackGroundColor, CommonSubTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { handleImageUrl } from '#/core/text/addresses';
import { type CardRow, handleCardNum } from './cardTexts';
import { FormSheet, SheetHeader } from './FormSheet';

interface ChooseBankListProps {
  visible: boolean;
  title: string;
  datas: readonly CardRow[];
  /** Masks the card numbers, and hides the arrows. */
  hideCardNum?: boolean;
  hiddeBankIcon?: boolean;
  showBankName?: boolean;
  /** Shows the arrival time instead of the card number. */
  showArriveTime?: boolean;
  select?: (index: number) => void;
  close?: () => void;
}

/** Bank cards or banks to choose from. The parent closes the list in `select` and `close`. */
export function ChooseBankList(props: ChooseBankListProps) {
  const { visible, title, datas, hideCardNum = false, hiddeBankIcon, showBankName, showArriveTime } = props;

  const renderCard = ({ item, index }: { item: CardRow; index: number }) => {
    const text = showArriveTime
      ? `${item.minTime ?? ''}-${item.maxTime ?? ''}到账`
      : handleCardNum(item, hideCardNum);
    const name = <Text style={rowStyles.text}>{item.BankName}</Text>;
    return (
      <Touchable
        label={`${item.BankName} ${text}`}
        feedback="highlight"
        onPress={() => props.select?.(index)}
        style={styles.card}
      >
        {!hiddeBankIcon && (
          <Picture
            uri={handleImageUrl(item.Img)}
            fit="contain"
            position="left"
            fallback={showBankName ? null : name}
            style={styles.icon}
          />
        )}
        {showBankName && name}
        <Text numberOfLines={2} style={[rowStyles.value, styles.number]}>
          {text}
        </Text>
        {!hideCardNum && <Arrow to="right" />}
      </Touchable>
    );
  };

  return (
    <FormSheet visible={visible} label={title} height={300} style={styles.sheet}>
      <SheetHeader title={title} height={45} onClose={() => props.close?.()} />
      <FlatList
        data={datas}
        keyExtractor={(_card, index) => String(index)}
        renderItem={renderCard}
        contentContainerStyle={styles.list}
      />
    </FormSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: CommonBackGroundColor },
  list: { gap: 10, paddingHorizontal: space.md, paddingBottom: space.md },
  card: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.md,
    borderRadius: radius.md,
    backgroundColor: CommonWhite,
  },
  // On a narrow screen, the icon shrinks before a long account name does.
  icon: { width: 40, maxWidth: 138, height: 40, flexGrow: 100 },
  number: { flexGrow: 1, color: CommonSubTitleGrayColor },
});
