import { ToastUtil } from '#/core/toast/ToastUtil';
import { shownToasts } from '#/testing/toasts';

beforeEach(() => {
  jest.useFakeTimers();
  ToastUtil.hideAllTips();
});

test('a repeated message shows once, for the full time, while a loading text stays', () => {
  ToastUtil.showLoadingWithText('支付中...');
  ToastUtil.showText('网络异常');
  jest.advanceTimersByTime(2000);
  ToastUtil.showText('网络异常');
  jest.advanceTimersByTime(2000);
  expect(shownToasts()).toEqual(['支付中...', '网络异常']);
  jest.advanceTimersByTime(1000);
  expect(shownToasts()).toEqual(['支付中...']);
});

test('a loading toast is removed on its own', () => {
  const hide = ToastUtil.showLoadingWithText('支付中...');
  ToastUtil.showLoadingWithText('上传中...');
  ToastUtil.showText('支付失败');
  hide();
  expect(shownToasts()).toEqual(['上传中...', '支付失败']);
  ToastUtil.hideLoading();
  expect(shownToasts()).toEqual(['支付失败']);
});
