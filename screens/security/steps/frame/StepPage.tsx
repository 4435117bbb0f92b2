import type { ReactNode } from 'react';
import { Page } from '#/components/layout/Page';
import { SubmitButton, type SubmitButtonProps } from '#/screens/security/parts/SubmitButton';
import { StepsIndicatorView } from './StepsIndicatorView';
import { type Road, type StepNumber, stepWords } from './stepWords';
import { useStepBack } from './useStepBack';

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
    <Page scroll keepsKeyboard={step === 2}>
      <StepsIndicatorView businessType={subject} operateType={action} currentStep={step} />
      {children}
    </Page>
  );
}

/** Stands under the entries of a step. */
export const NextStepButton = (props: Omit<SubmitButtonProps, 'label'>) => (
  <SubmitButton label="下一步" {...props} />
);
