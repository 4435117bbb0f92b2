import type { FormValue } from '#/core/api/form/generalForm';
import { type GoodAccountInfo, WECHAT_PLATFORM } from '#/core/api/goods/publishing';
import type { FormRecord } from '#/core/forms/records';
import type { AccountPublishParams } from '#/core/navigation/params/accountPublish';

/** What a seller has entered in this step. */
export interface AccountEntries {
  /** The game account and its password, as the account form has them. */
  number: string;
  password: string;
  account: FormValue[];
  contact: readonly FormRecord[];
  /** Missing unless the seller offers to transfer the account. */
  transfer?: FormValue[];
  services: GoodAccountInfo['ServiceList'];
  proof: GoodAccountInfo['JYZMNew'];
}

/** The parameters with which the last step is opened. */
export function toTradeStep(
  { info, params }: AccountPublishParams['PublishAccountSecondPage'],
  entries: AccountEntries,
): AccountPublishParams['PublishAccountThirdPage'] {
  // If the seller authorises by a WeChat scan, the platform needs no login.
  const needsLogin =
    params.GoodAccountInfo.IsThirdScreenshot && info.publishShop.ThirdGamePlatform !== WECHAT_PLATFORM;
  return {
    info: needsLogin ? { ...info, needAuthQQAccount: entries.number, needAuthQQPwd: entries.password } : info,
    params: {
      ...params,
      GeneraltFormInfo: { FormInfo: entries.account },
      ContactFormInfo: entries.contact.map(({ FldType, FldGuid, Value = '' }) => ({
        FldType,
        FldId: FldGuid,
        FldValue: Value,
      })),
      GoodAccountInfo: {
        ...params.GoodAccountInfo,
        TransferFormInfo: entries.transfer,
        ServiceList: entries.services,
        JYZMNew: entries.proof,
      },
    },
  };
}
