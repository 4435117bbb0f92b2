import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import {
  CommonLightGrayColor,
  CommonLineColor,
  CommonTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

const ENTRY_HEIGHT = 59;
const ENTRIES_IN_VIEW = 6;

interface LevelColumnProps {
  levels: { RouteName: string; choice?: { Name: string }; isHidden?: boolean }[];
  curPos: number;
  /** The first level without a choice can be opened too. */
  opensNext?: boolean;
  onPress: (position: number) => void;
}

export function LevelColumn({ levels, curPos, opensNext, onPress }: LevelColumnProps) {
  const column = useRef<ScrollView>(null);
  const height = useRef(0);
  const next = opensNext ? levels.findIndex(({ choice, isHidden }) => !choice && !isHidden) : -1;

  useEffect(() => {
    if (curPos >= ENTRIES_IN_VIEW)
      column.current?.scrollTo({ y: (curPos + 1) * ENTRY_HEIGHT - height.current });
  }, [curPos]);

  return (
    <ScrollView
      ref={column}
      role="tablist"
      onLayout={({ nativeEvent }) => (height.current = nativeEvent.layout.height)}
      style={styles.column}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
    >
      {levels.map(({ RouteName, choice, isHidden }, position) => {
        if (isHidden) return null;
        const isCurrent = position === curPos;
        const value = choice?.Name ?? '请选择';
        return (
          <Touchable
            key={position}
            role="tab"
            label={`${RouteName} ${value}`}
            aria-selected={isCurrent}
            disabled={!choice && position !== next}
            onPress={() => onPress(position)}
            style={[styles.entry, isCurrent && styles.current]}
          >
            {isCurrent && <View style={styles.marker} />}
            <Text numberOfLines={1} style={[styles.name, isCurrent && styles.currentName]}>
              {RouteName}
            </Text>
            <Text numberOfLines={1} style={[styles.value, choice && styles.chosen]}>
              {value}
            </Text>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  column: { width: 120, flexGrow: 0, flexShrink: 0, backgroundColor: CommonLineColor },
  entry: {
    height: ENTRY_HEIGHT,
    justifyContent: 'center',
    gap: space.xxs,
    paddingLeft: space.lg,
    paddingRight: space.sm,
  },
  current: { backgroundColor: CommonWhite },
  marker: {
    position: 'absolute',
    left: 0,
    width: 3,
    height: 24,
    borderTopRightRadius: radius.xs,
    borderBottomRightRadius: radius.xs,
    backgroundColor: ThemeColor,
  },
  name: { fontSize: fontSize.body, color: CommonTitleGrayColor },
  currentName: { fontWeight: '600' },
  value: { fontSize: fontSize.caption, color: CommonLightGrayColor },
  chosen: { color: ThemeColor },
});
