/*
 * Shows a list of red packets in a dialog that its owner opens through a ref instead of a prop.
 * The gift in state is also the switch: the dialog is visible while there is one, and closing
 * clears it.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { RedPacketCrown } from '#/app/login/RedPacketCrown';
import { RedPacketRow } from '#/app/login/RedPacketRow';
import { Dialog } from '#/components/dialogs/Dialog';
import { MaskCloseButton } from '#/components/dialogs/MaskCloseButton';
import type { RegistrationRedPacket } from '#/core/api/login/login';
import { CommonMaskColor2 } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import type { AppEventPayloads } from '#/core/events/appEvents';
import { navigateTo } from '#/core/navigation/navigate';

const MAX_WIDTH = 310;

interface Gift {
  list: RegistrationRedPacket[];
  navigation: AppEventPayloads['NewUserRegistration'];
}

export interface RedPacketDialogHandle {
  showModal(gift: Gift): void;
  hideModal(): void;
}

/** Greets a new user with the red packets of the registration, and leads to where they can be spent. */
export function NewUserRedPacketDialog({ ref }: { ref: Ref<RedPacketDialogHandle> }) {
  const [gift, setGift] = useState<Gift>();
  // A number and not a style, since the crown works out its height from it. A window 1000 wide
  // gives 310.
  const width = Math.min(useWindowDimensions().width - space.xxl, MAX_WIDTH);
  const hideModal = () => setGift(undefined);
  // Without a dependency list the handle is rebuilt on each render. An older one still works, as
  // both functions act only through the state setter.
  useImperativeHandle(ref, () => ({ showModal: setGift, hideModal }));

  function spend() {
    // The setter takes effect with the next render, so `gift` below is still the one shown.
    hideModal();
    // A gift without `navigation` only closes the dialog.
    if (gift?.navigation) navigateTo('Buy');
  }

  // The position serves as the key, so equal packets do not clash.
  const rows = (gift?.list ?? []).map((packet, place) => ({ packet, place }));

  return (
    <Dialog
      bare
      visible={gift !== undefined}
      label="新人红包"
      maskColor={CommonMaskColor2}
      onClose={hideModal}
      style={{ width }}
    >
      <RedPacketCrown width={width} />
      <View style={styles.card}>
        <ScrollView bounces={false} contentContainerStyle={styles.rows}>
          {rows.map(({ packet, place }) => (
            <RedPacketRow key={place} packet={packet} onUse={spend} />
          ))}
        </ScrollView>
        <Text style={styles.hint}>可在“我的”-“我的钱包”-“我的红包”中查看</Text>
      </View>
      <MaskCloseButton onPress={hideModal} style={styles.close} />
    </Dialog>
  );
}

/**
 * The card slides 20 up over the crown, whose lower edge has the same red, so no seam shows.
 * `flexShrink` lets a long list scroll inside the card.
 */
const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    marginTop: -20,
    padding: space.md,
    borderRadius: radius.xl,
    backgroundColor: '#F0402F',
  },
  rows: { gap: space.sm },
  hint: { marginTop: space.md, fontSize: 11, color: '#FFE9D2', textAlign: 'center' },
  close: { marginTop: space.xl },
});
