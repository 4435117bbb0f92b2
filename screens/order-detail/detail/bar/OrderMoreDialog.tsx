import { StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '#/components/controls/Touchable';
import { Overlay } from '#/components/dialogs/Overlay';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonTransparent, CommonWhite } from '#/core/constants/colors';
import { radius, shadow, space } from '#/core/constants/theme';

/** The distance from the bar's bottom to the card's. The card overlaps the bar a little, but not the word "更多". */
const ABOVE_BAR_FOOT = 44;

interface OrderMoreDialogProps {
  visible: boolean;
  entries: { label: string; onPress: () => void }[];
  closeClick: () => void;
}

/** The actions for which the bar has no room. */
export function OrderMoreDialog({ visible, entries, closeClick }: OrderMoreDialogProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Overlay
      visible={visible}
      label="更多操作"
      maskColor={CommonTransparent}
      onClose={closeClick}
      layout={[styles.corner, { paddingBottom: bottom + ABOVE_BAR_FOOT }]}
      style={styles.card}
    >
      {entries.map(({ label, onPress }) => (
        <Touchable
          key={label}
          label={label}
          feedback="highlight"
          onPress={() => {
            closeClick();
            onPress();
          }}
          style={styles.entry}
        >
          <Text style={CommonStyle.text12DefaultStyle}>{label}</Text>
        </Touchable>
      ))}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  corner: { alignItems: 'flex-start', justifyContent: 'flex-end', paddingLeft: space.lg },
  card: {
    width: 80,
    paddingVertical: space.xs,
    borderRadius: radius.sm,
    backgroundColor: CommonWhite,
    boxShadow: shadow.floating,
  },
  entry: { height: 30, alignItems: 'center', justifyContent: 'center' },
});
