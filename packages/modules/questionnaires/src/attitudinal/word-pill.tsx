import type { AnyQuestion } from '@ql/domain/questions';
import { styled } from '@ql/frontend/theme';
import { Text, ThemedPressable } from '@ql/frontend/widgets';
import { View } from 'react-native';

interface Rating {
  /** From 0 to 10; none for a word that the patient has not chosen. */
  readonly rating: number | undefined;
}

const Pill = styled(
  ThemedPressable,
  {
    minWidth: '48%',
    maxWidth: '100%',
    minHeight: 45,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 45,
    overflow: 'hidden',
  },
  ({ rating }: Rating, { attitudinalAssessment, primitives: { spacing } }) => ({
    gap: spacing.small,
    paddingHorizontal: spacing.default,
    backgroundColor:
      rating === undefined
        ? attitudinalAssessment.pillDefaultBackgroundColor
        : attitudinalAssessment.pillMaxBackgroundColor,
  }),
);

/** The higher the rating, the darker the pill. */
const Shade = styled(
  View,
  { position: 'absolute', inset: 0 },
  ({ rating = 0 }: Rating, { attitudinalAssessment }) => ({
    backgroundColor: attitudinalAssessment.pillMinBackgroundColor,
    opacity: rating / 10,
  }),
);

const Word = styled(
  Text,
  { flexShrink: 1, textAlign: 'center' },
  ({ rating }: Rating, { attitudinalAssessment, primitives: { colors, font } }) => ({
    color:
      rating !== undefined && rating > 5
        ? colors.white
        : attitudinalAssessment.pillDefaultTextColor,
    ...(rating !== undefined && font.weight.bold),
    fontSize: font.size.default.fontSize + 0.7 * (rating ?? 0),
  }),
);

const Badge = styled(
  View,
  { minWidth: 20, paddingHorizontal: 3, borderRadius: 20, alignItems: 'center' },
  (_, { primitives }) => ({ backgroundColor: primitives.colors.white }),
);

const BadgeText = styled(Text, {}, (_, { attitudinalAssessment, primitives: { font } }) => ({
  ...font.size.small,
  ...font.weight.bold,
  color: attitudinalAssessment.pillDefaultTextColor,
}));

interface WordPillProps extends Rating {
  readonly question: AnyQuestion;
  readonly onPress: () => void;
}

export function WordPill({ question: { identifier, text }, rating, onPress }: WordPillProps) {
  const isRated = rating !== undefined;
  return (
    <Pill
      rating={rating}
      onPress={onPress}
      accessibilityLabel={isRated ? `${text}, ${rating}` : text}
      accessibilityHint={`Open ${identifier} question answer form`}
    >
      {isRated && <Shade rating={rating} />}
      <Word rating={rating} maxFontSizeMultiplier={1.5}>
        {text}
      </Word>
      {isRated && (
        <Badge>
          <BadgeText maxFontSizeMultiplier={1.5}>{rating}</BadgeText>
        </Badge>
      )}
    </Pill>
  );
}
