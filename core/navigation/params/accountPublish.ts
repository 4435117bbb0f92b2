export interface AccountPublishParams {
  PublishGameAccount: undefined;
  PublishAccountThirdPage: undefined;
  PublishAccountEquipmentFirstPage: undefined;
  PublishAccountSecondPage: undefined;
}
