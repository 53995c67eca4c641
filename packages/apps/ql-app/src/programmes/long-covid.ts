import { definePlan } from '@ql/domain/programmes';

export const longCovid = definePlan('MORVA-WXL-CORONAVIRUS-INTRODUCTION-TO-LONG-COVID', {
  name: 'Introduction to Long Covid recovery',
  theme: 'light-blue',
  strapline: 'A first look at Long Covid, its symptoms and how this app can help',
  summary:
    'You will learn what causes Long Covid and how its symptoms are linked. Then you will find out which parts of the app are for you.',
  blurHash: 'L~L|+BR*jZjt~Bj[ayjtV[sobHay',
  articles: { packageId: 'ql-cv-cr', prefix: 'article-' },
  parts: {
    'section-1-welcome-to-the-introduction-to-long-covid-recovery': {
      name: 'Section 1: Welcome to the Introduction to Long Covid recovery ',
      progressLabel: 'Section 1 of 3',
      tasks: {
        'using-the-introduction-programme': 'Using the Introduction programme',
        'what-causes-long-covid': 'What causes Long Covid?',
        'all-the-symptoms-can-be-related': {
          name: 'All the symptoms can be related',
          article: 'article-the-symptoms-can-be-related',
        },
      },
    },
    'section-2-overview-of-common-symptoms': {
      name: 'Section 2: Overview of common symptoms',
      progressLabel: 'Section 2 of 3',
      tasks: {
        'fatigue-tiredness': 'Fatigue (tiredness)',
        'trouble-with-sleep': 'Trouble with sleep',
        'trouble-with-getting-the-right-foods': 'Trouble with getting the right foods',
        'feeling-breathless': 'Feeling breathless',
        'stress-and-anxiety': 'Stress and anxiety',
        'low-mood-and-depression': 'Low mood and depression',
      },
    },
    'section-3-how-to-use-the-app': {
      name: 'Section 3: How to use the app',
      progressLabel: 'Section 3 of 3',
      tasks: {
        'using-the-app': 'Using the app',
        'guide-to-the-app-features': 'Guide to the app features',
        'what-now': 'What now?',
      },
    },
  },
});
