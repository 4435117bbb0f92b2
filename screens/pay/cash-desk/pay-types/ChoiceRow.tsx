import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Checkbox } from '#/components/controls/Checkbox';
import { TapArea } from '#/components/controls/TapArea';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';

const PRESS_THROTTLE_MS = 1000;

interface ChoiceRowProps {
  icon: ReactNode;
  name: string;
  /** Stands beside the name. */
  aside?: ReactNode;
  /** Stands before the `mark`. In a row without a `mark`, stands at the end of the name's line. */
  tail?: ReactNode;
  /** The row has a radio button if this is set. */
  mark?: { selected: boolean; disabled?: boolean; onSelect(): void };
  /** The lines under the name. */
  children?: ReactNode;
}

/** One way to pay. A tap anywhere on the row selects it; a screen reader uses the mark. */
export function ChoiceRow({ icon, name, aside, tail, mark, children }: ChoiceRowProps) {
  const select = useThrottledPress(mark?.disabled ? undefined : mark?.onSelect, PRESS_THROTTLE_MS);

  return (
    <TapArea onPress={() => select()} style={styles.row}>
      {icon}
      <View style={styles.texts}>
        <View style={[CommonStyle.viewRow, styles.line]}>
          <View style={[CommonStyle.viewRow, styles.names]}>
            <Text style={[CommonStyle.text15DefaultStyle, styles.name]}>{name}</Text>
            {aside}
          </View>
          {!mark && tail}
        </View>
        {children}
      </View>
      {mark && tail}
      {mark && (
        <Checkbox
          role="radio"
          label={name}
          size={20}
          checked={mark.selected}
          disabled={mark.disabled}
          onChange={() => select()}
        />
      )}
    </TapArea>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm, minHeight: 64, padding: space.md },
  texts: { flex: 1, alignItems: 'flex-start', gap: 3, marginLeft: space.xxs },
  line: { alignSelf: 'stretch', gap: space.sm },
  names: { flex: 1, flexWrap: 'wrap', columnGap: space.xs },
  name: { flexShrink: 1, fontWeight: '500' },
});
