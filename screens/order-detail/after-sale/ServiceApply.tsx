import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PageButton } from '#/components/controls/PageButton';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { CountedField } from '#/components/inputs/CountedField';
import { InputRow } from '#/components/inputs/InputRow';
import { TextField } from '#/components/inputs/TextField';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { EvidenceGrid } from '#/components/uploads/EvidenceGrid';
import { CommonFF3636, CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { useApplication } from './useApplication';

/** The form with which a buyer or seller opens an after-sale case. The case's chat then replaces this screen. */
export function ServiceApply({ route }: ScreenProps<'ServiceApply'>) {
  useHeaderMenu();
  const { field, uploads, isSent, isCanClick, commit } = useApplication(route.params.orderInfo, route.key);

  return (
    <Page scroll>
      <RuledCard inset={space.lg}>
        <Section title="标题" isRequired>
          <CountedField
            label="标题"
            placeholder="请输入标题"
            maxLength={80}
            {...field('Title')}
            style={styles.title}
          />
        </Section>
        <Section title="描述" isRequired>
          <CountedField
            label="描述"
            placeholder="请输入详细的问题描述"
            maxLength={500}
            {...field('Desc')}
            style={styles.description}
          />
        </Section>
        <Section title="截图">
          <EvidenceGrid uploads={uploads} disabled={isSent} />
          <Text style={styles.hint}>请上传相关证据图片，最多上传6张。</Text>
        </Section>
        <InputRow title="联系电话">
          <TextField
            label="联系电话"
            placeholder="请输入联系电话"
            keyboardType="phone-pad"
            digits="phone"
            maxLength={11}
            {...field('Mobile')}
            style={styles.phone}
          />
        </InputRow>
      </RuledCard>
      <PageButton label="提交" disabled={!isCanClick} busy={commit.busy} onPress={commit} />
    </Page>
  );
}

function Section({
  title,
  isRequired,
  children,
}: {
  title: string;
  isRequired?: boolean;
  children: ReactNode;
}) {
  return (
    <View style={styles.section}>
      <Text style={CommonStyle.text14DefaultStyle}>
        {title}
        {isRequired && <Text style={styles.required}> *</Text>}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, paddingHorizontal: space.lg, paddingVertical: 14 },
  required: { color: CommonFF3636 },
  title: { height: 40, lineHeight: 20 },
  description: { height: 100, lineHeight: 20 },
  hint: { fontSize: fontSize.caption, color: CommonLightGrayColor },
  phone: { flex: 1, alignSelf: 'stretch', textAlign: 'right' },
});
