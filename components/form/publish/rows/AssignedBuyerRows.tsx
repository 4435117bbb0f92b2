import { usePublishDraft } from '#/components/form/publish/draftStore';
import { FormSwitcher } from '#/components/form/publish/inputs/FormSwitcher';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { TIPS } from '#/components/form/publish/page/tips';
import type { TradeForm } from '#/components/form/publish/tradeForm';
import { FormInput } from '#/components/form/rows/FormInput';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { ROW_OF } from '#/core/publish/rows';
import { FoundRow } from './FoundRow';

/** Sells the goods only to buyers who know the password of the next row. */
export function AssignedBuyerRow({ form }: { form: TradeForm }) {
  const isOn = usePublishDraft(form, ({ draft }) => draft.assignBuyer);
  const showTip = useShowTip();
  return (
    <FormSwitcher
      title="指定买家购买"
      open={isOn}
      showTipsIcon
      tapDefaultTips={() => showTip(TIPS.assignedBuyer)}
      switcherChanged={(on) => form.draft.enter({ assignBuyer: on, ...(!on && { buyPassword: '' }) })}
    />
  );
}

export function BuyPasswordRow({ form }: { form: TradeForm }) {
  const password = usePublishDraft(form, ({ draft }) => draft.buyPassword);
  return (
    <FoundRow form={form} at={ROW_OF.buyPassword}>
      {(checkResult) => (
        <FormInput
          title="设置购买密码"
          isRequired
          secureEntry
          content={password ?? ''}
          placeholder="请输入购买密码，4-10位字符"
          checkResult={checkResult}
          onSaveText={(buyPassword) => form.draft.enter({ buyPassword })}
          extraStyle={rowStyles.rounded}
        />
      )}
    </FoundRow>
  );
}
