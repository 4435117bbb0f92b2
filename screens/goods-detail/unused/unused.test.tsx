import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { Dimensions, Image } from 'react-native';
import { PlatformImage } from '#/components/unused/PlatformImage';
import { render } from '#/testing/render';
import { renderApp } from '#/testing/renderApp';
import { press } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { CustomImgView } from './CustomImgView';
import { GoodDetailNavigation } from './GoodDetailNavigation';
import { InteroperableAreaService } from './InteroperableAreaService';
import { MyBananerView } from './MyBananerView';
import { PlatformBackgroundImage } from './PlatformBackgroundImage';
import { ServiceGuaranteeModal } from './ServiceGuaranteeModal';
import { TransactionDesView } from './TransactionDesView';

beforeEach(() => {
  jest.spyOn(Image, 'getSize').mockImplementation(async (_uri, success) => success(1000, 500));
});

test('starts with the most trustworthy screenshots, counts them and reports a tap', async () => {
  const onClickImg = jest.fn();
  const entries = [
    { type: 'seller', url: '//a/0' },
    { type: 'server', url: '//a/1' },
    { type: 'server', url: '//a/2' },
  ] as const;
  await render(<MyBananerView display swipeImgAry={[...entries]} onClickImg={onClickImg} />);
  expect(screen.queryByRole('tab', { name: '认证截图' })).toBeNull();

  const [carousel] = screen.getAllByLabelText('官方截图');
  const contentOffset = { x: Dimensions.get('window').width };
  if (carousel) fireEvent.scroll(carousel, { nativeEvent: { contentOffset } });
  expect(screen.getByText('2/2')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('button', { name: '官方截图 第2张' }));
  const images = ['https://a/1', 'https://a/2'].map((url) => ({ url, type: 'image' }));
  expect(onClickImg).toHaveBeenCalledWith(images, 1, '官方截图');

  await userEvent.press(screen.getByRole('tab', { name: '卖家截图' }));
  expect(screen.getByText('1/1')).toBeOnTheScreen();
});

test.each([
  [{ height: 260 }, { width: 520, height: 260 }],
  [{ width: 100 }, { width: 100, height: 50 }],
  [{}, { width: '100%', height: 375 }],
])('sizes a picture given %j as %j', async (given, size) => {
  await render(<CustomImgView uri="https://a/1" {...given} />);
  expect(screen.UNSAFE_getByType(PlatformImage).props.style[0]).toEqual(size);
});

test.each([
  [3, '客服上号发货完成'],
  [2, '配合交易收货完成'],
  [21, '确认收货'],
])('tells the trade of deal type %i with the step %p', async (dealType, step) => {
  await render(<TransactionDesView dealType={dealType} />);
  expect(screen.getByText(step)).toBeOnTheScreen();
});

test('hides the header’s title over pictures, and reports the menu', async () => {
  const showTopMenu = jest.fn();
  await render(
    <PlatformBackgroundImage source={{ uri: 'https://a/1' }}>
      <GoodDetailNavigation hiddenTitle havePictures showTopMenu={showTopMenu} />
    </PlatformBackgroundImage>,
  );
  expect(screen.queryByText('商品详情')).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: '更多' }));
  expect(showTopMenu).toHaveBeenCalled();
});

test('offers customer service to a frozen seller who goes back to "Sell" through the header', async () => {
  const app = await renderApp({ account: 'frozen-seller', route: 'Sell' });
  await app.navigate('CdkExchange');
  await render(<GoodDetailNavigation />);
  await press('返回');
  expect(await screen.findByText('您的账户发布商品功能已被冻结！')).toBeOnTheScreen();
  expect(screen.getByRole('link', { name: '联系客服' })).toBeOnTheScreen();
});

test('explains guarantees, and reports when the sheet closes', async () => {
  const onClose = jest.fn();
  await render(
    <ServiceGuaranteeModal
      isVisibleGuarantee
      securityList={[13, 5]}
      securityDays="7天"
      onCloseGuarantee={onClose}
    />,
  );
  expect(screen.getByText('交易成功后，货款将延迟7天转账到卖家账户。')).toBeOnTheScreen();
  expect(screen.queryByText('商家包赔')).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: '确定' }));
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('closes the list of joined servers by itself', async () => {
  jest.useFakeTimers();
  await render(<InteroperableAreaService isVisibleInteroperable serverInterList={['烟雨江南']} />);
  expect(screen.getByText('烟雨江南')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: '确定' }));
  await passTime(500);
  expect(screen.queryByText('烟雨江南')).toBeNull();
});
