/*
 * Returns a fixed set of account checks as a sample audit report. The goods number affects nothing
 * but the screenshots, through the text they are made from, and is not looked up.
 */
import { auditReportApi } from '#/core/api/goods/auditReport';
import { pictures } from '#/sandbox/art/pictures';
import { serve } from '#/sandbox/gateway/handlers';

export const auditReport = serve(auditReportApi, {
  get: ({ ShopNumber }) => ({
    ColumnList: [
      { Name: '手机绑定', CheckedValues: ['已绑定', '可换绑'] },
      { Name: '邮箱绑定', CheckedValues: ['未绑定'] },
      { Name: '实名认证', CheckedValues: ['已实名', '不可修改'] },
      { Name: '处罚记录', CheckedValues: ['没有记录'] },
      { Name: '账号状态', CheckedValues: ['正常'] },
    ],
    ImageList: [{ Name: '验号截图', CheckedValues: pictures.screenshots(`audit ${ShopNumber}`, 3) }],
  }),
});
