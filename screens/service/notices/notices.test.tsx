import { act, screen } from '@testing-library/react-native';
import { articlesApi, serviceArticlesApi } from '#/core/api/cms/articles';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, press } from '#/testing/steps';
import { settle } from '#/testing/time';

const PLATFORM = '谨防冒充客服的站外交易骗局';
const EVENT = '苍穹剑歌专场：交易手续费立减20%';

test('of two chips pressed in a row only the last one fills the list', async () => {
  await renderApp({ route: 'NoticeList' });
  expect(screen.getByText(PLATFORM)).toBeOnTheScreen();

  const release = sandbox.hold(serviceArticlesApi.countedPage);
  await choose('tab', '活动公告');
  await choose('tab', '处罚公示');
  act(release);
  await settle();
  expect(screen.getByText('什么都没找到呢～')).toBeOnTheScreen();
  expect(screen.queryByText(EVENT)).toBeNull();

  await choose('tab', '全部');
  expect(screen.getByText(EVENT)).toBeOnTheScreen();
});

test('without its categories the centre shows nothing until they are there', async () => {
  sandbox.override(articlesApi.categories, { code: 1, message: '服务繁忙', times: 1 });
  await renderApp({ route: 'NoticeList' });
  expect(screen.queryByRole('tab', { name: '全部' })).toBeNull();
  expect(sandbox.calls(serviceArticlesApi.all).filter(({ query }) => query.categoryNum === '5')).toEqual([]);

  await press('重新加载');
  expect(screen.getByText(PLATFORM)).toBeOnTheScreen();
});

test.each([
  [
    'HelperCenter',
    () => sandbox.override(articlesApi.countedPage, { data: { PageResult: [], TotalRecord: 0 } }),
  ],
  ['NoticeList', () => sandbox.override(serviceArticlesApi.all, { data: [] })],
] as const)('without an article %s is empty, and at its end', async (route, takeAway) => {
  takeAway();
  await renderApp({ route });
  expectTexts('什么都没找到呢～', '没有更多了');
});

describe('the article page', () => {
  const view = () => screen.getByTestId('web-view').props;
  const open = (Content?: string) =>
    renderApp({
      route: 'NoticeDetail',
      params: { title: '公告详情', content: { Id: 1, Title: '专区上线', UpdateTime: '2025-05-08', Content } },
    });

  test('completes picture addresses, and leads to the Buy tab by its address alone', async () => {
    const app = await open('<img src="//img.cn/a.png">');
    expect(view().source.html).toContain('<img src="https://img.cn/a.png">');
    expect(screen.getByText('2025-05-08')).toBeOnTheScreen();

    const site = 'https://m.velmora.test/#/';
    const wouldLoad = (url: string) => view().onShouldStartLoadWithRequest({ url });
    expect([`${site}buy_index?x=1`, `${site}help`, 'https://other.cn/'].map(wouldLoad)).not.toContain(false);
    expect(app.routeNames()).toContain('NoticeDetail');
    act(() => expect(wouldLoad(`${site}buy_index`)).toBe(false));
    await app.expectRoute('Buy');
  });

  test('opens without a body, and without an article', async () => {
    const app = await open();
    expect(screen.getByText('专区上线')).toBeOnTheScreen();
    await app.navigate('NoticeDetail', {});
    expect(screen.queryByText('专区上线')).toBeNull();
    expect(view().source.html).not.toContain('undefined');
  });
});
