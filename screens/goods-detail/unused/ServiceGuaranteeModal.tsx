import { StyleSheet } from 'react-native';
import type { GoodsSecurityCode } from '#/core/api/goods/codes';
import { space } from '#/core/constants/theme';
import { backSecurity } from '#/core/goods/backSecurity';
import { GuaranteeRow } from '#/screens/goods-detail/parts/GuaranteeRow';
import { InfoSheet } from './InfoSheet';

interface ServiceGuaranteeModalProps {
  isVisibleGuarantee: boolean;
  securityList?: GoodsSecurityCode[];
  /** How long the payout is delayed. */
  securityDays?: string | number;
  isMerchant?: boolean;
  onCloseGuarantee?: () => void;
}

export function ServiceGuaranteeModal({
  isVisibleGuarantee,
  securityList,
  securityDays,
  isMerchant,
  onCloseGuarantee,
}: ServiceGuaranteeModalProps) {
  return (
    <InfoSheet
      title="服务保障"
      visible={isVisibleGuarantee}
      onClose={onCloseGuarantee}
      contentStyle={styles.list}
    >
      {securityList?.map((code, index) => (
        <GuaranteeRow
          key={index}
          name={backSecurity(code, 'name', securityDays, isMerchant)}
          describe={backSecurity(code, 'describe', securityDays, isMerchant)}
        />
      ))}
    </InfoSheet>
  );
}

const styles = StyleSheet.create({
  list: { gap: space.lg },
});
