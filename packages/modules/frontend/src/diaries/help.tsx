import { IllegalStateError } from '@ql/core/errors';
import { orderedAvailableDiaryTypesSelector } from '@ql/state/diaries';

import { helpCard } from '../information-cards/help-card';
import type { Help } from '../information-cards/registry';
import { Bold } from '../widgets';
import diariesPicture from './pictures/diaries.png';
import entriesPicture from './pictures/entries.png';
import fatigueEntriesPicture from './pictures/fatigue-entries.png';
import finishingPicture from './pictures/finishing.png';
import printingPicture from './pictures/printing.png';
import startingPicture from './pictures/starting.png';
import { diaryLook } from './registry';
import { fatigueHourlyDiary } from './types';

export const diaryHelpId = 'DiaryHelpCards';

const introduction = [
  helpCard({
    title: 'Diaries',
    heading: 'Diaries',
    picture: diariesPicture,
    lead: 'Keep a diary and share it with your clinic when finished.',
    paragraphs: [
      'Diaries work in much the same way as a paper diary.',
      'Start a diary, make entries for the length of time specified by your clinician and, once finished, share it with them.',
      <Bold key="privacy">
        Your clinicians see a diary only once you have finished and shared it. While it is open you
        can add, amend or delete entries at any point.
      </Bold>,
    ],
  }),
  helpCard({
    title: 'Starting a diary',
    heading: 'Starting a diary',
    picture: startingPicture,
    lead: 'A diary must be started before you can add any entries.',
    paragraphs: [
      'The diaries for your condition are in the ‘Available diaries’ list. Tap ‘Start diary’ to start one.',
      'To return to it later, tap ‘Open diary’ in the ‘Open diaries’ list.',
    ],
  }),
];

const entries = helpCard({
  title: 'Making a diary entry',
  heading: 'Making diary entries',
  picture: entriesPicture,
  lead: 'Add entries as many times and as often as you need.',
  paragraphs: [
    'Open your diary and tap ‘Add entry’. Where a diary has more than one type of entry, tap the icon of the entry that you want to add.',
    'Fill in the entry and tap ‘Add entry’ to add it. To leave without adding it, tap the cross at the top of the screen.',
    'You can amend or delete entries with ‘Amend’ until you finish and share the diary.',
  ],
});

const fatigueEntries = helpCard({
  title: 'Amending a diary entry',
  heading: 'Fatigue diary entries',
  picture: fatigueEntriesPicture,
  lead: 'Show how active you were through the day by drawing across the grid.',
  paragraphs: [
    'Your entries are saved automatically. You can amend them in the same way until you finish and share the diary.',
  ],
});

const ending = [
  helpCard({
    title: 'Finishing and sharing your diary',
    heading: 'Finishing and sharing your diary',
    picture: finishingPicture,
    lead: 'Your diary is shared with your clinic only once you are happy that it is finished.',
    paragraphs: [
      'Check your diary first: it cannot be changed once it is shared.',
      'When you are ready, tap the ‘Finish diary and share with clinic’ button. Your diary is then finished, and your clinic can see it.',
      'You can find your finished diaries under ‘History’.',
    ],
  }),
  helpCard({
    title: 'Printing your diary',
    heading: 'Printing your diary',
    picture: printingPicture,
    lead: 'You can print your diaries at any time.',
    paragraphs: [
      'Open the diary and choose ‘Print diary’ from the ‘More’ menu at the top of the screen. The print screen shows your options, including saving the diary as a PDF file.',
      'To find your finished diaries, tap the history button.',
    ],
    buttonLabel: 'Get started',
  }),
];

export const diaryHelp: Help = {
  id: diaryHelpId,
  cardFactory(state) {
    const available = orderedAvailableDiaryTypesSelector(state);
    if (!available) {
      throw new IllegalStateError(
        'createDiariesIntroCards called while diary types available to the user were unknown',
      );
    }
    const hasStandardView = available.some((type) => !diaryLook(type).customUI);
    return [
      ...introduction,
      ...(hasStandardView ? [entries] : []),
      ...(available.includes(fatigueHourlyDiary.type) ? [fatigueEntries] : []),
      ...ending,
    ];
  },
};
