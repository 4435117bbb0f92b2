import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { ThemeColor } from '#/core/constants/colors';
import { fontSize, space, themeTint } from '#/core/constants/theme';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { useEndlessSlide } from '#/core/platform/appearance/useEndlessSlide';
import { withoutTags } from '#/core/text/html';
import { FadingEdge } from '#/screens/message/conversations/FadingEdge';

const POINTS_PER_SECOND = 60;
const HEIGHT = 30;
/** The width that the margin and the close button take up. */
const RESERVED = 43;

/** A scrolling notice, without its markup. Once closed, it stays hidden until the screen is opened again. */
export function MarqueeBar({ html }: { html: string | null | undefined }) {
  const [isClosed, setClosed] = useState(false);
  const text = withoutTags(html ?? '')
    .replace(/\s+/g, ' ')
    .trim();
  if (!text || isClosed) return null;

  return (
    <View style={styles.bar}>
      <Marquee text={text} />
      <FadingEdge ground={themeTint} />
      <IconButton
        label="关闭提示"
        icon={X}
        size={14}
        box={HEIGHT}
        color={ThemeColor}
        onPress={() => setClosed(true)}
      />
    </View>
  );
}

/** Draws the text twice. The second copy ends where the first began, so the loop has no visible seam. */
function Marquee({ text }: { text: string }) {
  const width = useWindowDimensions().width - RESERVED;
  const [lap, setLap] = useState(0);
  const sliding = useEndlessSlide(useScreenFocused() ? lap : 0, POINTS_PER_SECOND);

  const copy = [styles.text, { minWidth: width }];
  // On phones, a text can be wider than the screen only inside a scroll view.
  return (
    <ScrollView horizontal scrollEnabled={false} showsHorizontalScrollIndicator={false}>
      <Animated.View style={[styles.copies, sliding]}>
        <Text onLayout={(event) => setLap(event.nativeEvent.layout.width)} style={copy}>
          {text}
        </Text>
        <Text aria-hidden style={copy}>
          {text}
        </Text>
      </Animated.View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: HEIGHT, paddingLeft: RESERVED - HEIGHT, backgroundColor: themeTint },
  copies: { flexDirection: 'row' },
  text: { paddingRight: space.xxl, fontSize: fontSize.caption, lineHeight: HEIGHT, color: ThemeColor },
});
