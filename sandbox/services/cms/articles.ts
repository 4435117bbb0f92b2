import { articlesApi } from '#/core/api/cms/articles';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { HELP_ARTICLES, NOTICES } from '#/sandbox/world/articles';

export const articles = serve(articlesApi, {
  byId: ({ id }) => [...NOTICES, ...HELP_ARTICLES].find(({ Id }) => Id === id) ?? refuse('内容不存在'),
});
