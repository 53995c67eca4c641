import { definePlan } from '@ql/domain/programmes';

export const fatigue = definePlan('MORVA-WXL-CORONAVIRUS-FATIGUE', {
  name: 'Fatigue treatment',
  theme: 'yellow',
  strapline: 'Six weeks to understand your fatigue and find more energy for what matters to you',
  summary:
    'You will keep a diary of your activity and rest, and learn how to balance the two. Later weeks open one after the other, so that you have time to try things out.',
  blurHash: 'L~MG@fsooLoL~Ba|fQfkV[WCWVay',
  articles: { packageId: 'ql-cv-cr', prefix: 'article-1p07--' },
  parts: {
    'welcome-to-the-fatigue-treatment-programme': {
      name: 'Welcome to the Fatigue treatment programme',
      progressLabel: 'Introduction',
      tasks: {
        'whats-in-the-programme': "What's in the programme?",
        'overview-of-the-sections': 'Overview of the weeks',
      },
    },
    'section-1-start-with-your-fatigue-activity-diary': {
      name: 'Week 1 Part A: Start with your Fatigue activity diary',
      progressLabel: 'Week 1 of 6',
      tasks: {
        'in-this-section-1': {
          name: 'In this section',
          article: 'article-1p07--in-this-section--1',
        },
        'fatigue-after-covid-19': {
          name: 'Fatigue after Covid-19',
          article: 'article-1p07--fatigue-after-covid19',
        },
        '10-things-that-make-fatigue-worse': '10 things that make fatigue worse',
        'common-questions-and-answers': 'Common questions and answers',
        'starting-your-fatigue-activity-diary': {
          name: 'Starting your Fatigue activity diary',
          article: 'article-1p07--start-your-fatigue-activity-diary-now',
        },
        'completing-your-fatigue-activity-diary': 'Completing your Fatigue activity diary',
        'section-1-actions': 'Week 1 Part A actions',
      },
    },
    'section-2-understanding-your-fatigue-better': {
      name: 'Week 1 Part B: Understanding your fatigue better',
      progressLabel: 'Week 1 of 6',
      tasks: {
        'in-this-section-2': {
          name: 'In this section',
          article: 'article-1p07--in-this-section--2',
        },
        'how-covid-19-causes-fatigue': {
          name: 'How Covid-19 causes fatigue',
          article: 'article-1p07--how-covid19-causes-fatigue',
        },
        'other-factors-that-affect-fatigue': 'Other factors that affect fatigue',
        'understanding-your-own-fatigue-better': 'Understanding your own fatigue better',
        'section-2-quiz': 'Week 1 Part B quiz',
        'section-2-actions': 'Week 1 Part B actions',
      },
    },
    'section-3-help-with-sleep': {
      name: 'Week 2: Help with sleep',
      progressLabel: 'Week 2 of 6',
      canBeSkipped: true,
      tasks: {
        'in-this-section-3': {
          name: 'In this section',
          article: 'article-1p07--in-this-section--3',
        },
        'sleep-patterns': 'Sleep patterns',
        'how-to-improve-your-sleep-pattern': 'How to improve your sleep pattern',
        'sleep-habits': 'Sleep habits',
        'better-sleep-habits': 'Better sleep habits',
        napping: 'Napping',
        'what-to-do-if-its-hard-to-get-to-sleep': "What to do if it's hard to get to sleep",
        'section-3-quiz': 'Week 2 quiz',
        'section-3-actions': 'Week 2 actions',
      },
    },
    'section-4-reviewing-your-fatigue-activity-diary': {
      name: 'Week 3 Part A: Reviewing your Fatigue activity diary',
      progressLabel: 'Week 3 of 6',
      opens: { weeks: 2, after: 'section-1-actions' },
      tasks: {
        'in-this-section-4': {
          name: 'In this section',
          article: 'article-1p07--in-this-section--4',
        },
        'reviewing-your-fatigue-activity-diary': 'Reviewing your Fatigue activity diary',
        'section-4-actions': 'Week 3 Part A actions',
      },
    },
    'section-5-balancing-activity-and-rest': {
      name: 'Week 3 Part B: Balancing activity and rest',
      progressLabel: 'Week 3 of 6',
      tasks: {
        'in-this-section-5': {
          name: 'In this section',
          article: 'article-1p07--in-this-section--5',
        },
        'patterns-of-rest-and-activity': 'Patterns of rest and activity',
        'finding-a-good-balance': {
          name: 'Finding a good balance',
          article: 'article-1p07--finding--good-balance',
        },
        'plan-your-activity-and-rest': 'Plan your activity and rest',
        'dealing-with-setbacks': 'Dealing with setbacks',
        'section-5-quiz': 'Week 3 Part B quiz',
        'section-5-actions': 'Week 3 Part B actions',
      },
    },
    'section-6-managing-energy-at-the-start': {
      name: 'Week 4: Managing energy at the start',
      progressLabel: 'Week 4 of 6',
      opens: { weeks: 1, after: 'in-this-section-4' },
      tasks: {
        'in-this-section-6': {
          name: 'In this section',
          article: 'article-1p07--in-this-section--6',
        },
        'the-3-ps-principle': 'The 3 Ps principle',
        'managing-day-to-day': 'Managing day to day',
        'energy-as-a-bag-of-beans': 'Energy as a bag of beans',
        'section-6-actions': 'Week 4 actions',
      },
    },
    'section-7-keeping-a-balanced-perspective': {
      name: 'Week 5: Keeping a balanced perspective',
      progressLabel: 'Week 5 of 6',
      opens: { weeks: 1, after: 'in-this-section-6' },
      tasks: {
        'in-this-section-7': {
          name: 'In this section',
          article: 'article-1p07--in-this-section--7',
        },
        'having-unhelpful-thoughts': 'Having unhelpful thoughts',
        'balancing-thoughts': 'Balancing thoughts',
        'section-7-quiz': 'Week 5 quiz',
        'section-7-actions': 'Week 5 actions',
      },
    },
    'section-8-getting-support-from-others': {
      name: 'Week 6 Part A: Getting support from others',
      progressLabel: 'Week 6 of 6',
      opens: { weeks: 1, after: 'in-this-section-7' },
      tasks: {
        'in-this-section-8': {
          name: 'In this section',
          article: 'article-1p07--in-this-section--8',
        },
        'getting-more-support': 'Getting more support',
        'telling-others-about-fatigue': 'Telling others about fatigue',
        'section-8-actions': 'Week 6 Part A actions',
      },
    },
    'section-9-sustaining-and-building-on-improvements': {
      name: 'Week 6 Part B: Sustaining and building on improvements',
      progressLabel: 'Week 6 of 6',
      tasks: {
        'in-this-section-9': {
          name: 'In this section',
          article: 'article-1p07--in-this-section--9',
        },
        'dealing-with-setbacks-again': 'Dealing with setbacks again',
        'focus-on-the-good-things': 'Focus on the good things',
        'summary-of-what-youve-learned': "Summary of what you've learned",
        'section-9-actions': 'Week 6 Part B actions',
      },
    },
    'section-10-deciding-what-youll-do-from-here': {
      name: "Deciding what you'll do from here",
      progressLabel: 'Completion',
      opens: { weeks: 1, after: 'in-this-section-8' },
      tasks: {
        'quiz-of-all-the-sections': 'Quiz of all the weeks',
        'deciding-what-youll-do-from-here': {
          name: "Deciding what you'll do from here",
          article: 'article-1p07--choosing-what-to-look-at-next',
        },
      },
    },
  },
});
