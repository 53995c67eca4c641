import { helpCard } from '../information-cards/help-card';
import type { Help } from '../information-cards/registry';
import { InformationCardExampleText as Example } from '../widgets';
import examplePicture from './pictures/example.png';
import goalsPicture from './pictures/goals.png';
import progressPicture from './pictures/progress.png';
import remindersPicture from './pictures/reminders.png';

export const goalsHelpId = 'GoalsHelpCards';

const cards = [
  helpCard({
    title: 'Goals',
    heading: 'Goals',
    picture: goalsPicture,
    lead: 'Set personal goals to help you manage your condition.',
    paragraphs: [
      'Break a goal down into tasks and track your progress from day to day.',
      'Mark your tasks as completed one by one, and then the goal once you have achieved it.',
      'Please note that goals are not shared with your clinic.',
    ],
  }),
  helpCard({
    title: 'An example',
    heading: 'Setting up your goals',
    picture: examplePicture,
    lead: 'Spend a little time thinking about how best to set up your goals.',
    paragraphs: [
      <>
        {"The goal's title sums up what you want to achieve, for example "}
        <Example>{"'Read a new book'"}</Example>.
      </>,
      <>
        The things that you need to do to achieve it become tasks, for example{' '}
        <Example>{"'20 minutes daily reading time'"}</Example> or{' '}
        <Example>{"'Read the latest book reviews every week'"}</Example>.
      </>,
      "Tasks don't have to be daily or regular, and you can have as many as you need.",
    ],
  }),
  helpCard({
    title: 'View and record progress',
    heading: 'View and record progress',
    picture: progressPicture,
    lead: 'Tick or cross each task to record how you did, and leave a day empty when the task does not apply.',
    paragraphs: [
      "The 'completed' box marks a single task as completed.\nThe 'Mark goal as completed' button completes the whole goal.",
      'Tap the pencil button to amend the goal or to add tasks. You can delete a goal in the list of your goals.',
    ],
  }),
  helpCard({
    title: 'Notifications',
    heading: 'Reminders',
    picture: remindersPicture,
    lead: 'Keep track of your goals by setting reminders.',
    paragraphs: [
      'Reminders can be daily, weekly or off.',
      "They arrive even when the app isn't running, together with a card on the Today screen.",
      "Tap the 'Reminders' button to change them.",
    ],
  }),
];

export const goalsHelp: Help = {
  id: goalsHelpId,
  cardFactory: () => cards,
};
