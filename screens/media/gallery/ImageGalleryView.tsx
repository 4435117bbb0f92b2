import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PictureViewer } from '#/components/media/PictureViewer';
import { SavePictureSheet } from '#/components/media/SavePictureSheet';
import { CommonBlack } from '#/core/constants/colors';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';

export function ImageGalleryView({ route }: ScreenProps<'ImageGalleryView'>) {
  const { imageDatas = [], index, token, title } = route.params ?? {};
  const [pressedUrl, setPressedUrl] = useState<string>();

  return (
    <View style={styles.screen}>
      <PictureViewer
        visible
        pictures={imageDatas}
        index={index}
        title={title}
        token={token}
        onClose={() => closeScreen(route.key)}
        onLongPress={({ url }) => setPressedUrl(url ?? undefined)}
      >
        <SavePictureSheet url={pressedUrl} token={token} onClose={() => setPressedUrl(undefined)} />
      </PictureViewer>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonBlack },
});
