import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { TapArea } from '#/components/controls/TapArea';
import { Touchable } from '#/components/controls/Touchable';
import { CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';

interface OrderCardProps {
  testID: string;
  onPress: () => void;
  children: ReactNode;
  /** Controls under the content, which take their own presses. */
  foot?: ReactNode;
}

/** A card of a list of orders, bids or published goods. All of it opens what it shows. */
export function OrderCard({ testID, onPress, children, foot }: OrderCardProps) {
  return (
    <TapArea testID={testID} onPress={onPress} style={styles.card}>
      <Touchable labelledByContent feedback="none" onPress={onPress}>
        {children}
      </Touchable>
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
