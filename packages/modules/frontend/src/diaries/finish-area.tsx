import { formatDateTime, StandardDateFormat } from '@ql/core/formatting';
import { isFinishedDiary, type Diary } from '@ql/domain/diaries';
import { View } from 'react-native';

import { IconTick } from '../drawings';
import { styled } from '../theme';
import { Bold, Row, Text, WhiteNavButton } from '../widgets';
import { isStandalone } from './standalone';

const Area = styled(
  View,
  { borderTopWidth: 1 },
  (_, { layout, primitives: { colors, spacing } }) => ({
    paddingHorizontal: layout.screenPadding,
    paddingVertical: spacing.default,
    borderTopColor: colors.grey.lightest,
    backgroundColor: colors.grey.lightest,
  }),
);

const Finished = styled(Area, { alignItems: 'center' }, (_, { primitives }) => ({
  gap: primitives.spacing.smaller,
}));

const HeadingText = styled(Bold, {}, (_, { primitives }) => primitives.font.size.large);

const When = styled(Text, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.small,
}));

interface FinishAreaInputs {
  readonly diary: Diary;
  readonly onPressFinish: () => void;
}

/** Stands under every diary: the button that finishes it, later when that was. */
export function FinishArea({ diary, onPressFinish }: FinishAreaInputs) {
  if (!isFinishedDiary(diary)) {
    return (
      <Area>
        <WhiteNavButton
          fullwidth
          title={isStandalone() ? 'Finish diary' : 'Finish diary and share with clinic'}
          onPress={onPressFinish}
        />
      </Area>
    );
  }
  const when = formatDateTime(diary.whenFinished, StandardDateFormat.LongDateWithDay);
  return (
    <Finished>
      <Row gap="small">
        <HeadingText role="heading">All done</HeadingText>
        <IconTick width={20} height={20} fill="black" />
      </Row>
      <When>{`${isStandalone() ? 'Finished' : 'Finished and shared with your clinic'}\n${when}`}</When>
    </Finished>
  );
}
