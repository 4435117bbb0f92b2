import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonCCCCCC } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { type Presence, presenceText } from './onlineState';

const ONLINE_GREEN = '#3DD256';

/** Whether the other party is online, or how long ago they were. */
export function MessageOnlineState(presence: Presence) {
  return (
    <View style={styles.label}>
      <View style={[styles.dot, { backgroundColor: presence.isOnline ? ONLINE_GREEN : CommonCCCCCC }]} />
      <Text numberOfLines={1} style={CommonStyle.text11SubTitleStyle}>
        {presenceText(presence)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: space.xs },
  dot: { width: 8, height: 8, borderRadius: radius.pill },
});
