import { StyleSheet, Text, View } from 'react-native';
import type { VerificationReport } from '#/core/api/goods/shopDetail';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { screenshotsAt } from '#/screens/goods-detail/detail/facts';
import { Certificate } from './Certificate';
import { ScreenshotList, type Viewing } from './ScreenshotList';
import { type Measured, Section } from './Section';

interface ReportSectionProps extends Measured {
  report: VerificationReport | undefined;
  onView: (viewing: Viewing) => void;
}

export function ReportSection({ ref, report, onView }: ReportSectionProps) {
  const checks = report?.ColumnList ?? [];
  const groups = (report?.ImageList ?? []).map(({ Name, CheckedValues }) => ({
    name: Name,
    pictures: screenshotsAt(CheckedValues),
  }));
  if (checks.length === 0 && groups.length === 0) return null;

  /** The viewer pages through the pictures of all groups. */
  function view(group: number, place: number) {
    const before = groups.slice(0, group).flatMap(({ pictures }) => pictures).length;
    onView({
      title: '验证截图',
      pictures: groups.flatMap(({ pictures }) => pictures),
      index: before + place,
    });
  }

  return (
    <Section ref={ref} title="验证报告">
      <Certificate checks={checks} inspector={report?.KefuInfo} />
      {groups.map(({ name, pictures }, group) => (
        <View key={group} style={styles.group}>
          <Text style={styles.name}>{name}</Text>
          <ScreenshotList name={name} pictures={pictures} onPress={(place) => view(group, place)} />
        </View>
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({
  group: { gap: space.sm },
  name: { fontSize: fontSize.body, fontWeight: '600', color: CommonTitleGrayColor },
});
