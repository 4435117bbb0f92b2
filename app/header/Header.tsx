/*
 * Draws a screen's top bar in plain views from a subset of the native stack's header options. The
 * left and right groups lie over the bar and report their widths on layout. Those widths are kept
 * in state and become the title's margins, so a long title is cut short instead of running under
 * the buttons. Until the first layout both count as 0.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenFocusScope } from '#/app/pages/ScreenFocusScope';
import { HeaderBackButton } from '#/components/header/HeaderBackButton';
import { CommonF7F8FC, CommonTitleGrayColor } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';

/**
 * Taken from the native stack's own type, so the names and types stay the same for screens.
 * `isTitleUnpadded` is the one addition, and lowers the title's smallest margin from 16 to 0.
 */
export type HeaderOptions = Pick<
  NativeStackNavigationOptions,
  | 'title'
  | 'headerTitle'
  | 'headerTitleAlign'
  | 'headerTitleStyle'
  | 'headerTintColor'
  | 'headerStyle'
  | 'headerTransparent'
  | 'headerBackground'
  | 'headerBackVisible'
  | 'headerLeft'
  | 'headerRight'
> & { isTitleUnpadded?: boolean };

interface Props {
  options: HeaderOptions;
  /** Missing if there is no screen to go back to. */
  onBack?: () => void;
}

const PADDING = 16;

/**
 * The header of both the stack and the tabs, so that it is the same on every platform. Screens shape it with
 * `navigation.setOptions`. With `headerTitleAlign: 'left'`, the title gets all the free width. A floating header takes
 * all presses on its strip, so put controls there into the header.
 */
export function Header({ options, onBack }: Props) {
  const { top } = useSafeAreaInsets();
  const [leftWidth, setLeftWidth] = useState(0);
  const [rightWidth, setRightWidth] = useState(0);

  const { headerTitle, headerTintColor: tintColor = CommonTitleGrayColor } = options;
  // A string in `headerTitle` wins over `title`. If `headerTitle` is a function, it receives
  // `title` as its children instead. An empty title draws no heading.
  const title = typeof headerTitle === 'string' ? headerTitle : (options.title ?? '');
  const item = { tintColor, canGoBack: onBack !== undefined };
  // Called ahead of the markup so that an empty result also leaves out the wrapper, whose padding
  // would otherwise count towards the right width.
  const right = options.headerRight?.(item);

  const margin = options.isTitleUnpadded ? 0 : PADDING;
  // With 56 on the left and 100 on the right, a left-aligned title gets margins of 56 and 100. A
  // centred one gets 100 on both sides, since unequal margins would push it off the middle.
  const titleBox =
    options.headerTitleAlign === 'left'
      ? { marginLeft: Math.max(leftWidth, margin), marginRight: Math.max(rightWidth, margin) }
      : { marginHorizontal: Math.max(leftWidth, rightWidth, margin), alignItems: 'center' as const };

  // A screen's own `headerLeft` replaces the back button altogether. Otherwise the button needs
  // `onBack`, and shows unless `headerBackVisible` is exactly false.
  return (
    <ScreenFocusScope>
      <View style={[!options.headerTransparent && styles.solid, { paddingTop: top }, options.headerStyle]}>
        {options.headerBackground && <View style={styles.background}>{options.headerBackground()}</View>}
        <View style={styles.bar}>
          <View
            style={[styles.side, styles.left]}
            onLayout={(event) => setLeftWidth(event.nativeEvent.layout.width)}
          >
            {options.headerLeft
              ? options.headerLeft(item)
              : onBack &&
                options.headerBackVisible !== false && (
                  <HeaderBackButton color={tintColor} onPress={onBack} />
                )}
          </View>
          <View style={[styles.titleBox, titleBox]}>
            {typeof headerTitle === 'function'
              ? headerTitle({ children: title, tintColor })
              : title !== '' && (
                  <Text role="heading" numberOfLines={1} style={[styles.title, options.headerTitleStyle]}>
                    {title}
                  </Text>
                )}
          </View>
          <View
            style={[styles.side, styles.right]}
            onLayout={(event) => setRightWidth(event.nativeEvent.layout.width)}
          >
            {right && <View style={styles.rightItems}>{right}</View>}
          </View>
        </View>
      </View>
    </ScreenFocusScope>
  );
}

/**
 * The sides need their `zIndex`, because the title box comes after the left one and would cover
 * it.
 */
const styles = StyleSheet.create({
  // The pages' own colour, so that the header has no edge.
  solid: { backgroundColor: CommonF7F8FC },
  background: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  bar: { height: topBarHeight },
  side: { position: 'absolute', top: 0, bottom: 0, zIndex: 1, justifyContent: 'center' },
  left: { left: 0 },
  right: { right: 0 },
  rightItems: { flexDirection: 'row', alignItems: 'center', paddingRight: PADDING },
  titleBox: { flex: 1, justifyContent: 'center' },
  title: { maxWidth: '100%', fontSize: 17, fontWeight: 'bold', color: CommonTitleGrayColor },
});
