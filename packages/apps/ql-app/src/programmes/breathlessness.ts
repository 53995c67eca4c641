import { definePlan } from '@ql/domain/programmes';

export const breathlessness = definePlan('MORVA-WXL-CORONAVIRUS-BREATHLESSNESS', {
  name: 'Breathlessness treatment',
  theme: 'pink',
  strapline: 'Breathe more easily, and build up your activity one safe step at a time',
  summary:
    'You will learn why you get breathless and what eases it. Then you choose from five levels of exercise the one that suits you today.',
  blurHash: 'LlGlSkofa#of?wayayj@E1WBj[WV',
  articles: { packageId: 'ql-cv-cr', prefix: 'article-1p06--' },
  parts: {
    'welcome-to-the-breathlessness-treatment-programme': {
      name: 'Welcome to the Breathlessness treatment programme',
      progressLabel: 'Introduction',
      tasks: {
        'whats-in-the-programme': {
          name: "What's in the programme?",
          strapline: 'Start here to see what the programme holds',
          article: 'article-1p06--whats-in-this-programme',
        },
        'working-through-the-sections': 'Working through the sections',
      },
    },
    'section-1-what-causes-breathlessness': {
      name: 'Section 1: What causes breathlessness?',
      progressLabel: 'Section 1 of 10',
      tasks: {
        'in-this-section-1': 'In this section',
        'why-am-i-breathless': {
          name: 'Why am I breathless?',
          article: 'article-1p06--why-am--breathless',
        },
        'changes-to-your-breathing': 'Changes to your breathing',
        'physical-causes-of-breathlessness': {
          name: 'Physical causes of breathlessness',
          article: 'article-1p06--physical-causes',
        },
        anxiety: { name: 'Anxiety', article: 'article-1p06--anxiety-affects-your-breathing' },
      },
    },
    'section-2-help-with-breathlessness': {
      name: 'Section 2: Help with breathlessness',
      progressLabel: 'Section 2 of 10',
      tasks: {
        'in-this-section-2': 'In this section',
        'breathing-through-the-nose': {
          name: 'Breathing through the nose',
          article: 'article-1p06--breathing-through-your-nose',
        },
        'positions-to-help-breathlessness': {
          name: 'Positions to help breathlessness',
          article: 'article-1p06--positions-to-ease-breathlessness',
        },
        'talking-when-short-of-breath': 'Talking when short of breath',
        'section-2-activities': 'Section 2 activities',
      },
    },
    'section-3-learning-good-breathing': {
      name: 'Section 3: Learning good breathing',
      progressLabel: 'Section 3 of 10',
      tasks: {
        'good-breathing': 'Good breathing',
        'diaphragmatic-breathing': 'Diaphragmatic breathing',
        'useful-breathing-techniques': 'Useful breathing techniques',
        'breathing-when-you-feel-anxious': {
          name: 'Breathing when you feel anxious',
          article: 'article-1p06--breathing-for-when-you-feel-anxious',
        },
        'breathlessness-quiz': 'Breathlessness quiz',
        'section-3-activities': 'Section 3 activities',
      },
    },
    'section-4-starting-to-build-up-activity': {
      name: 'Section 4: Starting to build up activity',
      progressLabel: 'Section 4 of 10',
      tasks: {
        'in-this-section-3': 'In this section',
        'how-physical-activity-helps': 'How physical activity helps',
        'its-just-moving-more': "It's just moving more",
        'if-fatigue-is-another-of-your-long-covid-symptoms':
          'If fatigue is another of your Long Covid symptoms',
        'breathing-during-activity': 'Breathing during activity',
        'choosing-the-right-activity-level': 'Choosing the right activity level',
        'prepare-properly': 'Prepare properly',
        'warm-up-exercises-to-start': {
          name: 'Warm-up exercises to start',
          article: 'article-warmup-exercises',
        },
        'stretch-and-relax-afterwards': {
          name: 'Stretch and relax afterwards',
          article: 'article-stretch-and-relax-afterwards',
        },
        'section-4-activities': 'Section 4 activities',
      },
    },
    'section-5-level-1-getting-started': {
      name: 'Section 5: Level 1: Getting started',
      progressLabel: 'Section 5 of 10',
      tasks: {
        'level-1-exercises': { name: 'Level 1 exercises', article: 'article-level-1' },
      },
    },
    'section-6-level-2-very-light': {
      name: 'Section 6: Level 2: Very light',
      progressLabel: 'Section 6 of 10',
      tasks: {
        'level-2-exercises': { name: 'Level 2 exercises', article: 'article-level-2' },
      },
    },
    'section-7-level-3-light': {
      name: 'Section 7: Level 3: Light',
      progressLabel: 'Section 7 of 10',
      tasks: {
        'level-3-exercises': { name: 'Level 3 exercises', article: 'article-level-3' },
      },
    },
    'section-8-level-4-moderate': {
      name: 'Section 8: Level 4: Moderate',
      progressLabel: 'Section 8 of 10',
      tasks: {
        'level-4-exercises': { name: 'Level 4 exercises', article: 'article-level-4' },
      },
    },
    'section-9-level-5-as-fit-as-you-can-be': {
      name: 'Section 9: Level 5: As fit as you can be',
      progressLabel: 'Section 9 of 10',
      tasks: {
        'level-5-exercises': { name: 'Level 5 exercises', article: 'article-level-5' },
      },
    },
    'section-10-deciding-what-to-do-from-here': {
      name: 'Section 10: Deciding what to do from here',
      progressLabel: 'Section 10 of 10',
      tasks: {
        'how-are-you-doing': 'How are you doing?',
        'choosing-what-to-do-next': 'Choosing what to do next',
      },
    },
  },
});
