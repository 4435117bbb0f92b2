import { closeScreens } from '#/core/navigation/navigate';
import { forgetEntered } from './entered';

/** Takes the steps below the last one out of the stack, with what they would start with. */
export function closeEarlierSteps() {
  forgetEntered();
  closeScreens('PublishAccountEquipmentFirstPage', 'PublishAccountSecondPage');
}
