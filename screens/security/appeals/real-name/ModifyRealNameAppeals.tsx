import { Card } from '#/components/layout/Card';
import { RuledCard } from '#/components/layout/RuledCard';
import { AppealPage } from '#/screens/security/appeals/form/AppealPage';
import { CommonInput } from '#/screens/security/appeals/form/CommonInput';
import { ContactQQView } from '#/screens/security/appeals/form/ContactQQView';
import { IdPhotoSlot } from '#/screens/security/appeals/form/IdPhotoSlot';
import { SIDE } from '#/screens/security/appeals/form/measures';
import { PhotoGroup } from '#/screens/security/appeals/form/PhotoGroup';
import { ReasonField } from '#/screens/security/appeals/form/ReasonField';
import { RelatedPictures } from '#/screens/security/appeals/form/RelatedPictures';
import { useAppealForm } from '#/screens/security/appeals/form/useAppealForm';
import { REAL_NAME_APPEAL } from './rules';

const FRONT = { title: '请上传身份证人像面照片', shows: 'portrait' } as const;
const BACK = { title: '请上传身份证国徽面照片', shows: 'emblem' } as const;

/** For a user whose identity card has been changed by the authorities. */
export function ModifyRealNameAppeals() {
  const form = useAppealForm(REAL_NAME_APPEAL);
  const { values, enter, prefill } = form;

  return (
    <AppealPage notice="仅限本人身份证在公安机关发生变更后局部修改，不支持过户。" form={form}>
      <RuledCard inset={SIDE}>
        <CommonInput
          title="原实名姓名"
          placeholder="请输入原实名姓名"
          isShowStar={false}
          callBackText={enter('OldRealName')}
        />
        <CommonInput
          title="原身份证号码"
          placeholder="请输入原身份证号码"
          isShowStar={false}
          callBackText={enter('OldIdNumber')}
        />
        <CommonInput title="新实名姓名" placeholder="请输入新实名姓名" callBackText={enter('NewRealName')} />
        <CommonInput
          title="新身份证号码"
          placeholder="请输入新实名身份证号码"
          callBackText={enter('NewIdNumber')}
        />
      </RuledCard>

      <RuledCard inset={SIDE}>
        <ReasonField
          title="修改实名原因"
          placeholder="请详细描述修改实名原因"
          value={values.ApplyReasons}
          onChange={enter('ApplyReasons')}
        />
        <RelatedPictures onChange={enter('RelateImgUrls')} />
      </RuledCard>

      <Card flush>
        <PhotoGroup title="原身份证照片" isShowStar={false}>
          <IdPhotoSlot {...FRONT} label="原身份证人像面" onChange={enter('OldIdFrontImgUrl')} />
          <IdPhotoSlot {...BACK} label="原身份证国徽面" onChange={enter('OldIdBackImgUrl')} />
        </PhotoGroup>
      </Card>

      <Card flush>
        <PhotoGroup title="新身份证照片">
          <IdPhotoSlot {...FRONT} label="新身份证人像面" onChange={enter('NewIdFrontImgUrl')} />
          <IdPhotoSlot {...BACK} label="新身份证国徽面" onChange={enter('NewIdBackImgUrl')} />
        </PhotoGroup>
        <PhotoGroup title="手持身份证照片">
          <IdPhotoSlot
            label="手持身份证"
            title="请上传手持身份证照片"
            shows="held"
            onChange={enter('handCardImgUrl')}
          />
        </PhotoGroup>
      </Card>

      <ContactQQView
        mobile={values.Contract}
        contractMoblie={enter('Contract')}
        initMobileQQ={({ PhoneNum = '' }) => prefill({ Contract: PhoneNum })}
      />
    </AppealPage>
  );
}
