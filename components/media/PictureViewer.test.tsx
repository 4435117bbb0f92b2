/*
 * Checks how the viewer keeps fine detail, which differs by platform, so each run takes one
 * branch. On Android the picture fills its box and stays hidden until its load event gives its
 * size. Elsewhere, a zoom turns downscaling off for that picture.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Platform, StyleSheet } from 'react-native';
import { render } from '#/testing/render';
import { PictureViewer } from './PictureViewer';

test('a picture keeps its small print when it is enlarged', async () => {
  // 29 is the lowest version for which the pager makes an Android picture fill its box.
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(29);
  // The second picture shows that enlarging one leaves the others downscaled.
  const pictures = [1, 2].map((name) => ({ url: `https://a.test/${name}.png` }));
  render(<PictureViewer visible pictures={pictures} onClose={() => {}} />);
  const picture = await screen.findByLabelText('第1张图片');
  if (Platform.OS === 'android') {
    expect(picture).toHaveProp('contentFit', 'fill');
    // The picture is hidden until its shape is known, since it would be distorted.
    const isHidden = () => StyleSheet.flatten(picture.props.style).opacity === 0;
    expect(isHidden()).toBe(true);
    fireEvent(picture, 'load', { nativeEvent: { source: { width: 1080, height: 2400 } } });
    expect(isHidden()).toBe(false);
  } else {
    expect(picture).toHaveProp('allowDownscaling', true);
    fireEvent(picture, 'zoomBegin', 0);
    expect(screen.getByLabelText('第1张图片')).toHaveProp('allowDownscaling', false);
    expect(screen.getByLabelText('第2张图片')).toHaveProp('allowDownscaling', true);
  }
});
