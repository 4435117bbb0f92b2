import { LinearGradient } from 'expo-linear-gradient';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, primaryGradient, radius, space } from '#/core/constants/theme';

const RISE = 10;

interface FormModalDefaultTipsProps {
  defaultTips: string;
  extraStyle?: StyleProp<ViewStyle>;
}

/** The band that shows a field's tips like a tab behind the sheet under it. */
export function FormModalDefaultTips({ defaultTips, extraStyle }: FormModalDefaultTipsProps) {
  return (
    <View style={[styles.band, extraStyle]}>
      <LinearGradient
        colors={['#5A3A22', '#2F2018']}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={styles.strip}
      >
        <Text numberOfLines={6} style={styles.text}>
          {defaultTips}
        </Text>
      </LinearGradient>
      <LinearGradient aria-hidden colors={primaryGradient} style={styles.lamp}>
        <Lightbulb size={20} color={CommonWhite} />
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { paddingTop: RISE, marginBottom: -RISE },
  strip: {
    paddingTop: 10,
    paddingBottom: 20,
    paddingLeft: 56,
    paddingRight: space.md,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
  },
  text: { fontSize: fontSize.caption, lineHeight: 18, color: CommonWhite },
  lamp: {
    position: 'absolute',
    top: 0,
    left: space.md,
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
  },
});
