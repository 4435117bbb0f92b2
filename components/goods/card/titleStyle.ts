import { Platform, type TextStyle } from 'react-native';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';

const TITLE_LINE_HEIGHT = Platform.OS === 'ios' ? 19 : 21;

export const titleStyle: TextStyle = {
  fontSize: fontSize.body,
  fontWeight: 'bold',
  lineHeight: TITLE_LINE_HEIGHT,
  color: CommonTitleGrayColor,
  textAlign: 'left',
};
