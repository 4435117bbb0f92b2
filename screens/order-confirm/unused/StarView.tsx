import Star from 'lucide-react-native/icons/star';
import { StyleSheet, View } from 'react-native';
import { CommonOrangeColor } from '#/core/constants/colors';

export function StarView({ num, isBusy }: { num?: number; isBusy?: boolean }) {
  if (!num) return null;
  return (
    <View accessible role="img" aria-label={`${num}星`} style={[styles.row, isBusy && styles.faded]}>
      {Array.from({ length: num }, (_, star) => (
        <Star key={star} size={9} color={CommonOrangeColor} fill={CommonOrangeColor} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 1 },
  faded: { opacity: 0.5 },
});
