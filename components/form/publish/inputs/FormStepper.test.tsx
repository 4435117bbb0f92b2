/*
 * Drives the stepper by pressing and typing, and compares the full list of reported values, so a
 * missing or an extra report fails as well.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { Pieces } from '#/core/publish/pieces';
import { render } from '#/testing/render';
import { button, expectTexts, fill, tap } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { FormStepper } from './FormStepper';

describe('the stepper', () => {
  const reported = jest.fn();
  // Stores each reported value and passes it back as `content`, as a form does, so each step
  // builds on the one before.
  function Count({ max }: { max?: number }) {
    const [pieces, setPieces] = useState<Pieces>(1);
    return (
      <FormStepper
        title="件数"
        isRequired
        max={max}
        content={pieces}
        onSaveText={(next) => {
          reported(next);
          setPieces(next);
        }}
      />
    );
  }
  const field = () => screen.getByLabelText('件数');
  beforeEach(() => reported.mockClear());

  test('stays between one piece and the limit', async () => {
    jest.useFakeTimers();
    render(<Count max={5} />);
    expectTexts('(限5件)');
    expect(button('减少件数')).toBeDisabled();
    tap('button', '增加件数');
    fill('件数', '12');
    expect(button('增加件数')).toBeDisabled();
    fill('件数', '3.7');
    fill('件数', '');
    fireEvent(field(), 'endEditing', { nativeEvent: { text: '' } });
    await passTime(250);
    // In order: 1 plus one is 2, 12 is cut to the limit of 5, 3.7 loses its fraction, the emptied
    // field gives "", and the end of editing settles it at 1.
    expect(reported.mock.calls).toEqual([[2], [5], [3], [''], [1]]);
    expect(field()).toHaveProp('value', '1');
  });

  test('has no upper limit until the service names one', () => {
    render(<Count max={0} />);
    expect(screen.queryByText(/限/)).toBeNull();
    fill('件数', '70000');
    tap('button', '增加件数');
    // A limit of 0 neither cuts the typed number nor disables the plus button.
    expect(reported.mock.calls).toEqual([[70000], [70001]]);
  });
});
