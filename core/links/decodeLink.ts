import { isRecord, parseJson } from '#/core/text/json';
import { isFilled } from '#/core/validation/emptiness';

const LINK_FORM_TYPE = 3;

function findLink(info: unknown) {
  if (Array.isArray(info)) return info.filter(isRecord).find((item) => isFilled(item.Content))?.Content;
  if (!isRecord(info)) return undefined;
  return Object.values(info)
    .filter(isRecord)
    .find((field) => Number(field.FormType) === LINK_FORM_TYPE)?.value;
}

/** The link of an advert, from its `ExendInfo` text. */
export function decodeLink(exendInfo: string | null | undefined) {
  const link = findLink(parseJson(exendInfo));
  return typeof link === 'string' ? link : undefined;
}
