import { definePlan } from '@ql/domain/programmes';

export const sleep = definePlan('MORVA-WXL-CORONAVIRUS-SLEEP', {
  name: 'Sleep improvement',
  theme: 'grey',
  strapline: 'Understand your sleep, and find habits that give you better nights',
  summary: 'You will learn what shapes your sleep pattern, and choose a few changes to work on.',
  blurHash: 'L?O{jCn$j@j[~VWCazayIpofj[fQ',
  articles: { packageId: 'ql-cv-cr', prefix: 'article-1p07--' },
  parts: {
    'welcome-to-the-sleep-improvement-programme': {
      name: 'Welcome to the Sleep improvement programme',
      progressLabel: '',
      tasks: {
        'whats-in-the-programme': {
          name: "What's in the programme?",
          article: 'article-1p08--whats-in-the-programme',
        },
        'sleep-patterns': 'Sleep patterns',
        'how-to-improve-your-sleep-pattern': 'How to improve your sleep pattern',
        'sleep-habits': 'Sleep habits',
        'better-sleep-habits': 'Better sleep habits',
        napping: 'Napping',
        'what-to-do-if-its-hard-to-get-to-sleep': "What to do if it's hard to get to sleep",
        'work-on-improving-your-sleep': {
          name: 'Work on improving your sleep',
          article: 'article-1p08--work-on-improving-your-sleep',
        },
        'what-would-you-like-to-do-next': {
          name: 'What would you like to do next?',
          article: 'article-1p08--what-would-you-like-to-do-next',
        },
      },
    },
  },
});
