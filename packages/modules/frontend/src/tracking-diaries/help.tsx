import type { User } from '@ql/domain/people';
import { UndefinedUserError } from '@ql/domain/sign-in';
import { userSelector } from '@ql/state/user';

import { helpCard } from '../information-cards/help-card';
import type { Help } from '../information-cards/registry';
import { Bold } from '../widgets';
import addingPicture from './pictures/adding-entries.png';
import amendingPicture from './pictures/amending-entries.png';
import planPicture from './pictures/changing-plan.png';
import diaryPicture from './pictures/diary.png';
import sharingPicture from './pictures/sharing.png';
import startingPicture from './pictures/starting.png';
import waitingPicture from './pictures/waiting.png';

export const trackingDiaryHelpId = 'DiariesHelpCards';

const introduction = helpCard({
  title: 'Injection diary',
  heading: 'Injection diary',
  picture: diaryPicture,
  lead: 'Keep an injection diary and share it with others as you go.',
  paragraphs: [
    'The injection diary works much like a paper diary, with entries for injections and appointments.',
    'Only those you invite can see the information.',
  ],
});

function starting({ isPrimary, isCarer }: User) {
  const card = { title: 'Starting a diary', heading: 'Starting a diary' };
  if (!isPrimary) {
    return helpCard({
      ...card,
      picture: waitingPicture,
      lead: 'The Primary Carer must have started the diary before any entries can be added.',
      paragraphs: ['Tap the ‘Refresh’ button to check whether the diary has been started yet.'],
    });
  }
  const whose = isCarer ? 'the patient’s' : 'your';
  return helpCard({
    ...card,
    picture: startingPicture,
    lead: `You must start ${whose} diary before any entries can be added.`,
    paragraphs: [
      'Tap the ‘Start diary’ button to get started.',
      `Then set a schedule for ${whose} injection plan.`,
      'You can update the plan at any time.',
    ],
  });
}

const adding = helpCard({
  title: 'Adding entries',
  heading: 'Adding entries',
  picture: addingPicture,
  lead: 'Add entries to keep the injection diary up to date.',
  paragraphs: [
    'Tap one of the ‘Injection’, ‘Missed’, ‘Note’ or ‘Appointment’ buttons and complete the entry form.',
    'The entry is added to the calendar and shared with any other diary users.',
  ],
});

const amending = ({ isCarer }: User) =>
  helpCard({
    title: 'Amending entries',
    heading: 'Amending entries',
    picture: amendingPicture,
    lead: `You can amend ${isCarer ? 'the patient’s' : 'your'} diary entries at any time.`,
    paragraphs: [
      'Tap the day of the entry on the calendar, then ‘Amend’, to change its details.',
      'Changes are shared with any other diary users.',
    ],
  });

const forPrimary = [
  helpCard({
    title: 'Changing a plan',
    heading: 'Changing a plan',
    picture: planPicture,
    lead: 'You can update the injection plan at any time.',
    paragraphs: [
      'Tap the ‘Injection plan’ button and adjust the plan as required.',
      'The change is shown on the calendar and shared with any other diary users.',
    ],
  }),
  helpCard({
    title: 'Sharing the diary with patients and carers',
    heading: 'Sharing the diary with patients and carers',
    picture: sharingPicture,
    lead: 'The injection diary can be shared between patients and carers.',
    paragraphs: [
      <>
        To invite or manage other users go to{' '}
        <Bold>{'Today > My account > Patient and carers'}</Bold>.
      </>,
    ],
  }),
];

/** Only who may change the plan is told how. */
export const trackingDiaryHelp: Help = {
  id: trackingDiaryHelpId,
  cardFactory(state) {
    const user = userSelector(state);
    if (!user) throw new UndefinedUserError('User must be defined to display intro cards');
    const cards = [introduction, starting(user), adding, amending(user)];
    return user.isPrimary ? [...cards, ...forPrimary] : cards;
  },
};
