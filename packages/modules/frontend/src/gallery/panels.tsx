import { LocalDateTime } from '@ql/core/dates';
import { useState } from 'react';
import { View } from 'react-native';

import { IconGoals, IconInfo, IconMedication, IconReminders, IconTick } from '../drawings';
import { brandColors, styled, useTheme } from '../theme';
import {
  ActivityCircle,
  ActivityDate,
  ActivityResultIcon,
  BasicText,
  ColumnLayout,
  ConfirmButton,
  ExpandableContainer,
  Introduction,
  NavButton,
  Overlapping,
  PanelHeader,
  ProgressBar,
  SectionTitle,
  Segments,
  SummaryPanel,
  Text,
  ThemedGridButton,
  TwoColumnItem,
} from '../widgets';
import { Example, Ground } from './section';

const nothing = () => {};

const Row = styled(View, {
  flexDirection: 'row',
  flexWrap: 'wrap',
  justifyContent: 'center',
  gap: 20,
});

const Centered = styled(BasicText, { textAlign: 'center', paddingHorizontal: 15 });

const AboutIcon = () => (
  <IconInfo width={20} height={20} fill="black" accessibilityLabel="About assessment" />
);

function SummaryPanels() {
  const { medication } = useTheme();
  return (
    <Example name="SummaryPanel">
      <Ground>
        <SummaryPanel
          title="Anxiety - at work"
          titleAlignment="Left"
          bodyContent={<Centered>Breathe slowly.</Centered>}
          marginPlacement="bottom"
        />
        <SummaryPanel
          title="Weight"
          bodyContent={<Centered>Record your weight as often as your clinic asks.</Centered>}
          secondaryButtonTitle="Record weight"
          secondaryButtonOnPress={nothing}
        />
        <SummaryPanel
          title="Bowel control"
          expandedContent={<Centered>Eleven questions about the last four weeks.</Centered>}
          CustomIconCollapsed={AboutIcon}
          CustomIconExpanded={AboutIcon}
          bodyContent={
            <Row>
              <ActivityResultIcon
                score="12"
                scoreContext="24"
                iconSize="Compact"
                title="a month ago"
              />
              <ActivityResultIcon score="8" scoreContext="24" iconSize="Default" title="latest" />
            </Row>
          }
          primaryButtonTitle="Set schedule"
          primaryButtonOnPress={nothing}
          primaryButtonIcon={IconReminders}
          secondaryButtonTitle="Start"
          secondaryButtonOnPress={nothing}
        />
        <SummaryPanel
          title="Paracetamol 500 mg effervescent tablets, sugar free, from the hospital's pharmacy"
          headingIcon={
            <IconMedication width={35} height={35} fill={medication.scheduleAccentColor} />
          }
          expandedContent={<Centered>Two tablets up to four times a day.</Centered>}
          primaryButtonTitle="Record unscheduled use"
          primaryButtonOnPress={nothing}
        />
      </Ground>
    </Example>
  );
}

const segments = [
  { key: 'daily', title: 'daily' },
  { key: 'weekly', title: 'weekly' },
] as const;

function Tabs() {
  const { grey, black } = useTheme().primitives.colors;
  const [selected, setSelected] = useState<(typeof segments)[number]['key']>('daily');
  return (
    <Example name="Segments">
      <Segments
        segments={segments}
        selected={selected}
        onSelect={setSelected}
        backgroundColor={grey.lightest}
        selectedColor={brandColors.deepBlue}
        titleColor={black}
      />
    </Example>
  );
}

function Progress() {
  const [done, setDone] = useState(1);
  return (
    <Example name="ProgressBar">
      <ProgressBar name="Done" current={done} total={4} />
      <ProgressBar name="Done" current={done} total={4} barHeight={4} squareEdges />
      <NavButton title="Do one more" onPress={() => setDone((done + 1) % 5)} />
    </Example>
  );
}

export function Panels() {
  const { rag } = useTheme();
  const date = LocalDateTime.parse('2024-03-05T14:07');
  return (
    <>
      <Example name="Introduction and SectionTitle">
        <Ground>
          <Introduction
            heading="Keep track of your goals by recording your progress towards them."
            paragraphs={['Setting up goals is simple.']}
            Icon={IconGoals}
            shouldStartExpanded
          >
            <ConfirmButton title="Find out more" onPress={() => {}} />
          </Introduction>
          <SectionTitle>Active goals</SectionTitle>
        </Ground>
      </Example>
      <SummaryPanels />
      <Example name="ExpandableContainer, that can be opened and that is always open">
        <ExpandableContainer
          headingContent={<Text>Attachments</Text>}
          bodyContent={<BasicText>Two photos</BasicText>}
        />
        <ExpandableContainer
          disabled
          headingContent={<BasicText>Keep a diary and share it with your clinic.</BasicText>}
          bodyContent={<BasicText>Diaries work in much the same way as a paper diary.</BasicText>}
        />
      </Example>
      <Example name="PanelHeader">
        <PanelHeader title="Clinic contact information" />
      </Example>
      <Example name="ActivityDate">
        <Row>
          <ActivityDate date={date} />
          <ActivityDate date={date} displayTime />
          <ActivityDate date={date} label="Fortnightly" />
        </Row>
      </Example>
      <Example name="ActivityResultIcon and ActivityCircle">
        <Row>
          <ActivityResultIcon
            score="7"
            iconSize="Compact"
            backgroundColor={rag.green}
            title="completeness"
          />
          <ActivityResultIcon
            score="72.4"
            scoreContext="kg"
            iconSize="Default"
            title="3 days ago"
          />
          <ActivityCircle iconSize="Default">
            <IconTick width={30} height={30} fill="white" />
          </ActivityCircle>
          <ActivityResultIcon score="12" scoreContext="40" iconSize="Large" />
        </Row>
      </Example>
      <Example name="Overlapping">
        <Overlapping behind={<IconMedication width={40} height={40} fill={rag.amber} />}>
          <IconTick width={20} height={20} fill="black" />
        </Overlapping>
      </Example>
      <Tabs />
      <Progress />
      <Example name="ColumnLayout">
        <Ground>
          <ColumnLayout>
            {['Goals', 'Diaries'].map((title) => (
              <TwoColumnItem key={title}>
                <ThemedGridButton title={title} />
              </TwoColumnItem>
            ))}
          </ColumnLayout>
        </Ground>
      </Example>
    </>
  );
}
