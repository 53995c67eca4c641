import { answerTo } from '@ql/domain/questions';
import type { TrackingDiaryEntryRevision } from '@ql/domain/tracking-diaries';
import type { RootState } from '@ql/state/store';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { AddToCalendarButton, WhiteNavButton } from '../../widgets';
import { appointmentDetails, appointmentLocation, appointmentTitle, site } from './entry-types';

interface PartInputs {
  readonly revision: TrackingDiaryEntryRevision;
}

export function SitePicture({ revision }: PartInputs) {
  const Icon = answerTo(revision.responses, site.question)?.Icon;
  return <View style={{ alignItems: 'center' }}>{Icon && <Icon width={140} height={140} />}</View>;
}

export function CalendarButton({ revision: { responses, when } }: PartInputs) {
  const appName = useSelector(({ appInfo }: RootState) => appInfo.name ?? '');
  const details = answerTo(responses, appointmentDetails.question);
  const disclaimer = `This appointment was exported from the ${appName} app. If your appointment changes you need to update it in both places.`;
  return (
    <AddToCalendarButton
      appointmentOriginator="trackingDiary"
      name={answerTo(responses, appointmentTitle.question) ?? 'Appointment'}
      when={when}
      location={answerTo(responses, appointmentLocation.question)}
      details={details ? `${details}\n --- \n${disclaimer}` : disclaimer}
      buttonType={WhiteNavButton}
    />
  );
}
