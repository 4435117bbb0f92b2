import { screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { uploadApi } from '#/core/api/upload/upload';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { launchCameraAsync, launchImageLibraryAsync } from '#/testing/stand-ins/imagePicker';
import { press } from '#/testing/steps';
import { EvidenceGrid } from './EvidenceGrid';

function Logo() {
  return (
    <EvidenceGrid title="LOGO" offersCamera uploads={usePictureUploads({ max: 4, deletion: 'never' })} />
  );
}

test('the camera is offered on iOS, and elsewhere a press gives one picture', async () => {
  render(<Logo />);
  await press('上传LOGO');
  if (Platform.OS === 'ios') {
    await press('拍照');
    expect(launchCameraAsync).toHaveBeenCalledTimes(1);
  } else {
    expect(launchImageLibraryAsync).toHaveBeenCalledWith(expect.objectContaining({ selectionLimit: 1 }));
  }

  await press('删除第1张LOGO');
  expect(screen.queryByRole('button', { name: '查看第1张LOGO' })).toBeNull();
  expect(sandbox.calls(uploadApi.deleteFile)).toEqual([]);
});
