import { ACTIVITY_CATEGORY, articlesApi, NOTICE_CATEGORY } from '#/core/api/cms/articles';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { ACTIVITIES, HELP_ARTICLES, NOTICES } from '#/sandbox/world/articles';

export const articles = serve(articlesApi, {
  newest: ({ categoryNum, count }) =>
    (categoryNum === NOTICE_CATEGORY ? NOTICES : [])
      .slice(0, toNumber(count, 10))
      .map(({ Content: _content, ...row }) => row),
  byId: ({ id }) => [...NOTICES, ...HELP_ARTICLES].find(({ Id }) => Id === id) ?? refuse('内容不存在'),
  page: ({ CategoryNum, pageSize }) =>
    (CategoryNum === ACTIVITY_CATEGORY ? ACTIVITIES : []).slice(0, toNumber(pageSize, 10)),
});
