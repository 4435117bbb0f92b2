import { StyleSheet } from 'react-native';
import { CommonStar } from '#/components/controls/CommonStar';
import { TextField } from '#/components/inputs/TextField';
import { Card } from '#/components/layout/Card';
import type { OrderEvaluation } from '#/core/api/order/evaluations';
import { CommonF7F8FC } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { Party } from '#/screens/order-detail/parts/Party';
import { type Edit, startingStars } from './evaluationInput';

interface EvaluationCardProps {
  entry: OrderEvaluation;
  name: string;
  placeholder: string;
  edit: Edit | undefined;
  onEdit(change: Edit): void;
}

export function EvaluationCard({ entry, name, placeholder, edit, onEdit }: EvaluationCardProps) {
  const isSaved = Boolean(entry.IsComment);
  const remark = isSaved ? entry.Remark : (edit?.Remark ?? entry.Remark);
  return (
    <Card style={styles.card}>
      <Party avatar={entry.Avatar} name={name} praise={entry.FavorablePerc ?? 0}>
        {/* `CommonStar` keeps its own score. The key resets it to the saved one. */}
        <CommonStar
          key={String(isSaved)}
          currentScore={startingStars(entry)}
          isLimitEdit={isSaved}
          scoreIndex={(StarsCount) => onEdit({ StarsCount })}
        />
      </Party>
      <TextField
        label={`对${name}的评价`}
        value={remark ?? ''}
        placeholder={placeholder}
        multiline
        maxLength={300}
        readOnly={isSaved}
        onChangeText={(Remark) => onEdit({ Remark })}
        style={styles.remark}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.md },
  remark: {
    minHeight: 84,
    padding: 10,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
    fontSize: fontSize.note,
    lineHeight: 20,
  },
});
