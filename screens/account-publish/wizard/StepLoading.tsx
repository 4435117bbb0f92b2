import { StyleSheet, View } from 'react-native';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { LoadState } from '#/components/lists/LoadState';
import type { LoadStatus } from '#/core/hooks/useLoad';

interface StepLoadingProps {
  status: LoadStatus;
  onRetry: () => void;
}

/** Shown in place of a step's cards until they have loaded, with a retry after a failure. */
export const StepLoading = ({ status, onRetry }: StepLoadingProps) => (
  <View style={[rowStyles.card, styles.card]}>
    <LoadState status={status} onRetry={onRetry} />
  </View>
);

const styles = StyleSheet.create({ card: { minHeight: 320 } });
