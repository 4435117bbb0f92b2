import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PageButton } from '#/components/controls/PageButton';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { OfferStatus } from '#/core/api/goods/merchantOffers';
import { space } from '#/core/constants/theme';
import { keepFieldFocus, useBlurOnKeyboardHide } from '#/core/platform/keyboard';
import { ChoiceRow } from '#/screens/merchant-malls/parts/ChoiceRow';
import { type Fact, FactRow } from '#/screens/merchant-malls/parts/FactRow';
import { AmountRow } from './AmountRow';
import { missingTerm, PRICE_PLACEHOLDER } from './terms';
import type { OfferForm } from './useOfferForm';

interface OfferPageProps {
  form: OfferForm;
  /** Rows that say what the offer is for, such as the goods type. */
  facts: Fact[];
  /** Whether the terms can be entered yet. */
  showsTerms?: boolean;
  submitLabel: string;
  /** The sheets in which the merchant chooses the `facts`. */
  children?: ReactNode;
}

/** The form of every kind of offer. */
export function OfferPage({ form, facts, showsTerms = true, submitLabel, children }: OfferPageProps) {
  useHeaderMenu();
  const unchosen = facts.find(({ value, onPress }) => onPress && !value);
  // Shown if the chosen goods lack settings or a unit, or if these failed to load.
  const again = `请重新选择${facts[0]?.title}`;
  const missing = showsTerms ? missingTerm(form.terms, form.rules) : again;
  return (
    <Page scroll>
      <RuledCard inset={space.lg}>
        {[
          ...facts.map((fact) => <FactRow key={fact.title} {...fact} />),
          ...(showsTerms ? termRows(form) : []),
        ]}
      </RuledCard>
      {/* Keeps the focus: the press must see the price as typed, before the blur corrects it. */}
      <View {...keepFieldFocus}>
        <PageButton
          label={submitLabel}
          disabled={!form.canSubmit}
          lacks={unchosen ? `请选择${unchosen.title}` : (missing ?? (form.isReady ? undefined : again))}
          busy={form.submit.busy}
          onPress={form.submit}
        />
      </View>
      {children}
    </Page>
  );
}

/** An array, so that the card can rule a line between the rows. */
function termRows(form: OfferForm) {
  const { rules, terms, unit } = form;
  const [stock, ...bounds] = rules.quantities.map((row) => (
    <AmountRow
      key={row.name}
      label={row.title}
      placeholder={row.placeholder}
      keyboardType={rules.quantityKeyboard}
      unit={unit}
      value={terms[row.name]}
      onChangeText={(typed) => form.setQuantity(row, typed)}
    />
  ));
  return [
    stock,
    <PriceRow key="price" form={form} />,
    <FactRow key="conversion" title="比例换算" value={form.conversion} />,
    ...bounds,
    <ChoiceRow
      key="status"
      title={rules.statusTitle}
      role="radio"
      choices={[
        { status: OfferStatus.OnShelf, name: rules.onShelf },
        { status: OfferStatus.OffShelf, name: '商品下架' },
      ].map(({ status, name }) => ({
        name,
        checked: terms.status === status,
        onPress: () => form.toggleStatus(status),
      }))}
    />,
  ];
}

function PriceRow({ form }: { form: OfferForm }) {
  const field = useBlurOnKeyboardHide();
  return (
    <AmountRow
      ref={field}
      label="单价"
      sign="1元="
      placeholder={PRICE_PLACEHOLDER}
      keyboardType="decimal-pad"
      unit={form.unit}
      value={form.terms.price}
      onChangeText={form.setPrice}
      onBlur={form.settlePrice}
    />
  );
}
