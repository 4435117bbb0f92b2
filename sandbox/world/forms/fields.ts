/*
 * Defines the rows that the forms in `forms.ts` are put together from. Entries of `FIELDS` start
 * from one set of defaults for a required row, and small helpers layer changes on top. An entry
 * has no id of its own: `forms.ts` copies it into each form that lists it and adds a `FldGuid`
 * there. One entry can therefore serve many forms, and an edit here reaches all of them.
 */
import { FieldType, SpecialAttribute } from '#/core/api/form/codes';
import type { GeneralFormField } from '#/core/api/form/generalForm';

/**
 * The id depends on where the row ends up: the second row of the third form gets 2 * 1000 + 1, so
 * its `FldGuid` ends in 2001.
 */
export type FieldSeed = Omit<GeneralFormField, 'FldGuid'>;

/**
 * `details` is spread last, so it beats any default, even the type: `hours` is built as a choice
 * but ends up as `ListChoice`. Without an `MFldDesc`, the prompt is made from the name, so 联系邮箱
 * asks 请输入联系邮箱.
 */
const field = (FldName: string, FldType: FieldType, details?: Partial<FieldSeed>): FieldSeed => ({
  FldName,
  FldType,
  FldMaxLength: 50,
  MFldDesc: `请输入${FldName}`,
  MDefaultTip: '',
  IsRequired: 1,
  Unit: '',
  SpecialAttribute: SpecialAttribute.None,
  ErrorTip: '',
  ...details,
});

/**
 * A choice keeps its options in `MFldDesc`, separated by "|", so an option can't contain that
 * character, and an `MFldDesc` in `details` would replace the whole list.
 */
const choice = (name: string, options: string, details?: Partial<FieldSeed>) =>
  field(name, FieldType.Choice, { MFldDesc: options, ...details });

/**
 * Returns a copy, so `level` can be optional in one form and stay required in another.
 */
export const optional = (seed: FieldSeed): FieldSeed => ({ ...seed, IsRequired: 0 });

/** The fields that the forms are made of. */
export const FIELDS = {
  account: field('游戏账号', FieldType.VisibleAscii, { SpecialAttribute: SpecialAttribute.GameAccount }),
  spareAccount: optional(field('备用账号', FieldType.VisibleAscii, { MFldDesc: '选填' })),
  password: field('游戏密码', FieldType.Secret, { SpecialAttribute: SpecialAttribute.Password }),
  passwordRepeat: field('确认密码', FieldType.Secret, {
    MFldDesc: '请再次输入游戏密码',
    SpecialAttribute: SpecialAttribute.PasswordRepeat,
  }),
  role: field('收货角色', FieldType.Text, {
    MFldDesc: '请输入角色名',
    MDefaultTip: '请填写游戏内完整的角色名，特殊符号建议从游戏中复制。',
    SpecialAttribute: SpecialAttribute.Role,
  }),
  roleRepeat: field('确认收货角色', FieldType.Text, {
    MFldDesc: '请再次输入角色名',
    SpecialAttribute: SpecialAttribute.RoleRepeat,
  }),
  shipperRole: field('出货角色', FieldType.Text, { MFldDesc: '请输入角色名' }),
  whereabouts: field('角色所在地图', FieldType.Text, { MFldDesc: '如：主城' }),
  level: field('角色等级', FieldType.WholeNumber, { Unit: '级', FldMaxLength: 3, ErrorTip: '请填等级' }),
  room: field('房间号', FieldType.Text, { MDefaultTip: '请先在游戏内建好房间，房间号至少三个字。' }),
  place: field('交易地点', FieldType.Text, { MFldDesc: '如：主城仓库旁' }),
  remark: optional(field('备注', FieldType.Text, { MFldDesc: '选填，给对方留言' })),
  email: field('联系邮箱', FieldType.Email),
  mobile: field('换绑手机号', FieldType.Mobile, { FldMaxLength: 11 }),
  phone: field('联系电话', FieldType.Mobile, { FldMaxLength: 11 }),
  qq: field('联系QQ', FieldType.QQNumber, { FldMaxLength: 15 }),
  receiver: field('收件人', FieldType.PersonName),
  delivery: choice('交易方式', '当面交易|邮寄交易', {
    MDefaultTip: '当面交易需要保持角色在线；邮寄交易到账约需一小时，游戏内的邮费由收件方承担。',
  }),
  hours: choice('在线时段', '上午|下午|晚上|全天', { FldType: FieldType.ListChoice }),
  deliveryHours: choice(
    '发货时段',
    Array.from({ length: 12 }, (_, slot) => `${slot * 2}点至${slot * 2 + 2}点`).join('|'),
    { TypeName: '发货时段', MDefaultTip: '请选择账号空闲的时段，客服将在该时段内登录发货。' },
  ),
  profession: choice(
    '角色职业',
    '剑士|枪手|法师|祭司|刺客|格斗家|弓箭手|骑士|召唤师|机械师|吟游诗人|炼金术士',
    {
      TypeName: '角色职业',
      MDefaultTip: '请选择角色当前的职业，转职后以新职业为准。',
    },
  ),
  antiFraud: choice('防骗提醒', '我已知晓：交易完成后，任何人索回商品都是诈骗|暂不了解'),
  route: field('角色所在区服', FieldType.Route, {
    MFldDesc: '请选择区服',
    MDefaultTip: '请选择角色实际所在的区服。',
  }),
  confirmedRoute: field('确认区服', FieldType.Route, {
    MFldDesc: '',
    SpecialAttribute: SpecialAttribute.ConfirmedRoute,
  }),
  interworking: field('互通区服', FieldType.InterworkingServers, {
    MFldDesc: '请选择互通区服',
    MDefaultTip: '同一跨区内的服务器可以互相交易。',
  }),
  owner: field('实名人姓名', FieldType.PersonName, { MFldDesc: '账号登记的实名人' }),
  history: optional(field('账号经历', FieldType.LongText, { FldMaxLength: 500 })),
  screenshot: field('角色截图', FieldType.Picture, {
    MFldDesc: '支持 JPG、PNG 格式',
    MDefaultTip: '截图需包含角色名与等级',
  }),
  safetyCard: optional(field('密保卡', FieldType.SwitchedPicture, { MFldDesc: '没有密保卡可不填' })),
};
