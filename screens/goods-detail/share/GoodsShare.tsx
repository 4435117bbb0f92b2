import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CommonF7F8FC, CommonSubTitleGrayColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { SHARE_URL } from '#/core/constants/settings';
import { fontSize, space } from '#/core/constants/theme';
import { SHARE_TARGETS, type ShareTarget, shareTo } from './targets';

interface GoodsShareProps {
  visible: boolean;
  /** True shares the goods' own page, false the page of their seller's goods. */
  isDetail: boolean;
  shopNumber: string;
  title?: string;
  /** The description. */
  contet?: string;
  imgUrl?: string;
  /** Must hide the sheet. Also called as soon as a target is picked. */
  cancel: () => void;
}

export function GoodsShare({
  visible,
  isDetail,
  shopNumber,
  title,
  contet,
  imgUrl,
  cancel,
}: GoodsShareProps) {
  function pick(target: ShareTarget) {
    const url = `${SHARE_URL}${isDetail ? 'goods_detail' : 'seller_goods'}?ShopNumber=${shopNumber}`;
    void shareTo(target, { url, title, description: contet, imageUrl: imgUrl });
    cancel();
  }

  return (
    <BottomSheet visible={visible} title="分享到" motion="fade" onMaskPress={cancel}>
      <View style={styles.targets}>
        {SHARE_TARGETS.map((target) => (
          <Touchable
            key={target.label}
            label={target.label}
            onPress={() => pick(target)}
            style={styles.target}
          >
            <target.Icon />
            <Text style={styles.label}>{target.label}</Text>
          </Touchable>
        ))}
      </View>
      <Touchable label="取消" feedback="highlight" onPress={cancel} style={styles.cancel}>
        <Text style={styles.cancelText}>取消</Text>
      </Touchable>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  targets: {
    flexDirection: 'row',
    paddingTop: space.sm,
    paddingBottom: space.xl,
    paddingHorizontal: space.xl,
  },
  target: { flex: 1, alignItems: 'center', gap: space.sm },
  label: { fontSize: fontSize.note, color: CommonSubTitleGrayColor },
  cancel: {
    height: 58,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 6,
    borderTopColor: CommonF7F8FC,
  },
  cancelText: { fontSize: fontSize.title, color: CommonTitleGrayColor },
});
