import { LinearGradient } from 'expo-linear-gradient';
import ChevronsDown from 'lucide-react-native/icons/chevrons-down';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import type { ShopDetail } from '#/core/api/goods/shopDetail';
import {
  CommonClearColor,
  CommonPlateGrayColor,
  CommonSubTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { clipped, fontSize, radius, space } from '#/core/constants/theme';
import { screenshotsAt } from '#/screens/goods-detail/detail/facts';
import { ScreenshotList, type Viewing } from './ScreenshotList';
import { type Measured, Section } from './Section';

/** How many whole pictures the folded list shows. The next one is partly hidden by the mask. */
const FOLDED_COUNT = 2;

interface ScreenshotsSectionProps extends Measured {
  detail: ShopDetail;
  onView: (viewing: Viewing) => void;
}

export function ScreenshotsSection({ ref, detail, onView }: ScreenshotsSectionProps) {
  const sources = [
    { title: '卖家上传截图', pictures: screenshotsAt(detail.SellerPrintscreenList) },
    { title: '官方上传截图', pictures: screenshotsAt(detail.KefuPrintscreenList) },
  ].filter(({ pictures }) => pictures.length > 0);

  const [chosen, setChosen] = useState(0);
  const [unfolded, setUnfolded] = useState<number[]>([]);
  const { title = '', pictures = [] } = sources[chosen] ?? {};
  const isFolded = pictures.length > FOLDED_COUNT && !unfolded.includes(chosen);

  return (
    <Section ref={ref} title="商品截图">
      <View role="tablist" style={styles.switch}>
        {sources.map((source, index) => (
          <Touchable
            key={source.title}
            label={source.title}
            role="tab"
            aria-selected={index === chosen}
            onPress={() => setChosen(index)}
            style={[styles.option, index === chosen && styles.chosen]}
          >
            <Text style={[styles.optionText, index === chosen && styles.accent]}>{source.title}</Text>
          </Touchable>
        ))}
      </View>
      <View>
        <View style={isFolded && styles.folded}>
          <ScreenshotList
            name={title}
            pictures={isFolded ? pictures.slice(0, FOLDED_COUNT + 1) : pictures}
            onPress={(index) => onView({ title, pictures, index })}
          />
        </View>
        {isFolded && (
          <Touchable
            label="展开全部"
            feedback="none"
            onPress={() => setUnfolded([...unfolded, chosen])}
            style={styles.mask}
          >
            <LinearGradient colors={[CommonClearColor, CommonWhite]} locations={[0, 0.6]} style={styles.fade}>
              <Text style={[styles.optionText, styles.accent]}>展开全部</Text>
              <ChevronsDown size={16} color={ThemeColor} />
            </LinearGradient>
          </Touchable>
        )}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  switch: {
    flexDirection: 'row',
    alignSelf: 'center',
    padding: space.xxs,
    borderRadius: radius.pill,
    backgroundColor: CommonPlateGrayColor,
  },
  option: { height: 30, justifyContent: 'center', paddingHorizontal: space.lg, borderRadius: radius.pill },
  chosen: { backgroundColor: CommonWhite },
  optionText: { fontSize: fontSize.note, color: CommonSubTitleGrayColor },
  accent: { fontWeight: '600', color: ThemeColor },
  folded: { ...clipped, height: 495 },
  // One pixel past the clipped edge, which may fall between two pixels.
  mask: { position: 'absolute', right: 0, bottom: -1, left: 0, height: 56 },
  fade: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: space.xxl,
  },
});
