/** The points in which the buyer's row actions differ from list to list. */
export interface ActionOptions {
  screenshotsLabel: string;
  insuresJPAccounts: boolean;
  insuresBy: 'firstLine' | 'lastConfig';
  hasViewingGate: boolean;
  /** Otherwise the viewer stays until the service has accepted the purchase. */
  closesViewerAtOnce: boolean;
}

export const USUAL_OPTIONS: ActionOptions = {
  screenshotsLabel: '看图确认',
  insuresJPAccounts: false,
  insuresBy: 'firstLine',
  hasViewingGate: true,
  closesViewerAtOnce: false,
};

export const SINGLE_SCREEN_OPTIONS: ActionOptions = {
  screenshotsLabel: '查看截图',
  insuresJPAccounts: true,
  insuresBy: 'lastConfig',
  hasViewingGate: false,
  closesViewerAtOnce: true,
};
