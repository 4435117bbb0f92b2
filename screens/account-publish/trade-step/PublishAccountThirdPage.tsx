import { ProtocolProvider } from '#/components/form/publish/page/ProtocolSheet';
import { TipProvider } from '#/components/form/publish/page/TipAlert';
import { InsuranceRow } from '#/components/form/publish/rows/InsuranceRow';
import { Revealed } from '#/components/layout/RevealScroll';
import type { ScreenProps } from '#/core/navigation/routes';
import { useScreenBackKey } from '#/core/navigation/useScreenBackKey';
import { device } from '#/core/platform/device';
import { StepLoading } from '#/screens/account-publish/wizard/StepLoading';
import { WizardPage } from '#/screens/account-publish/wizard/WizardPage';
import { SubmitBar } from './SubmitBar';
import { TermsCard } from './TermsCard';
import { useTradeStep } from './useTradeStep';

/** The wizard's last step, in which a seller sets the terms of the sale and publishes the goods. */
export function PublishAccountThirdPage({ route }: ScreenProps<'PublishAccountThirdPage'>) {
  const form = useTradeStep(route.params);
  // Only on Android: in a browser this would also block Escape and the back button.
  useScreenBackKey(() => !form.isPublished(), device.os === 'android');

  return (
    <ProtocolProvider onAgree={() => form.draft.enter({ agreed: true })}>
      <TipProvider>
        <WizardPage title="第三步，选择交易选项" info={route.params.info} footer={<SubmitBar form={form} />}>
          {form.status === 'ready' ? (
            <>
              <Revealed by={form.insuranceFinding}>
                <InsuranceRow form={form} />
              </Revealed>
              <TermsCard form={form} />
            </>
          ) : (
            <StepLoading status={form.status} onRetry={form.retry} />
          )}
        </WizardPage>
      </TipProvider>
    </ProtocolProvider>
  );
}
