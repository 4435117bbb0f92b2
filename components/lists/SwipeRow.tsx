import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonFF3636 } from '#/core/constants/colors';
import { clipped } from '#/core/constants/theme';
import { createSwipe } from './swipe';

const ACTION_WIDTH = 94;

interface SwipeAction {
  label: string;
  onPress: () => void;
}

interface SwipeRowProps {
  /** Identifies the record. A recycled row closes when it gets another record. */
  rowKey: string | number;
  actions: readonly SwipeAction[];
  children: ReactNode;
}

/** A row that the user slides left, by finger or mouse, to show its actions. Only one row is open at a time. */
export function SwipeRow({ rowKey, ...row }: SwipeRowProps) {
  return <SlidingRow key={`${rowKey} ${row.actions.length}`} {...row} />;
}

function SlidingRow({ actions, children }: Omit<SwipeRowProps, 'rowKey'>) {
  const width = actions.length * ACTION_WIDTH;
  const [isMoved, setMoved] = useState(false);
  const [swipe] = useState(() => createSwipe(width, setMoved));

  useEffect(() => swipe.dispose, [swipe]);

  const run = (action: SwipeAction) => {
    swipe.close();
    action.onPress();
  };

  return (
    <View style={clipped}>
      <Animated.View
        {...swipe.handlers}
        style={[styles.track, { marginRight: -width, transform: [{ translateX: swipe.offset }] }]}
      >
        <View style={styles.content}>
          {children}
          {/* Takes the tap that closes the row, and the click that ends a mouse drag, so that the row gets neither. */}
          {isMoved && (
            <Pressable
              accessible={false}
              tabIndex={-1}
              onPress={swipe.close}
              style={StyleSheet.absoluteFill}
            />
          )}
        </View>
        {actions.map((action) => (
          <Touchable
            key={action.label}
            label={action.label}
            onPress={() => run(action)}
            onFocus={swipe.open}
            style={[CommonStyle.viewColumn, styles.action]}
          >
            <Text style={CommonStyle.text14WhiteStyle}>{action.label}</Text>
          </Touchable>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', userSelect: 'none' },
  content: { flex: 1 },
  action: { width: ACTION_WIDTH, backgroundColor: CommonFF3636 },
});
