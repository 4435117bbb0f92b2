import { pushDevicesApi } from '#/core/api/velpush/devices';
import { serve } from '#/sandbox/gateway/handlers';

// Visitors report too. The reports are kept in the record of calls and nowhere else.
export const pushDevices = serve(pushDevicesApi, {
  saveAndroid: () => true,
  saveIos: () => true,
  saveVisit: () => true,
});
