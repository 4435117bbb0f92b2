import type { ReactNode } from 'react';
import { Page } from '#/components/layout/Page';
import { SubmitButton, type SubmitButtonProps } from '#/screens/security/parts/SubmitButton';
import { StepsIndicatorView } from './StepsIndicatorView';
import { type Flow, type StepNumber, stepWords } from './stepWords';
import { useStepBack } from './useStepBack';

interface StepPageProps {
  flow: Flow;
  step: StepNumber;
  hasBackArrow?: boolean;
  children: ReactNode;
}

/** The page of each step of a guarded change, which needs a proof of who the user is. */
export function StepPage({ flow, step, hasBackArrow = true, children }: StepPageProps) {
  useStepBack(hasBackArrow);
  const { subject, action } = stepWords(flow, step);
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
