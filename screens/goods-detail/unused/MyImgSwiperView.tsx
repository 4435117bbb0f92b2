import { useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonTransparentBlack_40, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import type { ImageBrowserItem } from '#/core/media/imageBrowserItem';
import { handleImageUrl } from '#/core/text/addresses';
import { CustomImgView } from './CustomImgView';
import {
  BANNER_HEIGHT,
  type OnClickImg,
  SCREENSHOT_KINDS,
  type ScreenshotEntry,
  type ScreenshotKind,
} from './screenshotKinds';

interface MyImgSwiperViewProps {
  kind: ScreenshotKind;
  /** The screenshots of all kinds. The carousel shows only those of its `kind`. */
  swipeImgAry: ScreenshotEntry[];
  clickCarouselImg?: OnClickImg;
}

export function MyImgSwiperView({ kind, swipeImgAry, clickCarouselImg }: MyImgSwiperViewProps) {
  const { width } = useWindowDimensions();
  const [place, setPlace] = useState(0);
  const { title } = SCREENSHOT_KINDS[kind];
  const images = swipeImgAry
    .filter(({ type }) => type === kind)
    .map(({ url }): ImageBrowserItem => ({ url: handleImageUrl(url), type: 'image' }));
  const current = Math.min(Math.max(place, 0), images.length - 1);

  return (
    <View style={{ width, height: BANNER_HEIGHT }}>
      <ScrollView
        horizontal
        pagingEnabled
        aria-label={title}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        // Browsers don't report when a scroll has ended, so the position comes from the offset.
        onScroll={({ nativeEvent }) => setPlace(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {images.map(({ url }, index) => (
          <Touchable
            key={`${index} ${url}`}
            label={`${title} 第${index + 1}张`}
            feedback="none"
            onPress={() => clickCarouselImg?.(images, index, title)}
            style={[styles.slide, { width }, index !== current && styles.aside]}
          >
            <CustomImgView uri={url ?? ''} height={BANNER_HEIGHT} />
          </Touchable>
        ))}
      </ScrollView>
      <Text style={styles.counter}>{`${current + 1}/${images.length}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { height: BANNER_HEIGHT, alignItems: 'center', overflow: 'hidden' },
  aside: { opacity: 0.7, transform: [{ scale: 0.92 }] },
  counter: {
    position: 'absolute',
    right: space.md,
    bottom: space.md,
    paddingHorizontal: space.sm,
    borderRadius: radius.lg,
    overflow: 'hidden',
    backgroundColor: CommonTransparentBlack_40,
    fontSize: fontSize.caption,
    lineHeight: 22,
    color: CommonWhite,
  },
});
