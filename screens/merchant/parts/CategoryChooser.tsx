import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/controls/Button';
import { useHeaderAction } from '#/components/header/useHeaderAction';
import { RuledCard } from '#/components/layout/RuledCard';
import { MerchantTypeSelectView } from '#/components/pickers/MerchantTypeSelectView';
import type { CategoryChoice } from '#/core/api/merchant/certificate';
import type { OpenedIds } from '#/core/api/merchant/openedCategories';
import { CommonWhite } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import type { LoadStatus } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { onFirstTap } from '#/core/platform/gestures/doubleTap';
import type { Failure } from '#/core/request/outcome';
import { CategoryRow, USUAL_FEE } from './CategoryRow';
import { MOST_CATEGORIES, useChosenCategories } from './useChosenCategories';

interface CategoryChooserProps {
  /** The heading of the picker. */
  title: string;
  openedGames: { status: LoadStatus; data?: OpenedIds; failure?: Failure; reload: () => unknown };
  /** Called by the header's button, which shows once a category is chosen. */
  onSubmit: (categories: CategoryChoice[]) => unknown;
}

/** Chooses the business categories to apply for. Leaving it loses the choice. */
export function CategoryChooser({ title, openedGames, onSubmit }: CategoryChooserProps) {
  const { chosen, add, remove, settle } = useChosenCategories();
  const [isPicking, setPicking] = useState(false);
  // Opens the picker only after loading, as it does not refresh its games.
  const isWaiting = isPicking && openedGames.status === 'loading';
  const submit = useSubmitLock(async (isStillThere) => {
    const categories = await settle();
    if (categories && isStillThere()) await onSubmit(categories);
  });
  useHeaderAction(chosen.length > 0 ? '提交' : undefined, submit, styles.submit);

  function pick() {
    if (openedGames.failure) openedGames.reload();
    setPicking(true);
  }

  return (
    <>
      <RuledCard inset={space.md}>
        {chosen.map((category) => (
          <CategoryRow
            key={`${category.LastId} ${category.GoodsTypeId}`}
            icon={category.Icon}
            route={category.Route}
            fee={USUAL_FEE}
          >
            <Button
              label="删除"
              variant="neutral"
              size="small"
              onPress={onFirstTap(() => remove(category))}
            />
          </CategoryRow>
        ))}
        <Button
          label={`添加经营类目(${chosen.length}/${MOST_CATEGORIES}) `}
          variant="text"
          icon={Plus}
          busy={isWaiting}
          onPress={pick}
          style={styles.add}
        />
      </RuledCard>
      <MerchantTypeSelectView
        visible={isPicking && !isWaiting}
        title={title}
        openGame={openedGames.data?.GameOtherIds}
        cancelClick={() => setPicking(false)}
        sureClick={(goodsTypeId, lastId) => {
          setPicking(false);
          add(goodsTypeId, lastId);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  submit: { color: CommonWhite },
  add: { marginVertical: space.sm },
});
