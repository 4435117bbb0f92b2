import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { DefaultAvatar } from '#/components/user/DefaultAvatar';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { goToLogin } from '#/core/navigation/loginEntry';

const HEIGHT = 56;
const LIFT = 5;
/** In a narrower window, the texts take the avatar's place. */
const MIN_WIDTH_WITH_AVATAR = 360;

/** The content's bottom padding, so that its end can be scrolled clear of the bar. */
export const BOTTOM_LOGIN_ROOM = HEIGHT + 2 * LIFT;

export function BottomLogin() {
  const { width } = useWindowDimensions();

  return (
    <View style={styles.bar}>
      {width >= MIN_WIDTH_WITH_AVATAR && <DefaultAvatar size={34} />}
      <View style={styles.texts}>
        <Text style={styles.title}>欢迎登录~</Text>
        <Text numberOfLines={1} style={styles.note}>
          货源多 脱坑快，登录享多重福利！
        </Text>
      </View>
      <Button label="立即登录" size="small" onPress={goToLogin} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: space.lg,
    right: space.lg,
    bottom: LIFT,
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  // Clear of the tab bar's round button, which reaches into the bar.
  texts: { flex: 1, gap: 1, paddingBottom: space.sm },
  title: { fontSize: fontSize.body, lineHeight: 19, fontWeight: '600', color: CommonWhite },
  note: { fontSize: 11, lineHeight: 14, color: 'rgba(255,255,255,0.72)' },
  button: { width: 82 },
});
