import { definePlan } from '@ql/domain/programmes';

export const bpdLifestyle = definePlan('CORONAVIRUS-BPD-LIFESTYLE-MANAGEMENT', {
  name: 'BPD 3: lifestyle management',
  theme: 'bpd-yellow',
  strapline: 'Small changes to your day that make it easier to breathe well',
  summary:
    'You will learn how sleep, posture, food and exercise affect your breathing, and what you can do about each of them. It is the last of three programmes.',
  blurHash: 'LkGb*=WBWCj[?wayWVj[Inogj[fQ',
  articles: { packageId: 'ql-bpd-programmes', prefix: 'article-1p20-' },
  parts: {
    'getting-started': {
      name: 'Getting started',
      progressLabel: 'Part 1 of 4',
      tasks: {
        welcome: 'Welcome',
        'how-can-i-help-myself': {
          name: 'How can I help myself?',
          canBeSkipped: true,
          article: 'article-1p20-how-can--help-myself',
        },
      },
    },
    'day-to-day-lifestyle-advice': {
      name: 'Day-to-day lifestyle advice',
      progressLabel: 'Part 2 of 4',
      canBeSkipped: true,
      tasks: {
        fatigue: 'Fatigue',
        'mental-and-emotional-wellbeing': 'Mental and emotional wellbeing',
        'useful-links': 'Useful links',
        nutrition: 'Nutrition',
        sleep: 'Sleep',
        'sleep-hygiene-tips': 'Sleep hygiene tips',
        posture: 'Posture',
        'benefits-of-good-posture': 'Benefits of good posture',
      },
    },
    exercise: {
      name: 'Exercise',
      progressLabel: 'Part 3 of 4',
      canBeSkipped: true,
      tasks: {
        'control-of-breathing-while-increasing-activity-and-exercising':
          'Control of breathing while increasing activity and exercising',
        'when-to-start-exercising': 'When to start exercising',
        'exercise-advice': 'Exercise advice',
        'walking-to-reduce-body-tension': 'Walking to reduce body tension',
        'running-rhythm': 'Running rhythm',
      },
    },
    'what-to-do-next': {
      name: 'What to do next',
      progressLabel: 'Part 4 of 4',
      canBeSkipped: true,
      tasks: {
        'well-done-for-completing-the-programme': 'Well done for completing the programme',
      },
    },
  },
});
