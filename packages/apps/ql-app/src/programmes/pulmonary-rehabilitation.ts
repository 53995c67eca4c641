import { definePlan } from '@ql/domain/programmes';

export const pulmonaryRehabilitation = definePlan('PULMONARY-REHABILITATION-USING-THE-APP', {
  name: 'Using the app for pulmonary rehabilitation',
  theme: 'light-blue',
  strapline: 'Find your way around the app before your pulmonary rehabilitation begins',
  summary:
    'You will learn what pulmonary rehabilitation is, how to reach your clinic, and how the app helps you to keep track of your breathing and your activity.',
  blurHash: 'L=P64ys:ofkC~VWCbHfkIpaxaeae',
  shouldBeCompletedAtLeastOnce: true,
  articles: { packageId: 'pulmonary-rehabilitation-using-the-app', prefix: 'article-1p18-' },
  parts: {
    'getting-started': {
      name: 'Getting started',
      progressLabel: 'Part 1 of 7',
      canBeSkipped: true,
      tasks: {
        welcome: { name: 'Welcome', canBeSkipped: false },
        'what-is-pulmonary-rehabilitation': 'What is pulmonary rehabilitation?',
        'what-if': 'What if...?',
        'video-guide': 'Video guide',
      },
    },
    'whats-in-the-app': {
      name: "What's in the app",
      progressLabel: 'Part 2 of 7',
      canBeSkipped: true,
      tasks: {
        'how-the-app-can-help-you': 'How the app can help you',
        'what-your-clinic-can-see': 'What your clinic can see',
      },
    },
    communication: {
      name: 'Communication',
      progressLabel: 'Part 3 of 7',
      canBeSkipped: true,
      tasks: {
        messaging: 'Messaging',
        'scheduled-appointments': 'Scheduled appointments',
        'group-sessions': 'Group sessions',
      },
    },
    assessments: {
      name: 'Assessments',
      progressLabel: 'Part 4 of 7',
      canBeSkipped: true,
      tasks: {
        'questionnaires-and-assessments': 'Questionnaires and assessments',
        'for-your-breathing': 'For your breathing',
        'for-your-wellbeing': 'For your wellbeing',
      },
    },
    'condition-tracking': {
      name: 'Condition tracking',
      progressLabel: 'Part 5 of 7',
      canBeSkipped: true,
      tasks: {
        'fatigue-diary': 'Fatigue diary',
        'daily-activity-record': 'Daily activity record',
      },
    },
    'condition-management': {
      name: 'Condition management',
      progressLabel: 'Part 6 of 7',
      canBeSkipped: true,
      tasks: {
        'whats-in-the-library': {
          name: "What's in the Library?",
          article: 'article-1p18-whats-in-library',
        },
        exercises: 'Exercises',
        medication: { name: 'Medication', article: 'article-1p18-medication-reminders' },
        goals: { name: 'Goals', article: 'article-1p18-how-to-set-yourself-goals' },
      },
    },
    'next-steps': {
      name: 'Next steps',
      progressLabel: 'Part 7 of 7',
      canBeSkipped: true,
      tasks: {
        'digital-programmes': 'Digital programmes',
        'where-to-go-next': 'Where to go next',
      },
    },
  },
});
