/** The points in which the buyer's row actions differ from list to list. */
export interface ActionOptions {
  screenshotsLabel: string;
  insuresJPAccounts: boolean;
  insuresBy: 'firstLine' | 'lastConfig';
  hasViewingGate: boolean;
  /** Closes the viewer once the buyer has confirmed. Otherwise it stays until the service accepts the purchase. */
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
