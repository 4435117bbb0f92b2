import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import type { SaveReport } from '#/components/media/handleSaveImage';
import { PictureViewer } from '#/components/media/PictureViewer';
import { savePicture } from '#/components/media/savePicture';
import { CommonBlack } from '#/core/constants/colors';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';

export function ImageGalleryView({ route }: ScreenProps<'ImageGalleryView'>) {
  const { imageDatas = [], index, token, title } = route.params ?? {};
  const [pressedUrl, setPressedUrl] = useState('');
  const [report, setReport] = useState<SaveReport>();

  return (
    <View style={styles.screen}>
      <PictureViewer
        visible
        pictures={imageDatas}
        index={index}
        title={title}
        token={token}
        onClose={() => closeScreen(route.key)}
        onLongPress={({ url }) => setPressedUrl(url ?? '')}
      >
        <ActionSheet
          visible={pressedUrl !== ''}
          label="图片操作"
          actions={[{ text: '保存到相册', onPress: () => savePicture(pressedUrl, token).then(setReport) }]}
          onClose={() => setPressedUrl('')}
        />
        <CommonAlert
          visible={report !== undefined}
          {...report}
          sure="确定"
          sureClick={() => setReport(undefined)}
        />
      </PictureViewer>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonBlack },
});
