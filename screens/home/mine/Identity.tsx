import Settings from 'lucide-react-native/icons/settings';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { DefaultAvatar } from '#/components/user/DefaultAvatar';
import { LevelBadge } from '#/components/user/LevelBadge';
import { CommonSubTitleGrayColor, CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import type { MineUserInfo } from '#/core/session/mineUserInfo';
import type { OpenShortcut } from './shortcuts';

const AVATAR = 58;

interface IdentityProps {
  isLogin: boolean;
  /** Missing for a visitor, and until it has been loaded. */
  user: MineUserInfo | undefined;
  onOpen: OpenShortcut;
  /** Stands at the right edge of the screen. */
  children: ReactNode;
}

export function Identity({ isLogin, user, onOpen, children }: IdentityProps) {
  const substitute = isLogin ? '个人资料' : '请登录';
  const name = user ? user.Nickname : substitute;

  return (
    <View style={styles.head}>
      <IconButton label="设置" icon={Settings} onPress={() => onOpen('settings')} style={styles.settings} />
      <View style={styles.row}>
        <Touchable label="个人资料" onPress={() => onOpen('profile')} style={styles.ring}>
          <Picture uri={user?.Avatar} fallback={<DefaultAvatar size={AVATAR} />} style={styles.avatar} />
        </Touchable>
        <View style={styles.texts}>
          <Touchable label={name || '个人资料'} onPress={() => onOpen('profile')} style={styles.nameBox}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          </Touchable>
          {user ? (
            <LevelBadge level={user.Level} onPress={() => onOpen('level')} />
          ) : (
            <Text style={styles.greeting}>欢迎回来！</Text>
          )}
        </View>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { marginRight: -space.md, marginBottom: 6 },
  settings: { alignSelf: 'flex-end', marginRight: space.xs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: -6,
    marginLeft: space.xs,
    pointerEvents: 'box-none',
  },
  ring: { padding: 2, borderRadius: radius.pill, backgroundColor: CommonWhite },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
  texts: { flex: 1, alignItems: 'flex-start', gap: space.xs },
  nameBox: { maxWidth: '100%' },
  name: { fontSize: 20, lineHeight: 28, fontWeight: '700', color: CommonTitleGrayColor },
  greeting: { fontSize: fontSize.note, color: CommonSubTitleGrayColor },
});
