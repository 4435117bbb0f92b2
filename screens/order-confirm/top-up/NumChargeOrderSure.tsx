import { Text } from 'react-native';
import { AgreementDialog } from '#/components/form/prompts/AgreementDialog';
import { LoadState } from '#/components/lists/LoadState';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { ScreenProps } from '#/core/navigation/routes';
import { ConfirmForm } from '#/screens/order-confirm/form/ConfirmForm';
import { ContactCard } from '#/screens/order-confirm/form/ContactCard';
import { ConfirmBar } from '#/screens/order-confirm/frame/ConfirmBar';
import { ConfirmPage } from '#/screens/order-confirm/frame/ConfirmPage';
import { GameCard } from '#/screens/order-confirm/frame/GameCard';
import { useClearPhoneNumOnFocus } from '#/screens/order-confirm/ordering/clearPhoneNum';
import { DenominationCard } from '#/screens/order-confirm/top-up/DenominationCard';
import { useTopUpOrder } from '#/screens/order-confirm/top-up/useTopUpOrder';

/** Orders a first charge, a repeat charge or a charge on the buyer's behalf. */
export function NumChargeOrderSure({ route }: ScreenProps<'NumChargeOrderSure'>) {
  const { shopNumber, isXc = false } = route.params;
  const { game, prompt, denominations, form, contact, agreement, confirm, loads } = useTopUpOrder(
    shopNumber,
    isXc,
  );
  const { rows, total, source } = denominations;
  useClearPhoneNumOnFocus();

  return (
    <>
      <ConfirmPage
        prompt={prompt}
        footer={
          <ConfirmBar
            agreement={agreement}
            total={total}
            onConfirm={confirm}
            loads={loads}
            hidesWithKeyboardOn={['android']}
          />
        }
      >
        {game && (
          <GameCard icon={game.icon}>
            <Text numberOfLines={1} style={CommonStyle.text16BStyle}>
              {game.name}
            </Text>
            <Text numberOfLines={1} style={CommonStyle.text13LightGraryStyle}>
              {game.types[0]}
            </Text>
          </GameCard>
        )}
        {rows.length > 0 ? (
          <DenominationCard rows={rows} counting={denominations.counting} />
        ) : (
          <LoadState status={source.status} onRetry={source.reload} emptyTitle="暂无可购买的面额" />
        )}
        <ConfirmForm form={form} separated />
        <ContactCard row={contact.row} />
      </ConfirmPage>
      <AgreementDialog {...agreement.dialog} />
    </>
  );
}
