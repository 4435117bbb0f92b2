import { LinearGradient } from 'expo-linear-gradient';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import X from 'lucide-react-native/icons/x';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CommonSubTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { Guarantee } from '#/screens/goods-detail/detail/facts';
import { GuaranteeRow } from '#/screens/goods-detail/parts/GuaranteeRow';

interface GuaranteeDialogProps {
  visible: boolean;
  guarantees: Guarantee[];
  onClose: () => void;
}

export function GuaranteeDialog({ visible, guarantees, onClose }: GuaranteeDialogProps) {
  return (
    <BottomSheet visible={visible} label="服务保障" height={487} onClose={onClose} onMaskPress={null}>
      <LinearGradient colors={['#FFD9BA', CommonWhite]} style={styles.head}>
        <ShieldCheck size={84} strokeWidth={1.6} color={CommonWhite} fill="#FFBE85" style={styles.emblem} />
        <Text role="heading" style={styles.title}>
          服务保障
        </Text>
        <Text style={styles.motto}>平台担保 放心交易</Text>
        <IconButton
          label="关闭"
          icon={X}
          size={20}
          color={CommonSubTitleGrayColor}
          onPress={onClose}
          style={styles.close}
        />
      </LinearGradient>
      <ScrollView tabIndex={0} contentContainerStyle={styles.list}>
        {guarantees.map(({ code, name, describe }) => (
          <GuaranteeRow key={code} name={name} describe={describe} />
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  head: { height: 100, justifyContent: 'center', gap: space.xxs, paddingHorizontal: 20 },
  emblem: { position: 'absolute', top: space.md, right: 48 },
  title: { fontSize: fontSize.display, fontWeight: '800', color: '#7A3A00' },
  motto: { fontSize: fontSize.caption, color: '#A8733F' },
  close: { position: 'absolute', top: space.xs, right: space.xs },
  list: { gap: 20, padding: 20, paddingTop: space.xs },
});
