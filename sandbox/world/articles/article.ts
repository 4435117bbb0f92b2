import type { Article } from '#/core/api/cms/articles';

/** An article of plain paragraphs, published on a day such as "2025-06-18". */
export function article(Id: string, Title: string, day: string, ...paragraphs: string[]): Article {
  const time = `${day} 10:00:00`;
  const Content = paragraphs.map((text) => `<p>${text}</p>`).join('');
  return { Id, Title, CreateTime: time, UpdateTime: time, Content };
}
