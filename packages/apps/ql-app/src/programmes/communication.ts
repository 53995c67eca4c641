import { definePlan } from '@ql/domain/programmes';

export const communication = definePlan('SALT-MANAGING-COMMUNICATION-CHANGES', {
  name: 'Managing communication changes ',
  theme: 'dark-green',
  strapline: 'Help with finding words, following conversations, reading and writing',
  summary:
    'You will learn how Long Covid can change the way you communicate, and pick the tips that fit your day.',
  blurHash: 'L?KL,Gaxj[bI_4aeaya}M|ogfQjZ',
  articles: { packageId: 'ql-cv-cr', prefix: 'article-1p16-' },
  parts: {
    'getting-started': {
      name: 'Getting started',
      progressLabel: 'Section 1 of 4',
      tasks: {
        welcome: 'Welcome',
      },
    },
    'causes-and-symptoms': {
      name: 'Causes and symptoms',
      progressLabel: 'Section 2 of 4',
      canBeSkipped: true,
      tasks: {
        'problems-with-language-and-communication': 'Problems with language and communication',
        causes: 'Causes',
        'stress-anxiety-and-depression': 'Stress, anxiety and depression',
        menopause: 'Menopause',
      },
    },
    'what-you-can-do-to-help-yourself': {
      name: 'What you can do to help yourself',
      progressLabel: 'Section 3 of 4',
      canBeSkipped: true,
      tasks: {
        'whats-impacting-your-communication': "What's impacting your communication?",
        'word-finding-difficulties': 'Word-finding difficulties',
        'losing-track-of-a-conversation': {
          name: 'Losing track of a conversation',
          article: 'article-1p16-losing-track-of--conversation',
        },
        reading: 'Reading',
        'problems-with-writing-and-spelling': 'Problems with writing and spelling',
        'managing-stammering-or-reduced-fluency-of-speech':
          'Managing stammering or reduced fluency of speech',
      },
    },
    'what-to-do-next': {
      name: 'What to do next',
      progressLabel: 'Section 4 of 4',
      canBeSkipped: true,
      tasks: {
        'well-done-for-finishing-the-programme': 'Well done for finishing the programme',
      },
    },
  },
});
