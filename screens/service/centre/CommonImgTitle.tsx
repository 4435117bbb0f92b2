import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { primaryGradient, radius } from '#/core/constants/theme';

/** The heading of a part of the customer-service centre. */
export function CommonImgTitle({ title }: { title: string }) {
  return (
    <View style={[CommonStyle.viewRow, styles.title]}>
      <LinearGradient
        colors={primaryGradient}
        start={{ x: 0, y: 0 }}
        end={{ x: 0, y: 1 }}
        style={styles.marker}
      />
      <Text role="heading" style={CommonStyle.text16BStyle}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { gap: 6 },
  marker: { width: 4, height: 15, borderRadius: radius.pill },
});
