import { ServiceContentType } from '#/core/api/consult/serviceChat';
import { isEmptyPlus } from '#/core/validation/emptiness';
import type { ChatItem } from './items';

/** Which view draws a row. The first rule that fits decides. */
export function viewOf(item: ChatItem) {
  if (item.type) return item.type;
  const { extra, ContentType, Content } = item;
  if (extra.Pid && isEmptyPlus(extra.RelatedQuestion)) return 'resolve';
  if (ContentType === ServiceContentType.Image && Content.includes('//')) return 'image';
  if (ContentType === ServiceContentType.Video) return 'video';
  if (ContentType === ServiceContentType.TextWithImages) return 'imageAndText';
  return 'normal';
}
