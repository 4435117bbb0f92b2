import Landmark from 'lucide-react-native/icons/landmark';
import { Picture } from '#/components/picture/Picture';
import { CommonLightGrayColor } from '#/core/constants/colors';

export function BankLogo({ uri, size = 24 }: { uri: string | undefined; size?: number }) {
  return (
    <Picture
      uri={uri}
      fit="contain"
      fallback={<Landmark size={size * 0.8} color={CommonLightGrayColor} />}
      style={{ width: size, height: size }}
    />
  );
}
