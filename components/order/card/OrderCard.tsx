import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TapArea } from '#/components/controls/TapArea';
import { Touchable } from '#/components/controls/Touchable';
import { CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';

interface OrderCardProps {
  testID: string;
  onPress: (() => void) | undefined;
  children: ReactNode;
  /** Controls under the content, which take their own presses. */
  foot?: ReactNode;
}

/** A card in a list of orders, bids or published goods. A tap anywhere on it calls `onPress`. */
export function OrderCard({ testID, onPress, children, foot }: OrderCardProps) {
  return (
    <TapArea testID={testID} onPress={onPress} style={styles.card}>
      {onPress ? (
        <Touchable labelledByContent feedback="none" onPress={onPress}>
          {children}
        </Touchable>
      ) : (
        <View>{children}</View>
      )}
      {foot}
    </TapArea>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 10,
    marginVertical: 5,
    padding: space.md,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
});
