import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { StyleSheet, Text, View } from 'react-native';
import { TapArea } from '#/components/controls/TapArea';
import { Touchable } from '#/components/controls/Touchable';
import { GoodsSecurityCode } from '#/core/api/goods/codes';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';
import { PermanentCompensationArticleId } from '#/core/constants/settings';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';
import type { GoodsItemData } from '#/core/goods/goodsItem';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';

interface GuaranteePillsProps {
  item: GoodsItemData;
  onPressTag?: () => void;
}

/** A row's guarantees. Those about permanent compensation open the article that explains it. */
export function GuaranteePills({ item, onPressTag }: GuaranteePillsProps) {
  const explain = () => {
    onPressTag?.();
    return NavigationHelper.pushDetailWeb('帮助详情', PermanentCompensationArticleId);
  };

  return (
    <View style={styles.pills}>
      {item.GivePG && (
        <Touchable label="赠永久包赔" role="link" onPress={explain}>
          <Pill word="赠永久包赔" isFilled />
        </Touchable>
      )}
      {item.needFavor && <Pill word="商家包赔" />}
      {item.SecurityList.map(({ code, word }) =>
        code === GoodsSecurityCode.PermanentCoverOffered ? (
          <Touchable key={code} label={word} role="link" onPress={explain}>
            <Pill word={word} />
          </Touchable>
        ) : (
          <TapArea key={code} onPress={() => onPressTag?.()}>
            <Pill word={word} />
          </TapArea>
        ),
      )}
    </View>
  );
}

function Pill({ word, isFilled = false }: { word: string; isFilled?: boolean }) {
  const color = isFilled ? CommonWhite : ThemeColor;
  return (
    <View style={[styles.pill, isFilled && styles.filled]}>
      <ShieldCheck size={10} strokeWidth={2.5} color={color} />
      <Text style={[styles.word, { color }]}>{word}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pills: {
    flex: 1,
    minWidth: 80,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: space.xs,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xxs,
    paddingHorizontal: 5,
    borderRadius: radius.pill,
    backgroundColor: themeTint,
  },
  filled: { backgroundColor: ThemeColor },
  word: { fontSize: fontSize.tiny, lineHeight: 18 },
});
