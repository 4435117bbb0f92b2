import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { goodsGradient, space } from '#/core/constants/theme';

interface PanelButtonsProps {
  onReset: () => void;
  onConfirm: () => void;
}

export function PanelButtons({ onReset, onConfirm }: PanelButtonsProps) {
  return (
    <View style={styles.row}>
      <Button label="重置" variant="outline" onPress={onReset} style={styles.button} />
      <Button label="确定" gradient={goodsGradient} onPress={onConfirm} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.md, padding: space.md },
  button: { flex: 1, height: 40 },
});
