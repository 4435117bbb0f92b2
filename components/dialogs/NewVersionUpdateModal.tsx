import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { FestiveHead } from '#/components/art/FestiveHead';
import { Rocket } from '#/components/art/Rocket';
import { Button } from '#/components/controls/Button';
import type { AppVersionInfo } from '#/core/api/stainfo/appVersion';
import { CommonLightGrayColor, CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, goodsGradient, space } from '#/core/constants/theme';
import { exitApp } from '#/core/platform/exitApp';
import type { HotUpdateInfo } from '#/core/platform/sdk/types';
import { Dialog } from './Dialog';

interface NewVersionUpdateModalProps {
  visible: boolean;
  /** A script package for a hot fix, and otherwise a store build. */
  newVersionInfo: (AppVersionInfo & Partial<HotUpdateInfo>) | undefined;
  isHotFix: boolean;
  mustUpData: boolean;
  sureClick(isHotFix: boolean): void;
  cancleClick(): void;
}

/** Offers an update. If the user puts off a forced update or a hot fix, the app closes. */
export function NewVersionUpdateModal({
  visible,
  newVersionInfo: info,
  isHotFix,
  mustUpData,
  sureClick,
  cancleClick,
}: NewVersionUpdateModalProps) {
  const [isPutOff, setPutOff] = useState(false);
  if (isPutOff && !visible) setPutOff(false);

  function putOff() {
    // A mandatory update keeps its dialog. On Android the app only goes to the background, and the user can return.
    if (!mustUpData && !info?.isMandatory) {
      setPutOff(true);
      cancleClick();
    }
    if (mustUpData || isHotFix) exitApp();
  }

  return (
    <Dialog visible={visible && !isPutOff} label="发现新版本" motion="fade" style={styles.card}>
      <FestiveHead height={124} />
      <View style={styles.rocket}>
        <Rocket />
      </View>
      <Text role="heading" style={styles.title}>
        发现新版本
      </Text>
      <Text style={styles.version}>V{isHotFix ? info?.appVersion : info?.AppVersion}</Text>
      <ScrollView style={styles.notes}>
        <Text style={styles.notesTitle}>更新内容：</Text>
        <Text style={styles.notesText}>{isHotFix ? info?.description : info?.AppExplain}</Text>
      </ScrollView>
      <Button
        label="立即更新"
        gradient={goodsGradient}
        onPress={() => sureClick(isHotFix)}
        style={styles.update}
        textStyle={styles.buttonText}
      />
      <Button
        label="以后再说"
        variant="text"
        onPress={putOff}
        style={styles.later}
        textStyle={[styles.buttonText, styles.laterText]}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { maxHeight: 460, borderRadius: 20, backgroundColor: CommonWhite },
  rocket: { alignSelf: 'center', marginTop: -88 },
  title: { textAlign: 'center', fontSize: fontSize.title, fontWeight: '500', color: CommonTitleGrayColor },
  version: { marginTop: 5, textAlign: 'center', fontSize: fontSize.tiny, color: CommonLightGrayColor },
  notes: { marginTop: space.md, marginHorizontal: space.lg },
  notesTitle: { fontSize: fontSize.body, fontWeight: '500', lineHeight: 30, color: CommonTitleGrayColor },
  notesText: { fontSize: fontSize.body, lineHeight: 24, color: '#747474' },
  update: { height: 38, marginTop: space.md, marginHorizontal: 20 },
  later: { height: 50 },
  buttonText: { fontSize: fontSize.label },
  laterText: { fontWeight: '400', color: CommonLightGrayColor },
});
