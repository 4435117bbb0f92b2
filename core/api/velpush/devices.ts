import { get, service } from '#/core/api/service';

export enum VisitSource {
  Android = 3,
  Other = 4,
}

export const pushDevicesApi = service('velpush', {
  saveAndroid: get<{ equipmentId: string }>('/Api/AndroidEquipmentInfo/UserCenter/SaveEquipmentId'),
  saveIos: get<{ equipmentId: string }>('/Api/IOSEquipmentInfo/UserCenter/SaveEquipmentId'),
  saveVisit: get<{ sourceType: VisitSource; clientId: string }>(
    '/Api/VelpushBaseData/UserCenter/SaveVelpushVisitData',
  ),
});
