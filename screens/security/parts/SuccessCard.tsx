import CircleCheck from 'lucide-react-native/icons/circle-check';
import { StyleSheet, Text } from 'react-native';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonShouChongColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';

/** Says what has been changed. */
export const SuccessCard = ({ headline, detail }: { headline: string; detail: string }) => (
  <Card style={styles.card}>
    <CircleCheck aria-hidden size={60} strokeWidth={1.5} color={CommonShouChongColor} />
    <Text role="heading" style={[CommonStyle.text18BStyle, styles.headline]}>
      {headline}
    </Text>
    <Text style={[CommonStyle.text12LightStyle, styles.detail]}>{detail}</Text>
  </Card>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingVertical: space.xxl },
  headline: { marginTop: space.md },
  detail: { marginTop: space.sm, lineHeight: 19, textAlign: 'center' },
});
