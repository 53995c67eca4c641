import {
  activeSymptomTrackersSelector,
  inactiveSymptomTrackersSelector,
  symptomTrackerRecords,
} from '@ql/state/symptom-trackers';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconCBTSymptoms } from '../drawings';
import { useHelp } from '../information-cards/use-help';
import { routing, type ScreenProps } from '../navigation';
import { styled } from '../theme';
import {
  ConfirmButton,
  Introduction,
  SectionListWithFade,
  SectionTitle,
  useReading,
  WhiteNavButton,
} from '../widgets';
import { symptomTrackerHelpId } from './help';
import { TrackerPanel } from './tracker-panel';

const introduction = [
  'Setting up symptom trackers is simple.',
  'Enter a symptom, situation and any notes that you might find helpful.',
  'Once set up, you can track the intensity of your symptoms as and when you experience them.',
  'You can stop and start symptom trackers at any time.',
  'For more information, including some examples and tips, tap ‘Find out more’ ',
];

const Buttons = styled(View, {}, (_, { layout, primitives }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingBottom: primitives.spacing.default,
}));

/** The symptoms that the patient follows. Without any, it leads from what they are for to the first one. */
export function SymptomTrackerListScreen({
  navigation,
}: ScreenProps<'MentalDuradu_SymptomTrackerList'>) {
  const [hasFoundOutMore, findOutMore] = useHelp(symptomTrackerHelpId);
  useReading(symptomTrackerRecords);
  const active = useSelector(activeSymptomTrackersSelector);
  const stopped = useSelector(inactiveSymptomTrackersSelector);
  const sections = [
    { title: 'Currently tracking', data: active },
    { title: 'Previously tracked', data: stopped },
  ].filter(({ data }) => data.length > 0);

  const { push } = routing(navigation);
  const isEmpty = sections.length === 0;
  const HelpButton = isEmpty && hasFoundOutMore ? WhiteNavButton : ConfirmButton;
  const isAddingNext = isEmpty ? hasFoundOutMore : active.length === 0;
  const AddButton = isAddingNext ? ConfirmButton : WhiteNavButton;
  const addButton = (
    <Buttons>
      <AddButton
        title={isEmpty ? 'Track a symptom' : 'Add symptom'}
        onPress={() => push('MentalDuradu_StartSymptomTracker')}
      />
    </Buttons>
  );

  return (
    <SectionListWithFade
      sections={sections}
      keyExtractor={({ id }) => id}
      stickySectionHeadersEnabled={false}
      contentContainerStyle={{ flexGrow: 1 }}
      ListHeaderComponentStyle={isEmpty && { flexGrow: 1 }}
      renderSectionHeader={({ section }) => <SectionTitle>{section.title}</SectionTitle>}
      renderItem={({ item }) => <TrackerPanel tracker={item} />}
      ListFooterComponent={<View style={{ height: 30 }} />}
      ListHeaderComponent={
        <>
          <Introduction
            heading="Keep track of your symptoms and share them with your clinic."
            paragraphs={introduction}
            Icon={isEmpty ? IconCBTSymptoms : undefined}
            disabled={isEmpty}
          >
            <HelpButton title="Find out more" onPress={findOutMore} />
          </Introduction>
          {addButton}
        </>
      }
    />
  );
}
