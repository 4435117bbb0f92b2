import { usePublishDraft } from '#/components/form/publish/draftStore';
import type { GoodsStep } from './useGoodsStep';

/** Who takes the pictures, as the seller has chosen so far. */
export function useScreenshots(form: GoodsStep) {
  const takesOfficialPictures = usePublishDraft(form, ({ draft }) => draft.takesOfficialPictures);
  const isScreenshotChecked = usePublishDraft(form, ({ draft }) => draft.isScreenshotChecked);
  return form.screenshotsBy({ takesOfficialPictures, isScreenshotChecked });
}
