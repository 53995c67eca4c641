import { formatDate } from '@ql/core/formatting';
import { describeDay, lastDay, type Diary, type DiaryType } from '@ql/domain/diaries';
import {
  diariesActions,
  orderedActiveDiariesSelector,
  startableDiaryTypesSelector,
} from '@ql/state/diaries';
import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';

import { IconDiaries } from '../drawings';
import { useHelp } from '../information-cards/use-help';
import { routing } from '../navigation';
import { styled } from '../theme';
import {
  ConfirmButton,
  CriticalButton,
  Introduction,
  listOptions,
  NoItemsText,
  ScrollViewWithFade,
  SectionTitle,
  Stack,
  SummaryPanel,
  Text,
  ThemedStyledText,
  useToday,
  WhiteNavButton,
} from '../widgets';
import { isDeletionConfirmed } from './delete-diary';
import { diaryHelpId } from './help';
import { diaryLook } from './registry';

export const diaryListOptions = listOptions({
  title: 'Diaries',
  module: 'diaries',
  history: 'Diaries_ViewHistory',
});

const Description = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
  paddingHorizontal: primitives.spacing.default,
}));

const Progress = styled(ThemedStyledText, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
  paddingHorizontal: primitives.spacing.default,
}));

function OpenDiary({ diary }: { readonly diary: Diary }) {
  const { id, type, whenStarts } = diary;
  const dispatch = useDispatch();
  const { push } = routing(useNavigation());
  const today = lastDay(diary, useToday());
  const remove = async () => {
    if (await isDeletionConfirmed()) dispatch(diariesActions.abandonDiary.request(diary));
  };
  return (
    <SummaryPanel
      title={type.name}
      bodyContent={
        <Progress>
          {`<b>${describeDay(diary, today)}</b>, started <b>${formatDate(whenStarts, 'MMMM dd, yyyy')}</b>`}
        </Progress>
      }
      expandedContent={
        <Stack>
          <Description>{diaryLook(type).description}</Description>
          <CriticalButton title="Delete diary" onPress={() => void remove()} />
        </Stack>
      }
      secondaryButtonTitle="Open diary"
      secondaryButtonOnPress={() => push('Diaries_ViewDiary', { id })}
    />
  );
}

function AvailableDiary({ type }: { readonly type: DiaryType }) {
  const { push } = routing(useNavigation());
  return (
    <SummaryPanel
      title={type.name}
      bodyContent={<Description>{diaryLook(type).description}</Description>}
      primaryButtonTitle="Start diary"
      primaryButtonOnPress={() =>
        push('Diaries_SetTargetDuration', {
          diaryTypeKey: type.key,
          startNavigationActionType: 'NAVIGATE',
        })
      }
    />
  );
}

const introduction = [
  'Diaries work in much the same way as a paper diary.',
  'Start a diary, make entries for the length of time specified by your clinician and, once finished, share with your clinic.',
  'For more information, including some examples and tips, tap ‘Find out more’.',
];

/** The diaries that the patient keeps, and those to begin. */
export function DiaryListScreen() {
  const [hasFoundOutMore, findOutMore] = useHelp(diaryHelpId);
  const open = useSelector(orderedActiveDiariesSelector);
  const available = useSelector(startableDiaryTypesSelector);
  if (!open || !available) return null;

  const isFirst = open.length === 0;
  const startsExpanded = isFirst && !hasFoundOutMore;
  const HelpButton = startsExpanded ? ConfirmButton : WhiteNavButton;
  return (
    <ScrollViewWithFade contentContainerStyle={{ flexGrow: 1, paddingBottom: 20 }}>
      <Introduction
        heading="Keep a diary and share it with your clinic when finished."
        paragraphs={introduction}
        Icon={isFirst ? IconDiaries : undefined}
        shouldStartExpanded={startsExpanded}
      >
        <HelpButton title="Find out more" onPress={findOutMore} />
      </Introduction>
      {open.length > 0 && <SectionTitle>Open diaries</SectionTitle>}
      {open.map((diary) => (
        <OpenDiary key={diary.id} diary={diary} />
      ))}
      {available.length > 0 && <SectionTitle>Available diaries</SectionTitle>}
      {available.map((type) => (
        <AvailableDiary key={type.key} type={type} />
      ))}
      {isFirst && available.length === 0 && (
        <NoItemsText>You do not have any available diaries.</NoItemsText>
      )}
    </ScrollViewWithFade>
  );
}
