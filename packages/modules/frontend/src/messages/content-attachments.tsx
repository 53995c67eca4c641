import { locationToURL } from '@ql/domain/content';
import type { BasicExercisePlanAttachment, ReadingListAttachment } from '@ql/domain/messages';
import { View } from 'react-native';

import { ContentSummaryItem } from '../content/summary-item';
import { ClinicianInstructions } from '../patient-plan/clinician-instructions';
import { styled } from '../theme';
import { PanelHeader } from '../widgets';

/** What the clinic recommends to read. */
export const ReadingListView = ({ content }: Pick<ReadingListAttachment, 'content'>) => (
  <View>
    <PanelHeader title="Articles" />
    {content.map(({ location, fullTitle }) => (
      <ContentSummaryItem
        key={locationToURL(location)}
        location={location}
        fallbackTitle={fullTitle}
        bookmarkContext="messages-reading-list"
        displayPackageNameIfNecessary
      />
    ))}
  </View>
);

const ExerciseContainer = styled(View, {}, (_, { primitives }) => ({
  backgroundColor: primitives.colors.white,
}));

const InstructionsHeader = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingTop: spacing.default,
  paddingBottom: spacing.small,
}));

/** Exercises, each with what the clinician says about it. */
export const BEPAttachmentView = ({
  exercises,
}: Pick<BasicExercisePlanAttachment, 'exercises'>) => (
  <View>
    <PanelHeader title="Exercises" />
    {exercises.map(({ instructions, contentIdentity: { location, fullTitle } }) => (
      <ExerciseContainer key={locationToURL(location)}>
        {!!instructions && (
          <InstructionsHeader>
            <ClinicianInstructions instructions={instructions} />
          </InstructionsHeader>
        )}
        <ContentSummaryItem
          location={location}
          fallbackTitle={fullTitle}
          bookmarkContext="messages-basic-exercise-plan"
          displayPackageNameIfNecessary
        />
      </ExerciseContainer>
    ))}
  </View>
);
