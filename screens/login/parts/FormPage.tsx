/*
 * Lays out the login and recovery screens: a scrolling page with dark status bar text, a heading
 * block, and then the screen's own content. `FormPage` joins `FormFrame` and `FormHeading` for the
 * usual case. A screen that needs another background, other padding or something above the heading
 * can combine the two itself.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { Page } from '#/components/layout/Page';
import { CommonLightGrayColor, CommonTitleGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';

interface HeadingProps {
  /**
   * Has the `heading` role, so screen readers announce it as one.
   */
  title: string;
  /** The grey line under the title. */
  subtitle?: ReactNode;
  /** Shown on a pale orange band. */
  notice?: string;
  /**
   * Draws the title at size 26 instead of 20.
   */
  large?: boolean;
}

interface FrameProps {
  /**
   * White if left out.
   */
  background?: string;
  /**
   * Applied after `styles.content`, so it can override the page's padding.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The page of every login and recovery screen. */
export function FormPage({ children, ...heading }: HeadingProps & { children: ReactNode }) {
  return (
    <FormFrame>
      <FormHeading {...heading} />
      {children}
    </FormFrame>
  );
}

export function FormFrame({ background = CommonWhite, style, children }: FrameProps) {
  return (
    <Page scroll background={background} contentStyle={[styles.content, style]}>
      <FocusAwareStatusBar barStyle="dark-content" />
      {children}
    </Page>
  );
}

/**
 * The optional parts are compared with `undefined`, not tested for truth: an empty `notice` would
 * still draw its band.
 */
export function FormHeading({ title, subtitle, notice, large }: HeadingProps) {
  return (
    <View style={styles.heading}>
      <Text role="heading" style={[styles.title, large && styles.largeTitle]}>
        {title}
      </Text>
      {subtitle !== undefined && <Text style={styles.subtitle}>{subtitle}</Text>}
      {notice !== undefined && (
        <View style={styles.band}>
          <Text style={styles.notice}>{notice}</Text>
        </View>
      )}
    </View>
  );
}

/** Highlights a phone number or e-mail address inside a subtitle. */
export const Highlight = ({ children }: { children: string }) => (
  <Text style={styles.highlight}>{children}</Text>
);

/**
 * `highlight` sets only a colour, because a nested `Text` takes its size and line height from the
 * subtitle around it.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 30, paddingHorizontal: 36 },
  heading: { gap: space.sm, marginBottom: space.lg },
  title: { fontSize: 20, fontWeight: 'bold', color: CommonTitleGrayColor },
  largeTitle: { fontSize: 26, lineHeight: 34 },
  subtitle: { fontSize: fontSize.note, lineHeight: 20, color: CommonLightGrayColor },
  band: {
    marginTop: space.sm,
    paddingHorizontal: space.md,
    paddingVertical: 10,
    borderRadius: radius.md,
    backgroundColor: themeTint,
  },
  notice: { fontSize: fontSize.caption, lineHeight: 19, color: ThemeColor },
  highlight: { color: ThemeColor },
});
