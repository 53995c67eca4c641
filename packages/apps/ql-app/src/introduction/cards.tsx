import { toCommaSeperatedString } from '@ql/core/formatting';
import type { MessagingProductOption, ProductOptions } from '@ql/domain/products';
import { Bold } from '@ql/frontend/widgets';

import endPicture from '../../pictures/introduction/app_intro_end.png';
import libraryPicture from '../../pictures/introduction/app_intro_library.png';
import messagesPicture from '../../pictures/introduction/app_intro_messages.png';
import healthPicture from '../../pictures/introduction/app_intro_myhealth.png';
import startPicture from '../../pictures/introduction/app_intro_start.png';
import todayPicture from '../../pictures/introduction/app_intro_today.png';
import { card, clinicians, finalCard, patients, youAreConnected } from './card';

export const todayParagraphs = [
  'The Today screen organises your day in one place.',
  <>
    <Bold>Cards</Bold> tell you what needs doing. Swipe through them to see what is next.
  </>,
  <>
    <Bold>Quick-links</Bold> keep the features that you use most at hand.
  </>,
];

export const libraryParagraphs = (isCarer: boolean) => [
  <>
    Our library is created by experts and reviewed by {patients} and {clinicians}.
  </>,
  isCarer
    ? "Understand the patient's condition and how it is treated and managed, with tips on looking after them."
    : 'Understand your condition and how it is treated and managed, with tips on looking after yourself.',
  'Links lead you to further resources and support.',
  'Read it at your own pace.',
];

export const synopsisCard = (isSelfManaging: boolean) =>
  card({
    title: 'App Synopsis',
    heading: 'Connected care',
    picture: startPicture,
    paragraphs: [
      'This app helps you to understand and track your condition better.',
      'It lets your clinicians monitor you remotely, and gives them more data for their decisions about your treatment.',
      ...(isSelfManaging
        ? [
            'As a self-managing patient, your progress may not be actively monitored at this stage, but it is available to your clinician if required.',
          ]
        : []),
    ],
  });

export const todayCard = () =>
  card({
    title: 'Today',
    heading: 'Today',
    picture: todayPicture,
    paragraphs: todayParagraphs,
  });

/** The phrases whose feature the patient has. */
const phrases = (rows: readonly (readonly [boolean, string])[]) =>
  toCommaSeperatedString(rows.flatMap(([isOffered, phrase]) => (isOffered ? phrase : [])));

export function healthCard(options: ProductOptions) {
  const records = phrases([
    [options.assessments.length > 0, 'completed questionnaires'],
    [options.diaries.length + options.trackingDiaries.length > 0, 'diary entries'],
    [options.medication, 'tracked medication'],
  ]);
  const activities = phrases([
    [options.goals, 'set goals'],
    [options.programmes.length > 0, 'follow programmes'],
    [options.mentalDuradu.cbtSymptomTrackers, 'track your symptoms'],
  ]);
  return card({
    title: 'My Duradu',
    heading: 'My health',
    picture: healthPicture,
    paragraphs: [
      `This is where you record what your clinicians need to see${records && `, such as ${records}`}.`,
      `It is also where you see how you are doing.${activities && ` For example, you can ${activities}.`}`,
      <>
        It is for {patients} and {clinicians}.
      </>,
    ],
  });
}

export const libraryCard = (isCarer: boolean) =>
  card({
    title: 'Library',
    heading: 'Library',
    picture: libraryPicture,
    paragraphs: libraryParagraphs(isCarer),
  });

const answers: Readonly<Record<MessagingProductOption, readonly string[]>> = {
  Disabled: [],
  UnidirectionalClinicToPatientOnly: [],
  Bidirectional: ['You can send messages back from within the app.'],
  BidirectionalAllowingPatientFileAttachmentUploads: [
    'You can send messages with file attachments back from within the app.',
  ],
};

export const messagesCard = (messaging: MessagingProductOption) =>
  card({
    title: 'Messages',
    heading: '...and messages',
    picture: messagesPicture,
    paragraphs: [
      'Your clinician may get in touch through the app with information or recommended reading.',
      ...answers[messaging],
    ],
  });

const connectedCard = (...paragraphs: Parameters<typeof finalCard>[0]['paragraphs']) =>
  finalCard({
    title: 'You are connected',
    heading: youAreConnected,
    picture: endPicture,
    paragraphs,
  });

export const lastCard = () =>
  connectedCard(
    'Get started by setting up schedules for things that you have been advised to do regularly, like completing questionnaires about your condition.',
  );

export const longCovidAssessmentLastCard = () =>
  connectedCard(
    <>
      Begin by starting the programme named <Bold>'Your assessment'</Bold>. This helps your clinic
      to understand better how your condition affects you.
    </>,
  );

export const injectionSynopsisCard = (isCarer: boolean) =>
  card({
    title: 'App Synopsis',
    heading: 'Shared care',
    picture: startPicture,
    paragraphs: [
      `This app helps you to manage and track ${isCarer ? 'the injections of the patients you care for' : 'your injections'}.`,
      'You and others can keep track of the injection schedule, and of any notes, remotely.',
      ...(isCarer
        ? [
            <>
              You can invite or manage other users here:{'\n'}
              <Bold>{'Today > My account > Patient and carers'}</Bold>
            </>,
          ]
        : []),
    ],
  });

export const injectionDiaryCard = (isCarer: boolean) =>
  card({
    title: 'My Duradu',
    heading: 'Diary',
    picture: healthPicture,
    paragraphs: [
      `This is where you set up ${isCarer ? "the patient's" : 'your'} injection plan, record missed and taken injections, and add appointments and notes.`,
      'It is also where you see what other carers have done.',
      'It is for you and for them.',
    ],
  });

export const injectionLastCard = () =>
  connectedCard(
    'Get started by setting up the injection plan in the diary, and any appointments that go with it.',
  );
