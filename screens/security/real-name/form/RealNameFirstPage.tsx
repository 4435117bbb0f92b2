/*
 * Lays out the identity form and connects it to useRealNameForm, which holds the entries, the
 * chosen card and the submit action. Edits flow up as partial changes, and the hook's values flow
 * back into the rows. The card type is picked in a sheet opened through a ref, and a travel permit
 * adds the rows of PermitEntries. The button is enabled only while the hook reports the form
 * complete.
 */
import { useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { PublishNextButton } from '#/components/controls/PublishNextButton';
import { CommonSelectModal, type CommonSelectModalHandle } from '#/components/form/sheets/CommonSelectModal';
import { CommonInputItem } from '#/components/inputs/CommonInputItem';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonClearColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { IDENTITY_CARDS } from '#/screens/security/real-name/cardTypes';
import { PermitEntries } from './PermitEntries';
import { useRealNameForm } from './useRealNameForm';

/** As wide as the longest title, so that the longest card name fits a narrow phone. */
const TITLE_WIDTH = 90;

/** The identity form, and the hand-over to the face check. */
export function RealNameFirstPage() {
  const form = useRealNameForm();
  // The sheet is shown and hidden by calls on this handle, not by a prop. It is null until the
  // sheet has mounted.
  const cards = useRef<CommonSelectModalHandle>(null);
  const { entries, card, change } = form;

  function offerCards() {
    dismissKeyboard();
    // Positions here are positions in IDENTITY_CARDS, and the sheet returns one to chooseCard.
    // Sorting or filtering the names would select the wrong card: index 4, for one, has to stay
    // 台湾居民来往大陆通行证.
    const options = IDENTITY_CARDS.map(({ name }) => name);
    cards.current?.showModal({ title: '选择证件类型', options, selected: form.cardIndex });
  }

  // PermitEntries gets form.choices as its photoKey, so a change in that number gives it a fresh
  // photo field. Changing to a card that is no travel permit unmounts those rows, and an upload
  // still running there is ignored.
  return (
    <Page scroll>
      <Text role="heading" style={[CommonStyle.text15DefaultBoldStyle, styles.heading]}>
        核对身份证件信息
      </Text>
      <RuledCard inset={space.lg}>
        <CommonInputItem
          title="证件类型"
          titleWidth={TITLE_WIDTH}
          content={card.name}
          selectorStyle
          textInputSelect={offerCards}
        />
        <CommonInputItem
          title="您的真实姓名"
          titleWidth={TITLE_WIDTH}
          placeholder="请输入真实姓名"
          content={entries.name}
          onSaveText={(name) => change({ name })}
        />
        <CommonInputItem
          title="证件号码"
          titleWidth={TITLE_WIDTH}
          placeholder="请输入证件号码"
          keyboardType="numbers-and-punctuation"
          maxLength={18}
          content={entries.number}
          onSaveText={(number) => change({ number })}
        />
      </RuledCard>
      {card.isTravelPermit && (
        <PermitEntries
          birthDate={entries.birthDate}
          sex={entries.sex}
          change={change}
          photoKey={form.choices}
          titleWidth={TITLE_WIDTH}
        />
      )}
      <PublishNextButton
        enable={form.isComplete}
        bgColor={CommonClearColor}
        style={styles.next}
        tapNextBtn={form.submit}
      />
      <CommonSelectModal
        ref={cards}
        selectComplete={(index) => {
          // Runs even if the row already selected is picked again; that, too, starts the form
          // afresh.
          form.chooseCard(index);
          // The sheet is closed from here on a choice as well as on cancelling.
          cards.current?.hideModal();
        }}
        selectCancel={() => cards.current?.hideModal()}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  heading: { marginHorizontal: space.lg, marginTop: space.lg },
  next: { marginTop: space.md },
});
