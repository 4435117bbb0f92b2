import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import { StyleSheet, Text, View } from 'react-native';
import { StateBand } from '#/components/art/StateBand';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { DealStatusIcon } from '#/core/orders/dealStatus';
import { isFilled } from '#/core/validation/emptiness';
import type { Banner } from './banner';

/** How far the first card reaches up into the banner. */
export const BANNER_OVERLAP = 36;

const ICONS = {
  [DealStatusIcon.Success]: CircleCheck,
  [DealStatusIcon.Cancelled]: CircleX,
  [DealStatusIcon.Waiting]: Clock,
};

/** The order's state and what comes next. Without an order, only the background that the white header text needs. */
export function StateBanner({ banner }: { banner?: Banner }) {
  const Icon = banner && ICONS[banner.iconName];

  return (
    <StateBand style={styles.banner}>
      <View style={styles.texts}>
        {Icon && (
          <View style={[CommonStyle.rowCenter, styles.headline]}>
            <Icon size={24} color={CommonWhite} strokeWidth={2.2} />
            <Text role="heading" style={styles.state}>
              {banner.msg}
            </Text>
          </View>
        )}
        {isFilled(banner?.countdownLine) && (
          <View style={styles.countdown}>
            <Text role="timer" style={[styles.tip, styles.figures]}>
              {banner.countdownLine}
            </Text>
          </View>
        )}
        {isFilled(banner?.tip) && <Text style={styles.tip}>{banner.tip}</Text>}
      </View>
    </StateBand>
  );
}

const styles = StyleSheet.create({
  banner: { paddingBottom: BANNER_OVERLAP + space.lg },
  texts: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    minHeight: 56,
    paddingHorizontal: space.lg,
  },
  headline: { gap: space.sm },
  state: { fontSize: 20, lineHeight: 28, fontWeight: '700', color: CommonWhite },
  countdown: {
    paddingHorizontal: space.md,
    paddingVertical: space.xxs,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(120,40,0,0.2)',
  },
  figures: { fontSize: fontSize.note, fontWeight: '600', fontVariant: ['tabular-nums'] },
  tip: { fontSize: fontSize.caption, lineHeight: 19, color: CommonWhite, textAlign: 'center' },
});
