import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import type { ScreenShotAuthModalProps } from './props';
import { Dialogs } from './screenshots/Dialogs';
import { ProgressBar } from './screenshots/ProgressBar';
import { useScreenshotAuth } from './screenshots/useScreenshotAuth';
import { VerificationPage } from './screenshots/VerificationPage';

const NOTES = [
  '1、授权过程加密处理，确保账号信息安全',
  '2、请耐心等待1-2分钟，授权完成将会加速审核',
  '3、授权完成前请勿关闭当前页面，可能需要您协助获取验证码',
];

/** Lets the platform log in to the seller's game account, to take its official screenshots. */
export function ScreenShotAuthModal(props: ScreenShotAuthModalProps) {
  const auth = useScreenshotAuth(props);
  const { attempt, page, onPageMessage, askToStop } = auth;
  const stopButton = (
    <Button
      label="终止"
      variant="text"
      size="medium"
      disabled={attempt?.stage === 'code'}
      onPress={() => askToStop(true)}
      style={styles.stop}
    />
  );

  return (
    <>
      <BottomSheet
        title="授权中"
        motion="fade"
        visible={props.visible && attempt !== undefined && attempt.stage !== 'codeLate'}
        onClose={() => askToStop(true)}
        onMaskPress={null}
        headerRight={stopButton}
      >
        <View style={styles.body}>
          <ProgressBar percent={attempt?.progress ?? 0} />
          <View style={styles.notes}>
            {NOTES.map((note) => (
              <Text key={note} style={[CommonStyle.text13SubTitleStyle, styles.note]}>
                {note}
              </Text>
            ))}
          </View>
        </View>
      </BottomSheet>
      <Dialogs auth={auth} />
      {attempt?.login && (
        <VerificationPage
          key={attempt.id}
          login={attempt.login}
          view={page}
          onMessage={onPageMessage}
          onPageGone={auth.giveUp}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  stop: { paddingHorizontal: space.md },
  body: { gap: space.xl, paddingTop: space.md, paddingBottom: space.xl },
  notes: { gap: space.sm, paddingHorizontal: space.lg },
  note: { lineHeight: 20 },
});
