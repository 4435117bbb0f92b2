/*
 * Draws the login screen's two decorations as inline vector art: a backdrop that fills the top of
 * its parent and a small brand mark that sits in the form's flow. Both are hidden from screen
 * readers. Fills refer to gradients by id, so an id and its url(#...) must change together.
 */
import { StyleSheet, View } from 'react-native';
import Svg, {
  Circle,
  Defs,
  Ellipse,
  G,
  LinearGradient,
  Path,
  RadialGradient,
  Rect,
  Stop,
} from 'react-native-svg';
import { CommonWhite } from '#/core/constants/colors';
import { primaryGradient, radius, space } from '#/core/constants/theme';

/**
 * Outlined around the origin, about 57 units to each side, so that rotate turns the pad near its
 * own middle before translate puts it in place. It is drawn twice, first shifted by (1, 6) as a
 * shadow.
 */
const PAD =
  'M-28-28h56q20 0 25 24l4 22q2 16-12 16-7 0-13-8l-6-8h-52l-6 8q-6 8-13 8-14 0-12-16l4-22q5-24 25-24Z';
/**
 * A four-pointed star reaching 8 units from the origin each way. A scale of 0.75 brings that to 6.
 */
const SPARK = 'M0-8Q1-1 8 0 1 1 0 8-1 1-8 0-1-1 0-8Z';

/** A warm light from the upper right, with a game pad and some loot adrift in it. */
export function LoginBackdrop() {
  // Shapes paint in source order, so the glow must stay first. Its gradient uses viewBox units:
  // centred at (350, 10) with radius 310, it has faded out by x = 40 at that height. If the box's
  // proportions ever differ from the viewBox, slice crops the left and bottom and keeps the lit
  // corner.
  return (
    <View aria-hidden style={styles.backdrop}>
      <Svg width="100%" height="100%" viewBox="0 0 390 320" preserveAspectRatio="xMaxYMin slice">
        <Defs>
          <RadialGradient id="login-glow" cx="350" cy="10" r="310" gradientUnits="userSpaceOnUse">
            <Stop offset="0" stopColor="#FFC58A" stopOpacity={0.85} />
            <Stop offset="0.5" stopColor="#FFE2C4" stopOpacity={0.5} />
            <Stop offset="1" stopColor="#FFF4EC" stopOpacity={0} />
          </RadialGradient>
          <LinearGradient id="login-pad" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={CommonWhite} />
            <Stop offset="1" stopColor="#FFF3E6" />
          </LinearGradient>
        </Defs>
        <Rect width={390} height={320} fill="url(#login-glow)" />
        <G fill="none" stroke={CommonWhite} strokeOpacity={0.55}>
          <Circle cx={330} cy={84} r={84} />
          <Circle cx={330} cy={84} r={132} />
        </G>
        <G transform="translate(308 100) rotate(-14)">
          <Path d={PAD} transform="translate(1 6)" fill="#F9B877" fillOpacity={0.75} />
          <Path d={PAD} fill="url(#login-pad)" />
          <Path d="M-35-6h18M-26-15v18" stroke="#FF8A1F" strokeWidth={6.5} strokeLinecap="round" />
          <Circle cx={21} cy={-2} r={5} fill="#FFB547" />
          <Circle cx={33} cy={-11} r={5} fill="#FF6A1A" />
          <Path d="M-6-13H6" stroke="#FFD9B0" strokeWidth={4} strokeLinecap="round" />
        </G>
        <G transform="translate(232 62) rotate(-18)">
          <Path d="M-8-9H8l6 8L0 14-14-1Z" fill="#FF9A3D" />
          <Path d="M-8-9H8l6 8h-28Z" fill="#FFC27A" />
          <Path d="M0-9 6-1 0 14-6-1Z" fill={CommonWhite} fillOpacity={0.45} />
        </G>
        <G transform="translate(356 166) rotate(24)">
          <Ellipse cx={2.5} rx={10} ry={12} fill="#F5A524" />
          <Ellipse rx={10} ry={12} fill="#FFD470" />
          <Path d={SPARK} transform="scale(0.75)" fill={CommonWhite} />
        </G>
        <Path d={SPARK} transform="translate(358 40)" fill={CommonWhite} />
        <Path d={SPARK} transform="translate(228 128) scale(0.7)" fill="#FFC27A" />
      </Svg>
    </View>
  );
}

export function BrandMark() {
  // The drawing uses a 1024-unit grid shown at 56, so the corner radius of 292 comes out near 16.
  // The last path covers the right half of the white diamond with cream, so it has to follow the
  // full diamond.
  return (
    <View aria-hidden style={styles.mark}>
      <Svg width={56} height={56} viewBox="0 0 1024 1024">
        <Defs>
          <LinearGradient id="login-mark" x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={primaryGradient[0]} />
            <Stop offset="1" stopColor={primaryGradient[1]} />
          </LinearGradient>
        </Defs>
        <Rect width={1024} height={1024} rx={292} fill="url(#login-mark)" />
        <Path d="M752 372 566 776q-12 26-40 26h-46l150-446q8-24 34-24h62q42 0 26 40Z" fill="#FFE3B8" />
        <Path
          d="M262 332h104q26 0 36 24l156 402q14 44-30 44h-58q-28 0-40-26L238 372q-16-40 24-40Z"
          fill={CommonWhite}
        />
        <Path d="m512 176 78 88-78 132-78-132Z" fill={CommonWhite} />
        <Path d="m512 176 78 88-78 132Z" fill="#FFE3B8" />
      </Svg>
    </View>
  );
}

/**
 * The backdrop's ratio equals its viewBox, so a width of 390 gives a height of 320 and nothing is
 * cropped. It takes no touches. The mark's flex-start stops its box from stretching across the
 * form, which would stretch the shadow too.
 */
const styles = StyleSheet.create({
  backdrop: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    aspectRatio: 390 / 320,
    pointerEvents: 'none',
  },
  mark: {
    alignSelf: 'flex-start',
    marginBottom: space.xl,
    borderRadius: radius.xl,
    boxShadow: '0 8px 20px rgba(255,101,13,0.28)',
  },
});
