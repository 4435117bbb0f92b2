import type { AreaScreens } from '#/core/navigation/routes';
import { ServiceApply } from './after-sale/ServiceApply';
import { TransactionProof } from './certificate/TransactionProof';
import { WebShowImage } from './certificate/WebShowImage';
import { OrderComment } from './comment/OrderComment';
import { BuyerOrderDetial } from './detail/BuyerOrderDetial';
import { EditForm } from './edit-form/EditForm';
import { ExtractAccount } from './extract/ExtractAccount';
import { AdditionalInsurance } from './insurance/AdditionalInsurance';
import { ReducePriceRefund } from './refund/ReducePriceRefund';
import { CheckAccount } from './shipment/CheckAccount';
import { SubmitShipment } from './shipment/SubmitShipment';
import { RewardCustomer } from './tip/RewardCustomer';
import { TransferAccount } from './transfer/TransferAccount';

export const screens: AreaScreens<'order-detail'> = {
  BuyerOrderDetial,
  AdditionalInsurance,
  CheckAccount,
  EditForm,
  ExtractAccount,
  OrderComment,
  ReducePriceRefund,
  RewardCustomer,
  ServiceApply,
  SubmitShipment,
  TransactionProof,
  TransferAccount,
  WebShowImage,
  OrderCommented: OrderComment,
};
