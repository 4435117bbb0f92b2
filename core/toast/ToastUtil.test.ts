import { ToastUtil } from '#/core/toast/ToastUtil';
import { toastStore } from '#/core/toast/toastStore';

const shown = () => toastStore.getSnapshot().map((toast) => toast.content);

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
  expect(shown()).toEqual(['支付中...', '网络异常']);
  jest.advanceTimersByTime(1000);
  expect(shown()).toEqual(['支付中...']);
});

test('a loading toast is removed on its own', () => {
  const hide = ToastUtil.showLoadingWithText('支付中...');
  ToastUtil.showLoadingWithText('上传中...');
  ToastUtil.showText('支付失败');
  hide();
  expect(shown()).toEqual(['上传中...', '支付失败']);
  ToastUtil.hideLoading();
  expect(shown()).toEqual(['支付失败']);
});
