import { helpCard } from '../information-cards/help-card';
import type { Help } from '../information-cards/registry';
import { InformationCardExampleText as Example } from '../widgets';
import recordingPicture from './pictures/recording.png';
import settingUpPicture from './pictures/setting-up.png';
import stoppingPicture from './pictures/stopping.png';
import trackingPicture from './pictures/tracking.png';

export const symptomTrackerHelpId = 'SymptomTrackerIntroCards';

const cards = [
  helpCard({
    title: 'Symptoms tracking',
    heading: 'Symptom tracking',
    picture: trackingPicture,
    lead: 'Track your symptoms and share them with your clinic.',
    paragraphs: [
      'Symptom trackers record how you experience symptoms over time. They help you and your clinic to understand your progress.',
      'You can view your records as a scrolling list or plotted on a graph.',
    ],
  }),
  helpCard({
    title: 'Setting up your symptom trackers',
    heading: 'Setting up your symptom trackers',
    picture: settingUpPicture,
    paragraphs: [
      <>
        The ‘Symptom’ is typically a word for an emotion or a physical sensation, for example{' '}
        <Example>{"'Anxiety'"}</Example> or <Example>{"'Trembling'"}</Example>.
      </>,
      <>
        The ‘Situation’ is a few words on what triggers the symptom, for example{' '}
        <Example>{"'Taking medication'"}</Example> or <Example>{"'In public'"}</Example>.
      </>,
      'Anything helpful, such as instructions, can go into ‘More detail’. You will see it whenever you record the symptom.',
      'You can set up as many symptom trackers as you need.',
    ],
  }),
  helpCard({
    title: 'Recording your observations',
    heading: 'Recording your symptoms',
    picture: recordingPicture,
    lead: 'Tap ‘Record’ on any symptom tracker to record a symptom.',
    paragraphs: [
      'You will see the symptom, the situation and any instructions or details.',
      'Adjust the sliding scale to how intense the symptom feels.',
      'Tap ‘Done’ and the tracker is updated.',
    ],
  }),
  helpCard({
    title: 'Stopping and starting symptom trackers',
    heading: 'Stopping and re-tracking symptoms',
    picture: stoppingPicture,
    lead: 'Stop tracking a symptom when you no longer need to, and track earlier symptoms again.',
    paragraphs: [
      'Tap ‘Stop tracking’ to stop tracking a symptom.',
      'Tap ‘Track again’ on a previously tracked symptom to track it again.',
    ],
    buttonLabel: 'Get started',
  }),
];

export const symptomTrackerHelp: Help = {
  id: symptomTrackerHelpId,
  cardFactory: () => cards,
};
