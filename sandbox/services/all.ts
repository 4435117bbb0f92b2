import type { Route } from '#/sandbox/gateway/handlers';
import { insurance } from '#/sandbox/services/bx/insurance';
import { articles } from '#/sandbox/services/cms/articles';
import { prompts } from '#/sandbox/services/cms/prompts';
import { versionConfig } from '#/sandbox/services/cms/versionConfig';
import { chatConfig } from '#/sandbox/services/consult/chatConfig';
import { serviceInfo } from '#/sandbox/services/consult/serviceInfo';
import { userMessage } from '#/sandbox/services/consult/userMessage';
import { adverts } from '#/sandbox/services/da/adverts';
import { generalForm } from '#/sandbox/services/form/generalForm';
import { addedServices } from '#/sandbox/services/game/addedServices';
import { gameHistory } from '#/sandbox/services/game/gameHistory';
import { gameInfo } from '#/sandbox/services/game/gameInfo';
import { games } from '#/sandbox/services/game/games';
import { goodsTypes } from '#/sandbox/services/game/goodsTypes';
import { interworking } from '#/sandbox/services/game/interworking';
import { mallConfig } from '#/sandbox/services/game/mallConfig';
import { publishHistory } from '#/sandbox/services/game/publishHistory';
import { recommendations } from '#/sandbox/services/game/recommendations';
import { gameRoutes } from '#/sandbox/services/game/routes';
import { cdKeys } from '#/sandbox/services/gift/cdKeys';
import { presents } from '#/sandbox/services/gift/presents';
import { accountImages } from '#/sandbox/services/goods/accountImages';
import { auditReport } from '#/sandbox/services/goods/auditReport';
import { browseHistory } from '#/sandbox/services/goods/browseHistory';
import { collection } from '#/sandbox/services/goods/collection';
import { denominations } from '#/sandbox/services/goods/denominations';
import { easyDetail } from '#/sandbox/services/goods/easyDetail';
import { goodsCard } from '#/sandbox/services/goods/goodsCard';
import { goodsQuery } from '#/sandbox/services/goods/goodsQuery';
import { listCaptcha } from '#/sandbox/services/goods/listCaptcha';
import { offers } from '#/sandbox/services/goods/offers';
import { preSalesChat } from '#/sandbox/services/goods/preSalesChat';
import { preventionTips } from '#/sandbox/services/goods/preventionTips';
import { receiveConfig } from '#/sandbox/services/goods/receiveConfig';
import { seller } from '#/sandbox/services/goods/seller';
import { sellerShop } from '#/sandbox/services/goods/sellerShop';
import { shopAttributes } from '#/sandbox/services/goods/shopAttributes';
import { shopDetail } from '#/sandbox/services/goods/shopDetail';
import { memberRedPackets } from '#/sandbox/services/hb/memberRedPackets';
import { businessGroups } from '#/sandbox/services/imservice/businessGroups';
import { chat } from '#/sandbox/services/imservice/chat';
import { conversations } from '#/sandbox/services/imservice/conversations';
import { account } from '#/sandbox/services/login/account';
import { loginCaptcha } from '#/sandbox/services/login/captcha';
import { findPwd } from '#/sandbox/services/login/findPwd';
import { login } from '#/sandbox/services/login/login';
import { publicKey } from '#/sandbox/services/login/publicKey';
import { registrationCampaign } from '#/sandbox/services/login/registrationCampaign';
import { session, tokenRegistration } from '#/sandbox/services/login/session';
import { draws, receiverInfo } from '#/sandbox/services/luckydraw/draws';
import { menus } from '#/sandbox/services/menu/menus';
import { openedCategories } from '#/sandbox/services/merchant/openedCategories';
import { sign } from '#/sandbox/services/mission/sign';
import { cashier } from '#/sandbox/services/newpay/cashier';
import { citic } from '#/sandbox/services/newpay/citic';
import { diamonds } from '#/sandbox/services/newpay/diamonds';
import { fundInfo } from '#/sandbox/services/newpay/fundInfo';
import { payInfo } from '#/sandbox/services/newpay/payInfo';
import { payOrder } from '#/sandbox/services/newpay/payOrder';
import { payResult } from '#/sandbox/services/newpay/payResult';
import { quickPay } from '#/sandbox/services/newpay/quickPay';
import { withdraw } from '#/sandbox/services/newpay/withdraw';
import { withdrawCards } from '#/sandbox/services/newpay/withdrawCards';
import { faceCheck } from '#/sandbox/services/newuser/faceCheck';
import { growth } from '#/sandbox/services/newuser/growth';
import { profile } from '#/sandbox/services/newuser/profile';
import { realName } from '#/sandbox/services/newuser/realName';
import { userContact } from '#/sandbox/services/newuser/userContact';
import { userToken } from '#/sandbox/services/newuser/userToken';
import { addedInsurance } from '#/sandbox/services/order/addedInsurance';
import { afterSalesOrders } from '#/sandbox/services/order/afterSalesOrders';
import { buyPermission } from '#/sandbox/services/order/buyPermission';
import { cancellation } from '#/sandbox/services/order/cancellation';
import { certificate } from '#/sandbox/services/order/certificate';
import { createOrder } from '#/sandbox/services/order/createOrder';
import { delivery } from '#/sandbox/services/order/delivery';
import { evaluations } from '#/sandbox/services/order/evaluations';
import { fees } from '#/sandbox/services/order/fees';
import { firstCharge } from '#/sandbox/services/order/firstCharge';
import { gameAccount } from '#/sandbox/services/order/gameAccount';
import { offerOrders } from '#/sandbox/services/order/offerOrders';
import { orderActions } from '#/sandbox/services/order/orderActions';
import { orderChat } from '#/sandbox/services/order/orderChat';
import { orderConfigs } from '#/sandbox/services/order/orderConfigs';
import { orderForms } from '#/sandbox/services/order/orderForms';
import { orders } from '#/sandbox/services/order/orders';
import { receiveRoles } from '#/sandbox/services/order/receiveRoles';
import { orderRedPackets } from '#/sandbox/services/order/redPackets';
import { refunds } from '#/sandbox/services/order/refunds';
import { sellerSettings } from '#/sandbox/services/order/sellerSettings';
import { orderSummary } from '#/sandbox/services/order/summary';
import { tips } from '#/sandbox/services/order/tips';
import { topUpOrder } from '#/sandbox/services/order/topUpOrder';
import { points } from '#/sandbox/services/point/points';
import { gifts } from '#/sandbox/services/prize/gifts';
import { channel } from '#/sandbox/services/report/channel';
import { verifyConfiguration } from '#/sandbox/services/securityverify/configuration';
import { verifyWays } from '#/sandbox/services/securityverify/verifyWays';
import { appVersion } from '#/sandbox/services/stainfo/appVersion';
import { publicConfig } from '#/sandbox/services/stainfo/publicConfig';
import { promotionCodes } from '#/sandbox/services/tg/promotionCodes';
import { referral } from '#/sandbox/services/tg/referral';
import { authorize } from '#/sandbox/services/thirdbind/authorize';
import { bindings } from '#/sandbox/services/thirdbind/bindings';
import { boundCode } from '#/sandbox/services/thirdbind/boundCode';
import { loginCodes } from '#/sandbox/services/thirdbind/loginCodes';
import { siteMessages } from '#/sandbox/services/thirdbind/siteMessages';
import { verifyCode } from '#/sandbox/services/thirdbind/verifyCode';
import { upload } from '#/sandbox/services/upload/upload';
import { pushDevices } from '#/sandbox/services/velpush/devices';

/**
 * Every resource that the gateway serves.
 * Each has one import above and one line below.
 */
export const services: Route[][] = [
  // Keep to one entry a line.
  generalForm,
  gameInfo,
  games,
  goodsTypes,
  interworking,
  gameRoutes,
  goodsCard,
  mallConfig,
  diamonds,
  memberRedPackets,
  cdKeys,
  presents,
  draws,
  receiverInfo,
  recommendations,
  accountImages,
  browseHistory,
  goodsQuery,
  shopAttributes,
  gameHistory,
  promotionCodes,
  shopDetail,
  userContact,
  businessGroups,
  conversations,
  chatConfig,
  siteMessages,
  firstCharge,
  denominations,
  preSalesChat,
  sellerShop,
  collection,
  offers,
  orders,
  payOrder,
  openedCategories,
  publicKey,
  versionConfig,
  adverts,
  verifyWays,
  bindings,
  receiveRoles,
  afterSalesOrders,
  orderSummary,
  sign,
  points,
  appVersion,
  profile,
  account,
  registrationCampaign,
  menus,
  pushDevices,
  channel,
  userMessage,
  session,
  tokenRegistration,
  userToken,
  faceCheck,
  upload,
  boundCode,
  publicConfig,
  realName,
  buyPermission,
  sellerSettings,
  seller,
  listCaptcha,
  preventionTips,
  publishHistory,
  insurance,
  prompts,
  articles,
  withdrawCards,
  withdraw,
  fundInfo,
  citic,
  payInfo,
  growth,
  verifyConfiguration,
  loginCaptcha,
  verifyCode,
  orderChat,
  offerOrders,
  receiveConfig,
  topUpOrder,
  serviceInfo,
  cashier,
  payResult,
  quickPay,
  orderActions,
  auditReport,
  orderConfigs,
  orderForms,
  delivery,
  cancellation,
  chat,
  login,
  findPwd,
  loginCodes,
  authorize,
  referral,
  easyDetail,
  createOrder,
  fees,
  orderRedPackets,
  addedServices,
  gameAccount,
  certificate,
  refunds,
  tips,
  gifts,
  evaluations,
  addedInsurance,
];
