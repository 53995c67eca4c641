import type { Message, Person } from '../patients/types';

const kim: Person = { personId: 'staff-1', name: 'Kim Barnes' };
const imran: Person = { personId: 'staff-2', name: 'Imran Qureshi' };

export const messagesTo = (carer: Person): Message[] => [
  {
    id: 'msg-1',
    sender: { staffMember: kim },
    whenSent: '2025-02-03T09:10:00Z',
    whenFirstOpened: '2025-02-03T18:42:00Z',
    subject: 'Welcome',
    body: 'Hello Alex,\n\nI am your specialist nurse. You can write to me here whenever something is on your mind. I read messages every working day.\n\nBest wishes\nKim',
    attachments: [
      {
        type: 'READING-LIST',
        content: [
          {
            id: 'article-welcome',
            packageId: 'sample-library',
            title: 'Welcome',
            subtitle: 'Start here',
          },
          { id: 'article-sleep', packageId: 'sample-library', title: 'Sleeping better' },
          {
            id: 'article-links',
            packageId: 'sample-library',
            title: 'Links, pictures and films',
          },
        ],
      },
    ],
  },
  {
    id: 'msg-2',
    sender: { carer },
    whenSent: '2025-02-10T17:30:00Z',
    whenFirstOpened: '2025-02-11T08:15:00Z',
    subject: 'Parking at the clinic',
    body: 'Is there somewhere close to the entrance where I can drop Alex off?',
  },
  {
    id: 'msg-3',
    sender: { staffMember: imran },
    whenSent: '2025-02-24T14:05:00Z',
    subject: 'Your exercises',
    body: 'As we discussed, please do these once a day. Take a rest between them, and stop if anything hurts.',
    attachments: [
      {
        type: 'BASIC-EXERCISE-PLAN',
        exercises: [
          {
            instructions: 'Ten times, with a rest after five',
            contentIdentity: {
              id: 'article-exercise-sit-to-stand',
              packageId: 'ql-msk-general',
              title: 'Sit to stand',
            },
          },
          {
            contentIdentity: {
              id: 'article-exercise-heel-raises',
              packageId: 'ql-msk-general',
              title: 'Heel raises',
            },
          },
        ],
      },
    ],
  },
  {
    id: 'msg-4',
    sender: { staffMember: kim },
    whenSent: '2025-03-03T10:15:00Z',
    subject: 'Your letter and your next appointments',
    body: 'The letter about your last visit is attached. Please bring your medicines when you come.',
    attachments: [
      { type: 'FILES', fileIds: ['file-1'] },
      {
        type: 'APPOINTMENT',
        name: 'Check-up',
        whenStarting: '2025-04-01T09:30',
        appointmentType: 'OUTPATIENT',
        whereTakingPlace: 'Room 2, ground floor',
        duration: 'PT45M',
      },
      {
        type: 'APPOINTMENT',
        name: 'Long-term review',
        whenStarting: '2030-04-02T14:00',
        whereTakingPlace: 'Room 5, first floor',
      },
    ],
  },
];
