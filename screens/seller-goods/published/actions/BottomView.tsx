/*
 * Draws the foot of a published item's card from a `Bar` that has been worked out beforehand. It
 * shows either a remark or a row of action buttons, with the time left at the top of the list
 * where there is any. Presses are reported by their kind and handled by the parent.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CardButton } from '#/components/order/card/CardButton';
import { CommonLightGrayColor, CommonSubTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';
import { getLastTime } from '#/core/orders/statusWords';
import type { Bar, GoodsAction } from './bar';

/**
 * These kinds get the theme colour, and all others are grey.
 */
const PRIMARY: GoodsAction[] = ['edit', 'putOnShelf', 'save'];

interface BottomViewProps {
  bar: Bar;
  onPress: (action: GoodsAction) => void;
}

export function BottomView({ bar: { actions, topRemainTime, remark }, onPress }: BottomViewProps) {
  // A remark takes the place of the whole bar, so actions that come with it are not shown.
  if (remark !== undefined) return <Text style={styles.remark}>{remark}</Text>;
  // Without actions the remaining time is left out, too.
  if (actions.length === 0) return null;
  // The time is tested against undefined, so a remaining time of 0 is still shown. The `save`
  // button is the one that submits.
  return (
    <View style={styles.bar}>
      {topRemainTime !== undefined && (
        <Text style={styles.remaining}>
          置顶剩余 <Text style={styles.time}>{getLastTime(topRemainTime)}</Text>
        </Text>
      )}
      <View style={styles.buttons}>
        {actions.map(({ kind, label }) => (
          <CardButton
            key={kind}
            label={label}
            tone={PRIMARY.includes(kind) ? 'theme' : 'grey'}
            submits={kind === 'save'}
            onPress={() => onPress(kind)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // On narrow phones the time left stands above the buttons.
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10, marginTop: 16 },
  buttons: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
  remaining: { fontSize: 11, color: CommonSubTitleGrayColor },
  time: { color: ThemeColor },
  remark: { marginTop: 12, fontSize: fontSize.caption, lineHeight: 18, color: CommonLightGrayColor },
});
