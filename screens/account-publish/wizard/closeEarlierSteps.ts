import { closeScreens } from '#/core/navigation/navigate';

/** Takes the steps below the last one out of the stack. */
export const closeEarlierSteps = () =>
  closeScreens('PublishAccountEquipmentFirstPage', 'PublishAccountSecondPage');
