import { RuledCard } from '#/components/layout/RuledCard';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { AppealPage } from '#/screens/security/appeals/form/AppealPage';
import { CommonInput } from '#/screens/security/appeals/form/CommonInput';
import { ContactQQView } from '#/screens/security/appeals/form/ContactQQView';
import { IdPhotoSlot } from '#/screens/security/appeals/form/IdPhotoSlot';
import { SIDE } from '#/screens/security/appeals/form/measures';
import { NewPhoneCode } from '#/screens/security/appeals/form/NewPhoneCode';
import { PhotoGroup } from '#/screens/security/appeals/form/PhotoGroup';
import { ReasonField } from '#/screens/security/appeals/form/ReasonField';
import { RelatedPictures } from '#/screens/security/appeals/form/RelatedPictures';
import { useAppealForm } from '#/screens/security/appeals/form/useAppealForm';
import { PHONE_APPEAL } from './rules';

const THROTTLE_MS = 1000;

/** For a user who can no longer be reached at the bound phone. Staff decide by what the user can tell and show. */
export function PhoneAppeal() {
  const form = useAppealForm(PHONE_APPEAL);
  const { values, enter, prefill } = form;
  const submitAppeal = useThrottledPress(form.submit, THROTTLE_MS);

  return (
    <AppealPage notice="为保证申诉顺利进行，请尽可能多的提供申诉材料。" form={form} onSubmit={submitAppeal}>
      <RuledCard inset={SIDE}>
        <CommonInput title="Velmora用户名" placeholder="用户名/手机/邮箱" callBackText={enter('UserName')} />
        <CommonInput
          title="当前绑定手机"
          placeholder="请输入当前绑定的手机号码"
          isShowStar={false}
          isPhoneNum
          keytype="phone-pad"
          callBackText={enter('CurrentMobile')}
        />
        <CommonInput
          title="当前绑定邮箱"
          placeholder="请输入当前绑定的邮箱"
          isShowStar={false}
          keytype="email-address"
          callBackText={enter('BindMail')}
        />
        <CommonInput
          title="支付密码"
          placeholder="请输入支付密码"
          isShowStar={false}
          secureTextEntry
          autoComplete="off"
          callBackText={enter('PayPwd')}
        />
        <CommonInput title="实名姓名" placeholder="请输入实名制姓名" callBackText={enter('RealName')} />
        <CommonInput title="身份证号码" placeholder="请输入身份证号码" callBackText={enter('IdNumber')} />
        <CommonInput
          title="提现银行卡号"
          placeholder="请输入提现银行卡号"
          isShowStar={false}
          keytype="number-pad"
          digits="number"
          callBackText={enter('BackCardNum')}
        />
        <CommonInput
          title="新手机号码"
          placeholder="请输入您要绑定的新手机号码"
          isPhoneNum
          keytype="phone-pad"
          callBackText={enter('NewMobileNum')}
        />
        <NewPhoneCode
          phone={values.NewMobileNum}
          currentPhone={values.CurrentMobile}
          callBackText={enter('VerifyCode')}
        />
      </RuledCard>

      <RuledCard inset={SIDE}>
        <ReasonField
          title="手机换绑原因"
          placeholder="请详细描述手机换绑原因"
          value={values.ApplyReasons}
          onChange={enter('ApplyReasons')}
        />
        <PhotoGroup title="身份证正面">
          <IdPhotoSlot
            label="身份证正面"
            title="请上传身份证人像面照片"
            shows="portrait"
            onChange={enter('IdFrontImgUrl')}
          />
        </PhotoGroup>
        <PhotoGroup title="身份证反面">
          <IdPhotoSlot
            label="身份证反面"
            title="请上传身份证国徽面照片"
            shows="emblem"
            onChange={enter('IdBackImgUrl')}
          />
        </PhotoGroup>
        <RelatedPictures onChange={enter('RelateImgurls')} />
      </RuledCard>

      <ContactQQView
        mobile={values.Contract}
        qq={values.Qq}
        contractMoblie={enter('Contract')}
        contractQQ={enter('Qq')}
        initMobileQQ={({ PhoneNum = '', QQ = '' }) => prefill({ Contract: PhoneNum, Qq: QQ })}
      />
    </AppealPage>
  );
}
