import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Page } from '#/components/layout/Page';
import { space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { useFrontLock } from '#/core/navigation/useFrontLock';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { StepsIndicatorView } from './StepsIndicatorView';
import { type Road, type StepNumber, stepWords } from './stepWords';
import { useStepBack } from './useStepBack';

const THROTTLE_MS = 1500;

interface StepPageProps {
  road: Road;
  step: StepNumber;
  hasBackArrow?: boolean;
  children: ReactNode;
}

/** The frame of the screens between the choice of a proof and the end of a guarded change. */
export function StepPage({ road, step, hasBackArrow = true, children }: StepPageProps) {
  useStepBack(hasBackArrow);
  const { subject, action } = stepWords(road, step);
  return (
    <Page scroll>
      <StepsIndicatorView businessType={subject} operateType={action} currentStep={step} />
      {children}
    </Page>
  );
}

interface NextStepButtonProps {
  enabled: boolean;
  /** May take its time: a proof serves once, so a second press must not send it again. */
  onPress: () => unknown;
}

/** "下一步", under the entries of a step. */
export function NextStepButton({ enabled, onPress }: NextStepButtonProps) {
  const next = useFrontLock(onPress);
  const press = useThrottledPress(() => {
    dismissKeyboard();
    void next();
  }, THROTTLE_MS);
  return <Button label="下一步" disabled={!enabled} busy={next.busy} onPress={press} style={styles.next} />;
}

const styles = StyleSheet.create({
  next: { height: 48, marginTop: space.xl, marginHorizontal: space.md },
});
