/*
 * Lists red packets in a bottom sheet as radio entries and reports the tapped one by its index in
 * `dataList`. It holds no state: the caller decides when the sheet is visible and which entry is
 * ticked, so a tap changes nothing on screen until the caller passes new props.
 */
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { CheckMark } from '#/components/controls/CheckMark';
import { CloseButton } from '#/components/controls/CloseButton';
import { Touchable } from '#/components/controls/Touchable';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import type { OrderRedPacket } from '#/core/api/order/redPackets';
import { CommonF7F8FC, CommonFF3636, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, priceFont, radius, space } from '#/core/constants/theme';
import { thresholdText } from '#/core/money/format';

/**
 * Lies outside any array, so a caller that looks the index up gets `undefined` and can leave the
 * choice alone.
 */
const NO_ENTRY = -1;

interface SelectBottomDialogProps {
  visible: boolean;
  name: string;
  dataList: readonly OrderRedPacket[];
  /**
   * Compared strictly with each ID, so `undefined` ticks nothing, not even the entry that stands
   * for no packet.
   */
  tickedId: string | undefined;
  /** Called with the index of the tapped entry, or with -1 for the close icon. Nothing else closes the sheet. */
  closeDialog: (index: number) => void;
}

export function SelectBottomDialog({
  visible,
  name,
  dataList,
  tickedId,
  closeDialog,
}: SelectBottomDialogProps) {
  // The prefix in `keyExtractor` gives the entry without an ID a usable key as well. Keys stay
  // unique only as long as the IDs differ.
  return (
    <BottomSheet
      visible={visible}
      title={name}
      height={420}
      headerRight={<CloseButton onPress={() => closeDialog(NO_ENTRY)} />}
    >
      <FlatList
        data={dataList}
        keyExtractor={({ ID }) => `packet ${ID}`}
        contentContainerStyle={styles.list}
        renderItem={({ item, index }) => (
          <Entry packet={item} isTicked={item.ID === tickedId} onPress={() => closeDialog(index)} />
        )}
      />
    </BottomSheet>
  );
}

/**
 * Draws one row for two kinds of entry. The yuan sign is nested in the text of the face value, so
 * it can be smaller and still share its baseline.
 */
function Entry({
  packet,
  isTicked,
  onPress,
}: {
  packet: OrderRedPacket;
  isTicked: boolean;
  onPress: () => void;
}) {
  // An entry without an ID is the choice to use no packet. It has no face value or least amount to
  // show, so it loses the stub and the coupon background.
  const isCoupon = Boolean(packet.ID);
  return (
    <Touchable
      labelledByContent
      role="radio"
      aria-checked={isTicked}
      onPress={onPress}
      style={[styles.entry, isCoupon && styles.coupon]}
    >
      {isCoupon && (
        <View style={styles.stub}>
          <Text style={[priceFont, styles.face]}>
            <Text style={styles.yuan}>¥</Text>
            {packet.Face}
          </Text>
          <Text style={styles.condition}>{`满${thresholdText(packet.LowestAmount)}元可用`}</Text>
        </View>
      )}
      <Text numberOfLines={2} style={styles.name}>
        {packet.Name}
      </Text>
      <CheckMark checked={isTicked} />
    </Touchable>
  );
}

/**
 * `entry` has a fixed height and centres its children; `stub` overrides that with `stretch` to
 * fill it. The entry does not clip its children, so the stub repeats the left corner radii. `name`
 * takes the remaining width, which pushes the check mark to the right edge.
 */
const styles = StyleSheet.create({
  list: { gap: 10, padding: space.md },
  entry: {
    height: 72,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: space.lg,
    borderRadius: radius.lg,
    backgroundColor: CommonF7F8FC,
  },
  coupon: { backgroundColor: '#FFF3F0' },
  stub: {
    minWidth: 100,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.sm,
    borderTopLeftRadius: radius.lg,
    borderBottomLeftRadius: radius.lg,
    backgroundColor: '#FFE2DC',
  },
  face: { fontSize: 26, color: CommonFF3636 },
  yuan: { fontSize: fontSize.body },
  condition: { fontSize: 11, color: CommonFF3636 },
  name: {
    flex: 1,
    marginHorizontal: space.lg,
    fontSize: fontSize.body,
    fontWeight: '500',
    color: CommonTitleGrayColor,
  },
});
