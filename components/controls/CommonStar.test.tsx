import { fireEvent, render, screen } from '@testing-library/react-native';
import { CommonStar } from './CommonStar';

test('zeros give three of five stars; the row then keeps its own score', () => {
  const scoreIndex = jest.fn();
  render(<CommonStar totalScore={0} currentScore={0} scoreIndex={scoreIndex} />);
  expect(screen.getAllByRole('radio')).toHaveLength(5);
  expect(screen.getByRole('radio', { name: '3星' })).toBeChecked();

  fireEvent.press(screen.getByRole('radio', { name: '5星' }));
  screen.rerender(<CommonStar currentScore={1} />);
  expect(scoreIndex).toHaveBeenCalledWith(5);
  expect(screen.getByRole('radio', { name: '5星' })).toBeChecked();
});

test('a read-only row offers nothing to press', () => {
  render(<CommonStar isLimitEdit currentScore="4" />);
  expect(screen.getByLabelText('4星')).toBeOnTheScreen();
  expect(screen.queryByRole('radio')).toBeNull();
});
