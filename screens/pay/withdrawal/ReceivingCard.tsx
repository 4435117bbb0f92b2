import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { ChooseBankList } from '#/components/form/sheets/ChooseBankList';
import { handleCardNum } from '#/components/form/sheets/cardTexts';
import { Card } from '#/components/layout/Card';
import { Spinner } from '#/components/lists/Spinner';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { WithdrawCard } from '#/core/api/newpay/withdrawCards';
import { CommonCCCCCC } from '#/core/constants/colors';
import { space, themeTint } from '#/core/constants/theme';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { isFilled } from '#/core/validation/emptiness';
import { BankLogo } from '#/screens/pay/cards/BankLogo';

interface ReceivingCardProps {
  cards: readonly WithdrawCard[] | undefined;
  card: WithdrawCard | undefined;
  isLoading: boolean;
  /** A withdrawal is under way, and goes to the card that shows. */
  isFixed: boolean;
  onChoose(index: number): void;
  /** Called when the picker is opened before any list has arrived. */
  onRetry(): void;
}

/** Where the money goes, with the card's remark and the picker for another. */
export function ReceivingCard({ cards, card, isLoading, isFixed, onChoose, onRetry }: ReceivingCardProps) {
  const [isPicking, setPicking] = useState(false);

  function pick() {
    dismissKeyboard();
    if (!cards) onRetry();
    setPicking(true);
  }

  return (
    <Card flush>
      <Touchable
        labelledByContent
        feedback="highlight"
        disabled={isFixed}
        onPress={pick}
        style={[CommonStyle.viewRow, styles.row]}
      >
        <Text style={CommonStyle.text14DefaultStyle}>提现至</Text>
        {card && <BankLogo uri={card.Img} size={32} />}
        {card ? (
          <View style={styles.texts}>
            <Text style={CommonStyle.text15DefaultBoldStyle}>{handleCardNum(card, false)}</Text>
            <Text style={CommonStyle.text12LightStyle}>
              预计{card.ArriveMinTime}-{card.ArriveMaxTime}分钟到账
            </Text>
          </View>
        ) : isLoading ? (
          <Spinner style={styles.texts} />
        ) : (
          <Text style={[CommonStyle.text14LightStyle, styles.texts]}>请选择银行卡</Text>
        )}
        <ChevronRight size={16} color={CommonCCCCCC} />
      </Touchable>
      {isFilled(card?.Remark) && (
        <Text style={[CommonStyle.text12ThemeStyle, styles.remark]}>{card.Remark}</Text>
      )}

      <ChooseBankList
        visible={isPicking}
        title="选择银行卡"
        datas={cards ?? []}
        select={(index) => {
          setPicking(false);
          onChoose(index);
        }}
        close={() => setPicking(false)}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 72, gap: space.md, paddingHorizontal: space.md },
  texts: { flex: 1, gap: space.xxs },
  remark: {
    paddingHorizontal: space.md,
    paddingVertical: space.sm,
    lineHeight: 17,
    backgroundColor: themeTint,
  },
});
