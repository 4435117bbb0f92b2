import { render } from '#/testing/render';
import { tap } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { PublishNextButton } from './PublishNextButton';

test('"下一步" drops a second tap within a second and a half', async () => {
  jest.useFakeTimers();
  const tapNextBtn = jest.fn();
  render(<PublishNextButton enable tapNextBtn={tapNextBtn} />);
  for (let count = 0; count < 3; count++) {
    tap('button', '下一步');
    await passTime(1000);
  }
  expect(tapNextBtn).toHaveBeenCalledTimes(2);
});
