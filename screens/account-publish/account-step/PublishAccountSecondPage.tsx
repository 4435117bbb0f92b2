/*
 * Lays out the second wizard step from what `useAccountStep` returns, and keeps no state of its
 * own. Once the status is ready, the account form, the optional transfer, the services and the
 * contact appear in that order. The button at the foot calls `next`, while the proof dialog is
 * driven by the same hook.
 */
import { FormRows } from '#/components/form/FormRows';
import { TipProvider } from '#/components/form/publish/page/TipAlert';
import { rowStyles } from '#/components/form/rows/rowStyles';
import type { ScreenProps } from '#/core/navigation/routes';
import { UploadWatch } from '#/core/uploads/uploadWatch';
import { SwitchedForm } from '#/screens/account-publish/parts/SwitchedForm';
import { NextBar } from '#/screens/account-publish/wizard/NextBar';
import { StepLoading } from '#/screens/account-publish/wizard/StepLoading';
import { WizardPage } from '#/screens/account-publish/wizard/WizardPage';
import { ContactRows } from './ContactRows';
import { lockOf } from './lock';
import { UploadDealProof } from './proof/UploadDealProof';
import { ServiceForm } from './ServiceForm';
import { useAccountStep } from './useAccountStep';

export function PublishAccountSecondPage({ route: { params } }: ScreenProps<'PublishAccountSecondPage'>) {
  const { info } = params;
  const { account, contact, status, transfer, services, areLoaded, proof, next, watchUpload } =
    useAccountStep(params);

  // `UploadWatch` encloses all the forms, so a picture in any of them can be watched through
  // `watchUpload`. The dialog stays outside the ready branch and is mounted whatever the status.
  // Keying the services by `Id` keeps each form with its own service.
  return (
    <TipProvider>
      <WizardPage title="第二步，填写账号信息" info={info} footer={<NextBar onNext={next} />}>
        {status === 'ready' ? (
          <UploadWatch value={watchUpload}>
            <FormRows
              form={account}
              separated
              locks={lockOf(info)}
              onEndEditing={proof.onEndEditing}
              style={rowStyles.shared}
            />
            {transfer && <SwitchedForm title="是否支持过户" {...transfer} />}
            {services.map((service) => (
              <ServiceForm key={service.Id} {...service} info={info} />
            ))}
            <ContactRows form={contact} phone={info.phone} />
          </UploadWatch>
        ) : (
          <StepLoading status={status} onRetry={areLoaded} />
        )}
      </WizardPage>
      <UploadDealProof {...proof.dialog} />
    </TipProvider>
  );
}
