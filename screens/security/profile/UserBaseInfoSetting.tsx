import { useState } from 'react';
import { ClearableField } from '#/components/inputs/ClearableField';
import { InputRow } from '#/components/inputs/InputRow';
import { Card } from '#/components/layout/Card';
import { Page } from '#/components/layout/Page';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { announceChange } from '#/screens/security/parts/announceChange';
import { SubmitButton } from '#/screens/security/parts/SubmitButton';
import { FIELDS } from './fields';

export function UserBaseInfoSetting({ route, navigation }: ScreenProps<'UserBaseInfoSetting'>) {
  const { type, content } = route.params;
  const { placeholder, isRight, wrong, ...field } = FIELDS[type];
  const [text, setText] = useState(isFilled(content) ? content : '');
  const save = useSafeRequest(field.save);

  async function submit() {
    if (text === content && !save.mayBeDone) return closeScreen(navigation);
    if (!isRight(text)) return ToastUtil.showText(wrong);
    if (announceChange(await save(text))) closeScreen(navigation);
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
