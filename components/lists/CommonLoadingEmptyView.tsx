import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { usePxToDp } from '#/core/hooks/usePxToDp';
import { EmptyState } from './EmptyState';
import { Spinner } from './Spinner';

interface CommonLoadingEmptyViewProps {
  /** False while the list is loading, true once it is known to be empty. */
  showEmptyView?: boolean;
  title?: string;
  height?: number;
  /** How far the picture is raised, in design units. */
  topMargin?: number;
}

export function CommonLoadingEmptyView({
  showEmptyView,
  title,
  height,
  topMargin,
}: CommonLoadingEmptyViewProps) {
  const window = useWindowDimensions();
  const pxToDp = usePxToDp();
  const { top } = useSafeAreaInsets();

  return (
    <View style={[CommonStyle.viewColumn, { height: height ?? window.height - top - 44 }]}>
      {showEmptyView ? (
        <EmptyState title={title} style={{ marginTop: -pxToDp(topMargin || 106) }} />
      ) : (
        <Spinner />
      )}
    </View>
  );
}
