import Plus from 'lucide-react-native/icons/plus';
import { StyleSheet, Text } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonBoderGrayColor, CommonLightGrayColor } from '#/core/constants/colors';
import { MAX_PROOFS } from '#/screens/order-detail/detail/deliverComplete';
import type { OrderFacts, Screenshot } from '#/screens/order-detail/detail/load/facts';
import { isAccountBuyer } from '#/screens/order-detail/detail/sides';
import { THUMBNAIL, Thumbnails } from './Thumbnails';

interface ScreenshotViewProps {
  facts: OrderFacts;
  onView: (index: number) => void;
  onAdd: () => void;
  onChange: (screenshots: Screenshot[]) => void;
}

export function ScreenshotView({ facts, onView, onAdd, onChange }: ScreenshotViewProps) {
  const { order, screenshots = [], areScreenshotsDraft } = facts;
  if (!order || screenshots.length === 0) return null;

  const remove = (index: number) => onChange(screenshots.filter((_, position) => position !== index));
  const addTile = (
    <IconButton
      label="添加截图"
      icon={Plus}
      color={CommonLightGrayColor}
      onPress={onAdd}
      style={styles.add}
    />
  );

  return (
    <Card style={styles.card}>
      <Text role="heading" style={CommonStyle.text14BoldDefaultStyle}>
        {isAccountBuyer(order) ? '客服截图：' : '发货截图：'}
      </Text>
      <Thumbnails
        kind="截图"
        addresses={screenshots.map(({ url }) => url)}
        onView={onView}
        onDelete={areScreenshotsDraft ? remove : undefined}
        footer={areScreenshotsDraft && screenshots.length < MAX_PROOFS ? addTile : undefined}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  add: { ...THUMBNAIL, borderWidth: 1, borderStyle: 'dashed', borderColor: CommonBoderGrayColor },
});
