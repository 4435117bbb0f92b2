/*
 * Puts the first step together: prompt, rows, the bar for going on, and the alerts around them.
 * `useGoodsStep` holds loading, draft and navigation, and its result goes to the rows as `form`.
 * Rows mount only when loading is done and the draft has started; until then `StepLoading` stands
 * in their place and offers a retry. The bar is there all the time, so `form.next` must cope with
 * goods that have not loaded. `TipProvider` encloses the rows because they open their tips through
 * `useShowTip`.
 */
import { PublishPromptView } from '#/components/form/prompts/PublishPromptView';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { InvisibleAlert } from '#/components/form/publish/page/InvisibleAlert';
import { TipProvider } from '#/components/form/publish/page/TipAlert';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { ScreenProps } from '#/core/navigation/routes';
import { UploadWatch } from '#/core/uploads/uploadWatch';
import { ScreenshotCheckRow } from '#/screens/account-publish/parts/ScreenshotCheckRow';
import { NextBar } from '#/screens/account-publish/wizard/NextBar';
import { StepLoading } from '#/screens/account-publish/wizard/StepLoading';
import { WizardPage } from '#/screens/account-publish/wizard/WizardPage';
import { GoodsAttributes } from './GoodsAttributes';
import { GoodsBasics } from './GoodsBasics';
import { type GoodsStep, useGoodsStep } from './useGoodsStep';
import { useScreenshots } from './useScreenshots';

/** The wizard's first step, in which a seller describes the account or the equipment. */
export function PublishAccountEquipmentFirstPage({ route }: ScreenProps<'PublishAccountEquipmentFirstPage'>) {
  const { info } = route.params;
  const form = useGoodsStep(info);
  // Some rows read their initial value only once, so they must wait for the draft.
  const isStarted = usePublishDraft(form, (state) => state.isStarted);

  return (
    <TipProvider>
      <WizardPage title="第一步，提交商品信息" info={info} footer={<NextBar onNext={form.next} />}>
        <PublishPromptView
          prompt={form.prompt}
          onTapLink={(url) => NavigationHelper.pushToWebView('', url)}
        />
        {form.status === 'ready' && isStarted ? (
          <UploadWatch value={form.watchUpload}>
            <GoodsAttributes form={form} />
            <GoodsBasics form={form} />
            <ScreenshotCheck form={form} />
          </UploadWatch>
        ) : (
          <StepLoading status={form.status === 'failed' ? 'failed' : 'loading'} onRetry={form.retry} />
        )}
      </WizardPage>
      <InvisibleAlert isInvisible={form.shop.IsOnline === false} awaitsAnswer />
      {form.qqLogin.alert}
      {form.greeting.notices}
    </TipProvider>
  );
}

/**
 * Rendered only among the loaded rows, so the draft has started by the time `useScreenshots` is
 * read here. A locked check still shows its row and state, and just can't be switched.
 */
function ScreenshotCheck({ form }: { form: GoodsStep }) {
  const { hasCheck, isChecked, isCheckLocked } = useScreenshots(form);
  if (!hasCheck) return null;
  return (
    <ScreenshotCheckRow
      shop={form.shop}
      isOn={isChecked}
      editable={!isCheckLocked}
      turn={(isScreenshotChecked) => form.draft.enter({ isScreenshotChecked })}
    />
  );
}
