/*
 * Shows the red packet choice as one row and opens a dialog to change it. The dialog reports an
 * index, which is looked up in `entries` and passed to `choose`; the new choice then comes back
 * through `chosen`. Only the open state is kept here.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Arrow } from '#/components/form/rows/rowParts';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { CommonFF3636 } from '#/core/constants/colors';
import { fontSize, radius } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { SelectBottomDialog } from '#/screens/order-confirm/ordinary/red-packets/SelectBottomDialog';
import type { RedPackets } from '#/screens/order-confirm/ordinary/red-packets/useRedPackets';

const THROTTLE_MS = 1000;

/**
 * The value side has three looks. With nothing chosen, a badge names the largest reduction; the
 * entry for using no packet shows its plain name; a real packet shows its name in red, with its
 * face value beside it if that is above zero.
 */
export function RedPacketRow({ entries, chosen, choose }: RedPackets) {
  const [isOpen, setOpen] = useState(false);
  const open = useThrottledPress(() => {
    dismissKeyboard();
    setOpen(true);
  }, THROTTLE_MS);
  // A face that is not a number counts as 0. The list needs at least one entry, as `Math.max` of
  // nothing is -Infinity.
  const largestFace = Math.max(...entries.map(({ Face }) => Number(Face) || 0));

  function closeDialog(index: number) {
    setOpen(false);
    // The index is only valid because the dialog gets this same array in the same order. The close
    // icon sends -1, which finds no entry and leaves the choice as it was.
    const entry = entries[index];
    if (entry) choose(entry);
  }

  return (
    <>
      <Touchable
        labelledByContent
        feedback="highlight"
        onPress={open}
        style={[rowStyles.ground, rowStyles.line]}
      >
        <Text style={rowStyles.text}>使用优惠</Text>
        <View style={rowStyles.valueSide}>
          <Text
            numberOfLines={1}
            style={[rowStyles.value, chosen?.ID !== '' && styles.red, !chosen && styles.badge]}
          >
            {chosen ? chosen.Name : `可选红包，最高可减${largestFace}元`}
          </Text>
          {Number(chosen?.Face) > 0 && (
            <Text style={[rowStyles.value, styles.face]}>{`-¥${chosen?.Face}`}</Text>
          )}
          <Arrow to="right" />
        </View>
      </Touchable>
      <SelectBottomDialog
        visible={isOpen}
        name="可用优惠"
        dataList={entries}
        tickedId={chosen?.ID}
        closeDialog={closeDialog}
      />
    </>
  );
}

/**
 * `face` does not shrink, so a long name is cut off before the amount is. `badge` styles a Text,
 * whose background iOS clips to the rounded corners only with hidden overflow.
 */
const styles = StyleSheet.create({
  red: { color: CommonFF3636 },
  face: { flexShrink: 0, color: CommonFF3636 },
  badge: {
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderRadius: radius.sm,
    backgroundColor: '#FFF0EE',
    fontSize: fontSize.caption,
    overflow: 'hidden',
  },
});
