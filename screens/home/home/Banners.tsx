import { StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import type { AdvertRow } from '#/core/api/da/adverts';
import { space } from '#/core/constants/theme';
import { Carousel } from './carousel/Carousel';
import { advertPicture, openAdvert } from './links';

export function Banners({ banners }: { banners: AdvertRow[] }) {
  const { width } = useWindowDimensions();
  if (banners.length === 0) return null;

  return (
    <Carousel
      items={banners}
      size={width - 2 * space.lg}
      style={styles.carousel}
      renderItem={(banner, index, isShown) => (
        <Touchable
          label={`轮播广告${index + 1}`}
          feedback="none"
          tabIndex={isShown ? 0 : -1}
          onPress={() => openAdvert(banner)}
          style={styles.fill}
        >
          <Picture eager uri={advertPicture(banner)} style={styles.fill} />
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  carousel: { height: 100 },
  fill: { flex: 1 },
});
