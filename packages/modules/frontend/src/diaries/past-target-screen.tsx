import { dayNumber, lastDay } from '@ql/domain/diaries';
import { activeDiariesSelector } from '@ql/state/diaries';
import { View } from 'react-native';

import { routing, type ScreenProps } from '../navigation';
import { styled } from '../theme';
import {
  Bold,
  ConfirmButton,
  ModalSafeAreaSpacer,
  ScrollViewWithFade,
  ThemedStyledText,
  useRecord,
  useToday,
} from '../widgets';
import { isStandalone } from './standalone';

const Page = styled(
  View,
  { flexGrow: 1, justifyContent: 'space-between' },
  (_, { primitives: { spacing } }) => ({ gap: spacing.large, padding: spacing.default }),
);

const Title = styled(Bold, { textAlign: 'center' }, (_, { diaries, primitives }) => ({
  ...primitives.font.size.largest,
  color: diaries.exceededDurationPrompt.titleColour,
  marginBottom: primitives.spacing.larger,
}));

const Paragraph = styled(ThemedStyledText, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  color: text.defaultColor,
  marginBottom: primitives.spacing.default,
}));

/** Reminds the patient to finish a diary whose time is over. */
export function PastTargetScreen({
  navigation,
  route,
}: ScreenProps<'Diaries_ExceededTargetDuration'>) {
  const { diaryTypeKey } = route.params;
  const today = useToday();
  const diary = useRecord(
    (state) => activeDiariesSelector(state)?.get(diaryTypeKey),
    `No active diaries found for diary with key: ${diaryTypeKey}`,
  );
  if (!diary?.targetDuration) return null;
  const day = dayNumber(diary, lastDay(diary, today));
  const [sharing, purpose] = isStandalone()
    ? ['', 'when you are ready']
    : [' and share', 'to share it'];
  return (
    <ScrollViewWithFade contentContainerStyle={{ flexGrow: 1 }}>
      <Page>
        <View>
          <Title role="heading">{`It's time to finish${sharing} your diary`}</Title>
          <Paragraph>
            {`It's <b>day ${day}</b> of your <b>${diary.targetDuration.days()}-day</b> ${diary.type.name.toLowerCase()}.`}
          </Paragraph>
          <Paragraph>{`<b>Press the finish button in the diary ${purpose}.</b>`}</Paragraph>
          <Paragraph>
            {
              "If you want some more time, you can ignore this message and you'll be reminded again tomorrow. Or you can change your diary duration from the 'More' menu"
            }
          </Paragraph>
        </View>
        <ConfirmButton title="I understand" onPress={() => routing(navigation).goBack()} />
      </Page>
      <ModalSafeAreaSpacer />
    </ScrollViewWithFade>
  );
}
