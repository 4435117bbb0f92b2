export interface HomeParams {
  ReceiveRoleManger: undefined;
  MyCollection: undefined;
  NotionPermisonView: { isRequest?: boolean };
}
