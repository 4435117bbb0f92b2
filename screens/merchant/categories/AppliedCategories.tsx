import { Fragment } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { type MerchantRange, RangeStatus } from '#/core/api/merchant/ranges';
import { space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import { findGames, gameOf } from '#/core/queries/gameInfo';
import { CategoryRow, USUAL_FEE } from '#/screens/merchant/parts/CategoryRow';
import { categoryNamesOf } from '#/screens/merchant/parts/categoryNames';
import { statusWord } from './audit';

const searchOf = ({ LastId, GoodsType }: MerchantRange) => ({ LastId, GoodsTypeId: GoodsType });

/** The categories of an application, with the platform's answer to each. */
export function AppliedCategories({ ranges }: { ranges: readonly MerchantRange[] }) {
  const games = useLoad((options) => findGames(ranges.map(searchOf), options), { key: ranges });
  const named = ranges.map((range) => ({
    ...range,
    ...categoryNamesOf(gameOf(games.data ?? [], range.LastId, range.GoodsType) ?? {}),
  }));

  return (
    <Card flush title="已加入申请类目">
      {named.map(({ Id, icon, name, Status }) => (
        <Fragment key={Id}>
          <CategoryRow icon={icon} route={name} fee={USUAL_FEE}>
            <Text style={[CommonStyle.text12LightStyle, Status === RangeStatus.Approved && styles.approved]}>
              {statusWord(Status)}
            </Text>
          </CategoryRow>
          <CommonSeparator rightMargin={space.md} />
        </Fragment>
      ))}
      <Text style={[CommonStyle.text12LightStyle, styles.end]}>没有更多了</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  approved: { color: '#15CE9A' },
  end: { paddingVertical: space.md, textAlign: 'center' },
});
