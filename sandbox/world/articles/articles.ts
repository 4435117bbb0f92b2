/*
 * Finds articles by category or by id. Both lookups read `CATEGORIES`, which is built once when
 * the module loads; an unknown category gives an empty list.
 */
import {
  ACTIVITY_CATEGORY,
  ALL_NOTICES_CATEGORY,
  type Article,
  HELP_CATEGORY,
} from '#/core/api/cms/articles';
import { HELP_ARTICLES } from './help';
import { ACTIVITIES, NOTICE_CATEGORIES } from './notices';

/**
 * Times written year first compare correctly as text. An article without one sorts last.
 */
const byNewest = (one: Article, other: Article) =>
  (other.CreateTime ?? '').localeCompare(one.CreateTime ?? '');

/**
 * `flatMap` returns a new array, so the sort leaves the order of the single categories alone.
 */
const CATEGORIES: Record<string, readonly Article[]> = {
  [ACTIVITY_CATEGORY]: ACTIVITIES,
  [HELP_CATEGORY]: HELP_ARTICLES,
  [ALL_NOTICES_CATEGORY]: NOTICE_CATEGORIES.flatMap(({ articles }) => articles).sort(byNewest),
  ...Object.fromEntries(NOTICE_CATEGORIES.map(({ CategoryNum, articles }) => [CategoryNum, articles])),
};

/** The articles of a category, including its sub-categories. */
export const articlesIn = (categoryNum: string) => CATEGORIES[categoryNum] ?? [];

/**
 * A notice is in the full list and in its own category, but as the same object, so the first match
 * will do.
 */
export const articleWithId = (id: string) =>
  Object.values(CATEGORIES)
    .flat()
    .find(({ Id }) => Id === id);
