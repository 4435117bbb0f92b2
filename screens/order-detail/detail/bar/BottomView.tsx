import Headset from 'lucide-react-native/icons/headset';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/controls/Button';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import type { Bar } from './actionMenue';
import { type BarButton, faceOf } from './buttons';
import { OrderMoreDialog } from './OrderMoreDialog';

const USUAL_WIDTH = 72;
/** How far a button can shrink on a narrow phone before the bar takes a second line. */
const SLACK = 12;

const spanOf = (width: number) => ({ flexBasis: width - SLACK, maxWidth: width });

interface BottomViewProps {
  bar: Bar;
  order?: CompletedOrder;
  /** The order is loading or has failed to load. Only the chat works, since the order's other actions are unknown. */
  isAwaited: boolean;
  isInGame: boolean;
  onPress: (button: BarButton) => void;
}

export function BottomView({ bar, order, isAwaited, isInGame, onPress }: BottomViewProps) {
  const { bottom } = useSafeAreaInsets();
  const [isMoreOpen, setMoreOpen] = useState(false);
  if (isAwaited && isMoreOpen) setMoreOpen(false);

  return (
    <View role="toolbar" aria-label="订单操作" style={[styles.bar, { paddingBottom: bottom }]}>
      {bar.more.length > 0 && (
        <Touchable
          label="更多操作"
          aria-expanded={isMoreOpen}
          disabled={isAwaited}
          onPress={() => setMoreOpen(true)}
          style={styles.more}
        >
          <Text style={CommonStyle.text13SubTitleStyle}>更多</Text>
        </Touchable>
      )}
      <View style={styles.buttons}>
        {bar.buttons.map((button) => {
          const { label, width = USUAL_WIDTH, variant } = faceOf(button, order);
          const disabled =
            button !== 'contactService' && (isAwaited || (button === 'reportInGame' && isInGame));
          return (
            <Button
              key={button}
              label={label}
              size="small"
              variant={variant && !disabled ? variant : 'neutral'}
              icon={button === 'contactService' ? Headset : undefined}
              disabled={disabled}
              onPress={() => onPress(button)}
              style={[styles.button, spanOf(width)]}
              textStyle={styles.label}
            />
          );
        })}
        {bar.awaitsButton && <View style={[styles.button, spanOf(USUAL_WIDTH)]} />}
      </View>
      <OrderMoreDialog
        visible={isMoreOpen}
        entries={bar.more.map((button) => ({
          label: faceOf(button, order).label,
          onPress: () => onPress(button),
        }))}
        closeClick={() => setMoreOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: CommonWhite, boxShadow: '0 -2px 10px rgba(17,17,17,0.06)' },
  more: { justifyContent: 'center', paddingLeft: space.lg },
  buttons: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: 5,
    rowGap: space.sm,
    paddingHorizontal: space.md,
    paddingVertical: 10,
  },
  button: { flexGrow: 1, height: 30, paddingHorizontal: 0 },
  label: { fontSize: fontSize.caption },
});
