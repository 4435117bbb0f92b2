import { useState } from 'react';
import { ClearableField } from '#/components/inputs/ClearableField';
import { InputRow } from '#/components/inputs/InputRow';
import { Card } from '#/components/layout/Card';
import { Page } from '#/components/layout/Page';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { isUnheard } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { announceChange } from '#/screens/security/parts/announceChange';
import { SubmitButton } from '#/screens/security/parts/SubmitButton';
import { FIELDS } from './fields';

export function UserBaseInfoSetting({ route, navigation }: ScreenProps<'UserBaseInfoSetting'>) {
  const { type, content } = route.params;
  const { placeholder, isRight, wrong, save } = FIELDS[type];
  const [text, setText] = useState(isFilled(content) ? content : '');
  // Without an answer another text may have been saved, so that even the former one must be sent.
  const [isUnsure, setUnsure] = useState(false);

  async function submit() {
    if (text === content && !isUnsure) return closeScreen(navigation);
    if (!isRight(text)) return ToastUtil.showText(wrong);
    const saved = await save(text);
    if (isUnheard(saved)) setUnsure(true);
    if (announceChange(saved)) closeScreen(navigation);
  }

  return (
    <Page scroll>
      <Card flush>
        <InputRow>
          <ClearableField
            label={placeholder}
            placeholder={placeholder}
            value={text}
            onChangeText={setText}
            keyboardType={type === 'SetQQ' ? 'number-pad' : 'default'}
          />
        </InputRow>
      </Card>
      <SubmitButton label="提交" enabled={text !== ''} onPress={submit} />
    </Page>
  );
}
