import { screen } from '@testing-library/react-native';
import { render } from '#/testing/render';
import { tap } from '#/testing/steps';
import { ScanCodeAuthModal } from './ScanCodeAuthModal';
import { ScreenShotAuthModal } from './ScreenShotAuthModal';

const goods = { lastId: '1', goodsTypeId: '2', gameLastId: '1', goodsType: '2' };
const account = { account: 'a', pwd: 'b', isMiHoYo: true, gamePlatform: 'miHoYo', gameId: '3' };

test.each([
  ['账号授权', ScanCodeAuthModal],
  ['授权中', ScreenShotAuthModal],
] as const)('%s is closed by its cross', (title, Modal) => {
  const onHiddeModal = jest.fn();
  const answers = { onHiddeModal, authResult: jest.fn(), checkQQSuccess: jest.fn(), authFailed: jest.fn() };
  render(<Modal visible {...goods} {...account} {...answers} />);

  expect(screen.getByText(title)).toBeOnTheScreen();
  tap('button', '关闭');
  expect(onHiddeModal).toHaveBeenCalledTimes(1);
});
