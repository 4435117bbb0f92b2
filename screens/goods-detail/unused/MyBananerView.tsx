import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonTransparentBlack_40, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { MyImgSwiperView } from './MyImgSwiperView';
import {
  BANNER_HEIGHT,
  kindsIn,
  type OnClickImg,
  SCREENSHOT_KINDS,
  type ScreenshotEntry,
  type ScreenshotKind,
} from './screenshotKinds';

interface MyBananerViewProps {
  swipeImgAry: ScreenshotEntry[];
  display: boolean;
  onClickImg?: OnClickImg;
}

/** A carousel of screenshots, with a switch between their kinds. New pictures reset it. */
export function MyBananerView({ swipeImgAry, display, onClickImg }: MyBananerViewProps) {
  if (!display) return null;
  return <Banner key={JSON.stringify(swipeImgAry)} swipeImgAry={swipeImgAry} onClickImg={onClickImg} />;
}

function Banner({ swipeImgAry, onClickImg }: Omit<MyBananerViewProps, 'display'>) {
  const kinds = kindsIn(swipeImgAry);
  const [current, setCurrent] = useState<ScreenshotKind | undefined>(kinds[0]);

  return (
    <View style={styles.area}>
      {current && (
        <MyImgSwiperView
          key={current}
          kind={current}
          swipeImgAry={swipeImgAry}
          clickCarouselImg={onClickImg}
        />
      )}
      {kinds.length > 1 && (
        <View role="tablist" style={styles.switch}>
          {kinds.map((kind) => (
            <Touchable
              key={kind}
              label={SCREENSHOT_KINDS[kind].label.trim()}
              role="tab"
              aria-selected={kind === current}
              onPress={() => setCurrent(kind)}
              style={[styles.button, kind === current && styles.current]}
            >
              <Text style={styles.label}>{SCREENSHOT_KINDS[kind].label}</Text>
            </Touchable>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { height: BANNER_HEIGHT },
  switch: {
    position: 'absolute',
    bottom: space.md,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: space.xs,
  },
  button: {
    paddingLeft: space.xs,
    paddingRight: space.sm,
    borderRadius: radius.pill,
    backgroundColor: CommonTransparentBlack_40,
  },
  current: { backgroundColor: ThemeColor },
  label: { fontSize: fontSize.caption, lineHeight: 22, color: CommonWhite },
});
