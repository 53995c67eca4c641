import {
  answerTo,
  type DateTimeQuestionResponseModel,
  type PlainTextQuestionResponseModel,
} from '@ql/domain/questions';
import type { TrackingDiaryEntryRevision } from '@ql/domain/tracking-diaries';
import { administeredByOptionsSelector, trackingEntryRecords } from '@ql/state/tracking-diaries';
import { device } from '@ql/platform/device';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import {
  DateTimeQuestionResponseView,
  PlainTextQuestionAsSelectWithOtherView,
  type AnswerViewProps,
} from '../../questions';
import { styled } from '../../theme';
import { Bold, CentredNote, Text, useAges, useReading } from '../../widgets';
import { injection, site, vial, volume } from './entry-types';
import { NoSiteIcon } from './site-drawings';

/** Whoever is signed in, unless somebody else is chosen. */
export function AdministeredByView(inputs: AnswerViewProps<PlainTextQuestionResponseModel>) {
  const names = useSelector(administeredByOptionsSelector);
  return (
    <PlainTextQuestionAsSelectWithOtherView
      {...inputs}
      options={names}
      initialResponse={names[0]}
      otherLabel="Someone else..."
    />
  );
}

export const inMillilitres = (value: number) => `${value}mL`;

const Heading = styled(Text, {}, (_, { diaries, textField, primitives: { spacing } }) => ({
  fontSize: textField.fontSize.fontSize,
  color: diaries.entryLabelColor,
  marginTop: spacing.large,
  marginBottom: spacing.default,
}));

const Tiles = styled(View, { flexDirection: 'row', flexWrap: 'wrap' }, (_, { primitives }) => ({
  gap: primitives.spacing.small,
}));

const Tile = styled(
  View,
  { flexGrow: 1, flexBasis: 0, alignItems: 'center' },
  (_, { primitives: { colors, corners, spacing } }) => ({
    minWidth: 90 * device.fontScale(),
    gap: spacing.smaller,
    paddingVertical: spacing.smaller,
    paddingHorizontal: spacing.smallest,
    borderRadius: corners.default,
    backgroundColor: colors.white,
  }),
);

const Strong = styled(
  Bold,
  { textAlign: 'center' },
  (_, { primitives }) => primitives.font.size.small,
);

const ICON = { width: 70, height: 70 };

function InjectionTile({ when, responses }: TrackingDiaryEntryRevision) {
  const ageOf = useAges();
  const place = answerTo(responses, site.question);
  const dose = answerTo(responses, volume.question);
  const { Icon = NoSiteIcon, description } = place ?? {};
  return (
    <Tile>
      <Icon {...ICON} />
      <Strong>{description}</Strong>
      <Strong>{ageOf(when)}</Strong>
      <CentredNote adjustsFontSizeToFit>
        {dose !== undefined && inMillilitres(dose)}
        {'\n'}
        {answerTo(responses, vial.question)?.description}
      </CentredNote>
    </Tile>
  );
}

/** When the injection was, above the sites that were used last. */
export function InjectionDateView(inputs: AnswerViewProps<DateTimeQuestionResponseModel>) {
  const isReading = useReading(trackingEntryRecords);
  const entries = useSelector(trackingEntryRecords.listIn);
  const latest = entries
    .filter(({ type }) => type === injection)
    .slice(-3)
    .toReversed();
  return (
    <>
      <DateTimeQuestionResponseView {...inputs} />
      {latest.length > 0 && (
        <>
          <Heading>Last three injection sites</Heading>
          <Tiles>
            {latest.map(({ id, revisions: [revision] }) => (
              <InjectionTile key={id} {...revision} />
            ))}
            {Array.from({ length: isReading ? 0 : 3 - latest.length }, (_, place) => (
              <Tile key={place}>
                <NoSiteIcon {...ICON} />
                <CentredNote>n/a</CentredNote>
              </Tile>
            ))}
          </Tiles>
        </>
      )}
    </>
  );
}
