import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { ChooseBankList } from '#/components/form/sheets/ChooseBankList';
import { InputRow } from '#/components/inputs/InputRow';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonCCCCCC } from '#/core/constants/colors';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { arrivalText, type Bank } from './cardForm';

interface BankFieldProps {
  banks: readonly Bank[];
  bank: Bank | undefined;
  onChoose(index: number): void;
}

/** The card's bank, and the sheet from which another is picked. */
export function BankField({ banks, bank, onChoose }: BankFieldProps) {
  const [isPicking, setPicking] = useState(false);

  return (
    <>
      <Touchable
        labelledByContent
        feedback="highlight"
        onPress={() => {
          dismissKeyboard();
          setPicking(true);
        }}
      >
        <InputRow title="开户行">
          <View style={styles.texts}>
            <Text style={CommonStyle.text14DefaultStyle}>{bank?.BankName}</Text>
            <Text style={CommonStyle.text12LightStyle}>{arrivalText(bank)}</Text>
          </View>
          <ChevronRight size={16} color={CommonCCCCCC} />
        </InputRow>
      </Touchable>
      <ChooseBankList
        visible={isPicking}
        title="选择开户行"
        datas={banks}
        hiddeBankIcon
        showBankName
        showArriveTime
        select={(index) => {
          setPicking(false);
          onChoose(index);
        }}
        close={() => setPicking(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  texts: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
