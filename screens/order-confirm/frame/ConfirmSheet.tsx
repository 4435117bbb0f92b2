import ChevronDown from 'lucide-react-native/icons/chevron-down';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '#/components/controls/IconButton';
import { CommonF7F8FC, CommonSubTitleGrayColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { fontSize, radius, space } from '#/core/constants/theme';
import { goBack } from '#/core/navigation/navigate';

/** The body of a transparent route: the dimmed page behind, and a sheet that starts below the route's header. */
export function ConfirmSheet({ title = '确认订单', children }: { title?: string; children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.backdrop, { paddingTop: top + topBarHeight }]}>
      <View style={styles.sheet}>
        <View style={styles.header}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <IconButton
            label="返回"
            icon={ChevronDown}
            color={CommonSubTitleGrayColor}
            onPress={goBack}
            style={styles.back}
          />
        </View>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0,0,0,0.6)' },
  sheet: {
    flex: 1,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: CommonF7F8FC,
    overflow: 'hidden',
  },
  header: { height: 48, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: fontSize.title, fontWeight: '600', color: CommonTitleGrayColor },
  back: { position: 'absolute', right: space.xs },
});
