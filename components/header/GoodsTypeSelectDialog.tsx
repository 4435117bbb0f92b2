import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '#/components/controls/Touchable';
import { Overlay } from '#/components/dialogs/Overlay';
import { ChipGrid } from '#/components/form/OptionChip';
import {
  CommonF7F8FC,
  CommonMaskColor,
  CommonTitleGrayColor,
  CommonTransparent,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { fontSize, radius, space } from '#/core/constants/theme';

export interface OrderDealTypeFilter {
  name: string;
  id: string;
}

interface GoodsTypeSelectDialogProps {
  visible: boolean;
  data: readonly OrderDealTypeFilter[];
  defSelect?: string | number;
  sureClick?: (id: string) => void;
  backClick?: () => void;
  searchClick?: () => void;
  moreClick?: () => void;
  /** Also called by a tap on the mask. */
  titleClick?: () => void;
}

/** Filters by deal type. Invisible buttons over the header keep its buttons usable. The parent closes the dialog. */
export function GoodsTypeSelectDialog({
  visible,
  data,
  defSelect,
  sureClick,
  backClick,
  searchClick,
  moreClick,
  titleClick,
}: GoodsTypeSelectDialogProps) {
  const { top } = useSafeAreaInsets();

  return (
    <Overlay visible={visible} label="交易类型" maskColor={CommonTransparent} style={styles.fill}>
      <View style={[styles.header, { marginTop: top }]}>
        <Touchable label="返回" onPress={backClick} style={styles.area} />
        <Touchable label="收起" onPress={titleClick} style={styles.fill} />
        <Touchable label="搜索" onPress={searchClick} style={styles.area} />
        <Touchable label="更多" onPress={moreClick} style={styles.area} />
      </View>
      <View style={styles.mask}>
        <ChipGrid gap={space.md} style={styles.panel}>
          {data.map(({ name, id }) => {
            const isChosen = id === String(defSelect);
            return (
              <Touchable
                key={id}
                label={name}
                role="radio"
                aria-checked={isChosen}
                onPress={() => sureClick?.(id)}
                style={[styles.chip, isChosen && styles.chosenChip]}
              >
                <Text style={[styles.name, isChosen && styles.chosenName]}>{name}</Text>
              </Touchable>
            );
          })}
        </ChipGrid>
        <Touchable label="关闭" feedback="none" onPress={titleClick} style={styles.fill} />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { flexDirection: 'row', height: topBarHeight },
  area: { width: 50 },
  mask: { flex: 1, backgroundColor: CommonMaskColor },
  panel: {
    padding: space.md,
    borderBottomLeftRadius: radius.lg,
    borderBottomRightRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
  chip: {
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: CommonF7F8FC,
  },
  chosenChip: { backgroundColor: '#FFF6E6' },
  name: { fontSize: fontSize.note, color: CommonTitleGrayColor },
  chosenName: { color: ThemeColor },
});
