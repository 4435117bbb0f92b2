import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IMAGE_CODE_LENGTH, ImageCodeField } from '#/components/captcha/ImageCodeField';
import { Dialog } from '#/components/dialogs/Dialog';
import { DialogButtons } from '#/components/dialogs/DialogButtons';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { imageCodeApi } from '#/core/api/thirdbind/imageCode';
import { CommonDanBaoColor, CommonFF3636 } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { useLatest } from '#/core/hooks/useLatest';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';

const TITLE = '图形验证码';

interface ImgCodeVerifyModalProps {
  visible: boolean;
  /** Called with a code that the service has confirmed, and the id of its picture. */
  onSaveImgCode: (code: string, guid: string) => void;
  cancelClick: () => void;
}

/** Asks for the four digits of a picture. Each opening shows a new one. */
export function ImgCodeVerifyModal({ visible, cancelClick, onSaveImgCode }: ImgCodeVerifyModalProps) {
  return (
    <Dialog visible={visible} label={TITLE} onClose={cancelClick} onMaskPress={cancelClick}>
      <ImageCodeCheck onSaveImgCode={onSaveImgCode} cancelClick={cancelClick} />
    </Dialog>
  );
}

function ImageCodeCheck({ onSaveImgCode, cancelClick }: Omit<ImgCodeVerifyModalProps, 'visible'>) {
  const { data: picture, status, reload } = useLoad((options) => call(imageCodeApi.get, undefined, options));
  const guid = picture?.VerifyCodeGuid ?? '';
  const [code, setCode] = useState('');
  const [answer, setAnswer] = useState<{ code: string; isRight: boolean }>();
  const latest = useLatest();
  const isRight = answer?.isRight === true && answer.code === code;

  async function change(typed: string) {
    setCode(typed);
    const isCurrent = latest.begin();
    if (typed.length !== IMAGE_CODE_LENGTH) return;
    const query = { verifyCodeGuid: guid, code: typed, isClear: 'false' } as const;
    const checked = await call(imageCodeApi.check, query, { quiet: true });
    if (isCurrent() && !hasNoAnswer(checked)) setAnswer({ code: typed, isRight: checked.ok });
  }

  return (
    <View>
      <Text role="heading" style={[CommonStyle.text16Style, styles.title]}>
        {TITLE}
      </Text>
      <View style={styles.body}>
        <ImageCodeField
          placeholder="请输入验证码"
          code={code}
          onChangeCode={change}
          picture={picture?.VerifyCodeImag}
          onRetry={status === 'failed' ? reload : undefined}
          mark={answer && <Mark isRight={isRight} />}
        />
      </View>
      <DialogButtons
        cancel="取消"
        sure="确定"
        sureDisabled={!isRight}
        cancelClick={cancelClick}
        sureClick={() => onSaveImgCode(code, guid)}
      />
    </View>
  );
}

const Mark = ({ isRight }: { isRight: boolean }) => (
  <View accessible role="img" aria-label={isRight ? '验证码正确' : '验证码错误'}>
    {isRight ? (
      <CircleCheck size={18} color={CommonDanBaoColor} />
    ) : (
      <CircleX size={18} color={CommonFF3636} />
    )}
  </View>
);

const styles = StyleSheet.create({
  title: { marginTop: space.xl, fontWeight: '500', textAlign: 'center' },
  body: { padding: space.lg, paddingBottom: space.xl },
});
