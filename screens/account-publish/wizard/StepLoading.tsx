import { StyleSheet, View } from 'react-native';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { LoadState } from '#/components/lists/LoadState';
import type { LoadStatus } from '#/core/hooks/useLoad';

interface StepLoadingProps {
  status: LoadStatus;
  onRetry: () => void;
}

/** Holds the place of a step's cards, and asks again for what has failed. */
export const StepLoading = ({ status, onRetry }: StepLoadingProps) => (
  <View style={[rowStyles.card, styles.card]}>
    <LoadState status={status} onRetry={onRetry} />
  </View>
);

const styles = StyleSheet.create({ card: { minHeight: 320 } });
