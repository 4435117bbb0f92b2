import { useCaptchaGate } from '#/components/captcha/useCaptchaGate';
import { Card } from '#/components/layout/Card';
import { RuledCard } from '#/components/layout/RuledCard';
import { appealsApi } from '#/core/api/exception/appeals';
import { call } from '#/core/request/call';
import { AppealPage } from '#/screens/security/appeals/form/AppealPage';
import { CommonInput } from '#/screens/security/appeals/form/CommonInput';
import { ContactQQView } from '#/screens/security/appeals/form/ContactQQView';
import { SIDE } from '#/screens/security/appeals/form/measures';
import { ReasonField } from '#/screens/security/appeals/form/ReasonField';
import { RelatedPictures } from '#/screens/security/appeals/form/RelatedPictures';
import { useAppealForm } from '#/screens/security/appeals/form/useAppealForm';
import { UNBLOCK_APPEAL } from './rules';

/** For a user who is locked out, and so cannot log in. */
export function AccountUnblock() {
  const { solve } = useCaptchaGate();

  async function queryTCaptchaConfig() {
    const config = await call(appealsApi.unblockCaptcha);
    if (!config.ok) return undefined;
    if (!config.data?.IsOpen) return {};
    const solved = await solve(config.data.TCaptchaConfigAppId, config.data.TCaptchaConfigAidEncrypted);
    return solved && { Ticket: solved.ticket, Randstr: solved.randstr };
  }

  const form = useAppealForm({ ...UNBLOCK_APPEAL, prove: queryTCaptchaConfig });
  const { values, enter } = form;

  return (
    <AppealPage notice="为保证申诉顺利进行，请尽可能多的提供申诉材料。" form={form}>
      <Card flush>
        <CommonInput title="Velmora用户名" placeholder="用户名/手机/邮箱" callBackText={enter('UserName')} />
      </Card>
      <RuledCard inset={SIDE}>
        <ReasonField
          title="账户解封原因"
          placeholder="请详细描述账户解封原因"
          value={values.ApplyReasons}
          onChange={enter('ApplyReasons')}
        />
        <RelatedPictures onChange={enter('RelateImgurls')} />
      </RuledCard>
      <ContactQQView
        mobile={values.Contract}
        qq={values.Qq}
        contractMoblie={enter('Contract')}
        contractQQ={enter('Qq')}
      />
    </AppealPage>
  );
}
