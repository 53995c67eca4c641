import { boundClock } from '@ql/core/container';
import { formatDate } from '@ql/core/formatting';
import { todayBounds, type Administration } from '@ql/domain/medication';
import { random } from '@ql/platform/random';
import {
  activeEpisodeSelector,
  adhocDosesOfEpisodeSelector,
  episodesActions,
} from '@ql/state/episodes';
import { medicationActions } from '@ql/state/medication';
import { useEffect, useMemo } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { IconMedication } from '../drawings';
import { routing, type ScreenProps } from '../navigation';
import { styled } from '../theme';
import {
  BasicText,
  BoldText,
  createSectionListDataGroupedByDay,
  NoItemsText,
  SectionHeader,
  SectionListWithFade,
  WhiteNavButton,
} from '../widgets';
import { useEpisodesConfig } from './config';
import { DoseRow } from './dose-row';

const Head = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingVertical: spacing.default,
}));

/** The doses that may belong to the flare, and the way to record a new one. */
export function RelatedMedicationScreen({
  navigation,
  route,
}: ScreenProps<'Episodes_RelatedRecentMedication'>) {
  const dispatch = useDispatch();
  const { startedAt, related = [] } = useSelector(activeEpisodeSelector) ?? {};
  useEffect(() => {
    dispatch(medicationActions.loadUserMedication.request());
    // It was recorded since the episode began.
    const { latest } = todayBounds(boundClock());
    if (startedAt) {
      dispatch(medicationActions.loadAdministrations.request({ earliest: startedAt, latest }));
    }
  }, [dispatch, startedAt]);
  const doses = useSelector(adhocDosesOfEpisodeSelector);
  const sections = useMemo(
    () =>
      createSectionListDataGroupedByDay(doses, 'takenAt', (when) => `Taken ${formatDate(when)}`),
    [doses],
  );
  const config = useEpisodesConfig();
  if (!config) return null;
  const { singular } = config.term;
  const { goBack, push } = routing(navigation);

  function link({ id }: Administration) {
    dispatch(
      episodesActions.addRelated({
        id: random.uuid(),
        type: 'administration',
        linkType: 'optional',
        relatedId: id,
      }),
    );
    goBack();
  }

  return (
    <SectionListWithFade
      sections={sections}
      keyExtractor={({ id }) => id}
      contentContainerStyle={{ flexGrow: 1 }}
      renderSectionHeader={({ section }) => <SectionHeader title={section.title} />}
      renderItem={({ item: dose }) => {
        const isLinked = related.some(({ relatedId }) => relatedId === dose.id);
        return <DoseRow dose={dose} onLink={isLinked ? undefined : () => link(dose)} />;
      }}
      ListHeaderComponent={
        <Head>
          <BoldText>
            {`Please select any medication that you've taken specifically to manage your ${singular}.`}
          </BoldText>
          <BasicText>
            If you've already recorded your medication you can select it from the list. Alternately
            please record a new medication.
          </BasicText>
          <WhiteNavButton
            title={`Record new medication for ${singular}`}
            onPress={() =>
              push('Medication_Search', { ...route.params, isExclusivelyAdhocAdministration: true })
            }
          />
        </Head>
      }
      ListEmptyComponent={
        <NoItemsText Icon={IconMedication}>You have no recently taken medications.</NoItemsText>
      }
    />
  );
}
