import { IconClose } from '../drawings';
import { helpCard } from '../information-cards/help-card';
import type { Help } from '../information-cards/registry';
import { Bold } from '../widgets';
import finishingPicture from './pictures/finishing.png';
import followingPicture from './pictures/following.png';
import programmesPicture from './pictures/programmes.png';
import skippingPicture from './pictures/skipping.png';
import waitingPicture from './pictures/waiting.png';

export const programmesHelpId = 'ProgrammesHelpCards';

const cards = [
  helpCard({
    title: 'Programmes',
    heading: 'Programmes',
    picture: programmesPicture,
    lead: 'Programmes are designed by healthcare specialists. Their structure helps you to improve or assess your condition.',
    paragraphs: [
      'Tasks and activities are grouped, so that you can go through them at your own pace.',
      'Your progress is shared with your clinic.',
    ],
  }),
  helpCard({
    title: 'Following a programme',
    heading: 'Following a programme',
    picture: followingPicture,
    lead: 'Your current task is shown on the Today screen when it is time to do it.',
    paragraphs: [
      'Tasks are marked complete as you progress through the programme.',
      <>
        To stop a task before you have finished it, tap{' '}
        <IconClose width={18} height={18} fill="black" accessibilityLabel="the close icon" /> in the
        top right.
      </>,
      <>
        Feel free to explore the available programmes. To leave one, tap{' '}
        <Bold>‘Abandon programme’</Bold> in the ‘More’ menu at the top of the screen.
      </>,
    ],
  }),
  helpCard({
    title: 'Skipping tasks',
    heading: 'Skipping a task',
    picture: skippingPicture,
    lead: 'Some tasks may be optional.',
    paragraphs: [
      'Tap ‘skip’ on an optional task, and the programme moves on to the next one.',
      'You can come back to a skipped task at any point. Skipping does not stop you from completing the programme.',
    ],
  }),
  helpCard({
    title: 'Blocked and locked parts of the programme ',
    heading: 'Taking your time',
    picture: waitingPicture,
    lead: 'To help you pace yourself, some parts of a programme start only after a certain time.',
    paragraphs: [
      'You will see how long it is until the next part can begin.',
      'Use that time to absorb the previous section and to complete the activities that you were asked to do.',
      <>
        Once a part becomes available, a card is shown on the <Bold>‘Today’</Bold> screen.
      </>,
      'Future parts may be unavailable where a programme has pacing controls.',
    ],
  }),
  helpCard({
    title: 'Finishing a programme',
    heading: 'Finishing a programme',
    picture: finishingPicture,
    lead: 'The programme is finished once you have completed all of its tasks.',
    paragraphs: [
      'Your clinic sees when you finished it.',
      'You can restart the programme at any time.',
    ],
  }),
];

export const programmesHelp: Help = {
  id: programmesHelpId,
  cardFactory: () => cards,
};
