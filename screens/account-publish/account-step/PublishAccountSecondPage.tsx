import { FormRows } from '#/components/form/FormRows';
import { TipProvider } from '#/components/form/publish/page/TipAlert';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { FieldType } from '#/core/api/form/codes';
import { WECHAT_PLATFORM } from '#/core/api/goods/publishing';
import type { FormRecord } from '#/core/forms/records';
import type { WizardInfo } from '#/core/navigation/params/accountPublish';
import type { ScreenProps } from '#/core/navigation/routes';
import { UploadWatch } from '#/core/uploads/uploadWatch';
import { SwitchedForm } from '#/screens/account-publish/parts/SwitchedForm';
import { NextBar } from '#/screens/account-publish/wizard/NextBar';
import { StepLoading } from '#/screens/account-publish/wizard/StepLoading';
import { WizardPage } from '#/screens/account-publish/wizard/WizardPage';
import { ContactRows } from './ContactRows';
import { UploadDealProof } from './proof/UploadDealProof';
import { ServiceForm } from './ServiceForm';
import { useAccountStep } from './useAccountStep';

/** The platform has logged in to the account to take its screenshots, so that account must stay. */
function lockOf({ isEdit, editShop, publishShop }: WizardInfo) {
  const isLocked = isEdit && editShop?.TradeSeleteItems?.IsThirdScreenshot;
  const isScanned = publishShop.ThirdGamePlatform === WECHAT_PLATFORM;
  return ({ FldType }: FormRecord) => Boolean(isLocked && (isScanned || FldType !== FieldType.LongText));
}

export function PublishAccountSecondPage({ route: { params } }: ScreenProps<'PublishAccountSecondPage'>) {
  const { info } = params;
  const { account, contact, status, transfer, services, areLoaded, proof, next, watchUpload } =
    useAccountStep(params);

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
              <ServiceForm key={service.Id} {...service} info={info} servers={account.servers} />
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
