import { TIPS } from '#/components/form/publish/page/tips';

/** What the tips icon of the description explains. */
export const DESCRIPTION_TIPS = {
  account: {
    message:
      '请如实填写商品描述（切勿填写与本商品无关的广告信息和联系方式等）请您将不出售的商品转移出账号，如未转移，则视为赠品一起赠送给买家。\n为了您的交易安全，请不要在此留下任何联系方式。',
  },
  others: { message: '请不要输入与商品无关的广告信息和联系方式等内容，否则商品审核失败。' },
};

/** The tip on pictures of all goods but accounts: the same as elsewhere, in one paragraph. */
export const PICTURE_TIPS = { message: TIPS.pictures.message.replace('\n', '') };
