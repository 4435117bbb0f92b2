import type { PublishedKind } from '#/core/publish/draft';
import { usePresets } from './usePresets';
import { usePublishEntry } from './usePublishEntry';
import type { PublishSetup } from './usePublishLoads';
import { useSubmission } from './useSubmission';

/** The one form in which coins and equipment are published and edited, with everything that its page draws. */
export function usePublishForm(setup: PublishSetup<PublishedKind>) {
  const entry = usePublishEntry(setup);
  const presets = usePresets({
    params: setup.params,
    account: entry.account,
    watch: entry.watchUpload,
    onFilled: () => entry.draft.enter({ isSave: false }),
  });
  const submission = useSubmission({ ...entry, presets });

  return { ...entry, ...submission, presets };
}

export type PublishForm = ReturnType<typeof usePublishForm>;
