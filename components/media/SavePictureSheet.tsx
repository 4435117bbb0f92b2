import { useState } from 'react';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { handleSaveImage, type SaveReport } from './handleSaveImage';

interface SavePictureSheetProps {
  /** The picture that was pressed long. The sheet shows while there is one. */
  url: string | undefined;
  /** The whole `Authorization` value of a guarded picture. */
  token?: string;
  onClose: () => void;
}

/** What a long press on a picture offers: to save it, with a word on how that went. */
export function SavePictureSheet({ url, token, onClose }: SavePictureSheetProps) {
  const [report, setReport] = useState<SaveReport>();
  const save = () => url && handleSaveImage(url, token).then(setReport);
  return (
    <>
      <ActionSheet
        visible={Boolean(url)}
        label="图片操作"
        actions={[{ text: '保存到相册', onPress: save }]}
        onClose={onClose}
      />
      <CommonAlert
        visible={report !== undefined}
        {...report}
        sure="确定"
        sureClick={() => setReport(undefined)}
      />
    </>
  );
}
