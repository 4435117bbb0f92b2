import { StyleSheet } from 'react-native';
import { Page } from '#/components/layout/Page';
import { Picture } from '#/components/picture/Picture';
import { useLoad } from '#/core/hooks/useLoad';
import type { ScreenProps } from '#/core/navigation/routes';
import { certificatePicture } from './certificatePicture';

/** An order's certificate on a page of its own, which stays empty if the picture fails to load. */
export function WebShowImage({ route }: ScreenProps<'WebShowImage'>) {
  const { orderId } = route.params;
  const { data } = useLoad((options) => certificatePicture(orderId, 'webPage', options), {
    key: orderId,
  });

  return (
    <Page>
      {data && (
        <Picture
          uri={data.url}
          token={data.bearer}
          label="交易证明"
          fit="contain"
          fallback={null}
          style={styles.picture}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  picture: { flex: 1 },
});
