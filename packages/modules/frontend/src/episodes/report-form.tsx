import { boundClock } from '@ql/core/container';
import { LocalDateTime, type LocalDate } from '@ql/core/dates';
import { formatTime, startCase } from '@ql/core/formatting';
import type { Episode } from '@ql/domain/episodes';
import { alert } from '@ql/platform/dialogs';
import type { EpisodeReport, EpisodesConfig } from '@ql/state/episodes';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { isWithin, longDate, MomentSelect } from '../questions';
import { styled } from '../theme';
import {
  AboveKeyboard,
  BasicText,
  ContentSubHeader,
  CriticalButton,
  defaultLayoutAnimation,
  ScrollViewWithFade,
  TextField,
  useToday,
} from '../widgets';
import { Activity, isProvided, type ActivityInputs } from './activity';

const Page = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  gap: spacing.large,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: spacing.default,
}));

interface SectionInputs {
  readonly title: string;
  readonly body: string;
  readonly children: ReactNode;
}

const Section = ({ title, body, children }: SectionInputs) => (
  <View>
    <ContentSubHeader role="heading">{title}</ContentSubHeader>
    <BasicText>{body}</BasicText>
    {children}
  </View>
);

function describeStart(start: LocalDateTime, today: LocalDate): string {
  const date = start.toLocalDate();
  const time = formatTime(start, 'HH:mm');
  if (date.equals(today)) return `today at ${time}`;
  if (date.equals(today.minusDays(1))) return `yesterday at ${time}`;
  return `${longDate(date)} at ${time}`;
}

interface ReportFormInputs extends Pick<ActivityInputs, 'records' | 'onSelectMedication'> {
  readonly config: EpisodesConfig;
  readonly report: EpisodeReport;
  readonly onChange: (changed: Partial<EpisodeReport>) => void;
  readonly onFinish: (episode: Episode) => Promise<void>;
}

/** When it began, what the clinic asks for, and whatever else the patient wants to say. */
export function ReportForm({
  config: { term, sections, requirements, optionals },
  report,
  records,
  onChange,
  onSelectMedication,
  onFinish,
}: ReportFormInputs) {
  const { singular } = term;
  const { startedAt, additionalInformation = '' } = report;
  const start = startedAt?.toLocalDateTime();
  const today = useToday();
  const limits = () => [undefined, LocalDateTime.now(boundClock())] as const;

  function finish() {
    if (startedAt && requirements.every((required) => isProvided(required, records))) {
      return onFinish({ ...report, startedAt });
    }
    const message = 'Please provide information for all of the required items.';
    return alert('Incomplete', message, [{ title: 'Ok', style: 'cancel' }]);
  }

  const groups = [
    { ...sections.requirements, activities: requirements },
    { ...sections.optionals, activities: optionals },
  ].filter(({ activities }) => activities.length > 0);

  return (
    <AboveKeyboard>
      <ScrollViewWithFade keyboardShouldPersistTaps="handled">
        <Page>
          <MomentSelect
            mode="datetime"
            title={
              start
                ? `${startCase(singular)} started ${describeStart(start, today)}`
                : `Select when ${singular} started...`
            }
            date={start}
            limits={limits}
            onSelect={(moment) => {
              if (!isWithin(limits(), moment)) return;
              defaultLayoutAnimation();
              onChange({ startedAt: moment.atZone(boundClock().zone()) });
            }}
            style={{ marginBottom: 0 }}
          />
          {start && (
            <>
              {groups.map(({ activities, ...texts }) => (
                <Section key={texts.title} {...texts}>
                  {activities.map((activity) => (
                    <Activity
                      key={activity.identifier}
                      activity={activity}
                      records={records}
                      onSelectMedication={onSelectMedication}
                    />
                  ))}
                </Section>
              ))}
              <Section
                title="Additional information"
                body={`Please provide any additional information that you believe may be significant to your ${singular}:`}
              >
                <TextField
                  multiline
                  submitBehavior="blurAndSubmit"
                  placeholder="Additional information..."
                  value={additionalInformation}
                  onChangeText={(text) => onChange({ additionalInformation: text })}
                  style={{ minHeight: 100 }}
                />
              </Section>
            </>
          )}
          <CriticalButton title={`Report ${singular}`} onPress={() => void finish()} />
        </Page>
      </ScrollViewWithFade>
    </AboveKeyboard>
  );
}
