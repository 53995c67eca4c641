import { definePlan } from '@ql/domain/programmes';

export const pain = definePlan('CORONAVIRUS-PAIN-MANAGEMENT', {
  name: 'Pain management',
  theme: 'red',
  strapline: 'Thirteen steps towards a life in which pain takes up less room',
  summary:
    'You will learn how pain works and how it is linked to activity, rest, sleep and mood. You will also practise what helps on difficult days.',
  blurHash: 'L:PFlQkCW=bH~oj[oej[IpWBaeay',
  articles: { packageId: 'ql-cv-cr', prefix: 'article-1p15-' },
  parts: {
    'understanding-pain': {
      name: 'Understanding pain',
      progressLabel: 'Step 1 of 13',
      tasks: {
        'whats-in-the-programme': "What's in the programme?",
        'understanding-pain': 'Understanding pain',
        'pain-and-long-covid': 'Pain and Long Covid',
        'understanding-pain-quiz': 'Understanding pain quiz',
      },
    },
    'pain-and-activity': {
      name: 'Pain and activity',
      progressLabel: 'Step 2 of 13',
      canBeSkipped: true,
      tasks: {
        'pain-and-activity': 'Pain and activity',
        'building-up-physical-activity': 'Building up physical activity',
        'top-tips': 'Top tips',
        'pain-and-activity-quiz': 'Pain and activity quiz',
      },
    },
    'pain-and-rest': {
      name: 'Pain and rest',
      progressLabel: 'Step 3 of 13',
      canBeSkipped: true,
      tasks: {
        'pain-and-rest': 'Pain and rest',
        'the-relationship-between-fatigue-and-pain': {
          name: 'The relationship between fatigue and pain',
          article: 'article-1p15-relationship-between-fatigue-and-pain',
        },
        'managing-fatigue': 'Managing fatigue',
        'cycle-of-fatigue': 'Cycle of fatigue',
        'going-forwards': 'Going forwards',
        'adapting-activities': 'Adapting activities',
        'self-compassion-and-acceptance': {
          name: 'Self-compassion and acceptance',
          article: 'article-1p15-selfcompassion-and-acceptance-2',
        },
      },
    },
    'pain-and-leisure-activities': {
      name: 'Pain and leisure activities',
      progressLabel: 'Step 4 of 13',
      canBeSkipped: true,
      tasks: {
        'pain-and-leisure-activities': 'Pain and leisure activities',
        'limiting-time': 'Limiting time',
      },
    },
    'pain-and-work': {
      name: 'Pain and work',
      progressLabel: 'Step 5 of 13',
      canBeSkipped: true,
      tasks: {
        'pain-and-work': 'Pain and work',
        'pain-and-work-quiz': 'Pain and work quiz',
        'if-you-do-physically-active-work': 'If you do physically active work',
        'if-you-do-sedentary-work': 'If you do sedentary work',
      },
    },
    'pain-and-sleep': {
      name: 'Pain and sleep',
      progressLabel: 'Step 6 of 13',
      canBeSkipped: true,
      tasks: {
        'pain-and-sleep': 'Pain and sleep',
        'sleep-and-pain-cycles': 'Sleep and pain cycles',
        'factors-that-can-impact-your-sleep': 'Factors that can impact your sleep',
        'improving-your-sleep': 'Improving your sleep',
        'sleep-medication': 'Sleep medication',
      },
    },
    'pain-and-medication': {
      name: 'Pain and medication',
      progressLabel: 'Step 7 of 13',
      canBeSkipped: true,
      tasks: {
        'pain-and-medication': 'Pain and medication',
      },
    },
    'pain-and-mood': {
      name: 'Pain and mood',
      progressLabel: 'Step 8 of 13',
      tasks: {
        'understanding-pain-as-an-experience': 'Understanding pain as an experience',
        'why-does-pain-impact-mood-and-visa-versa': {
          name: 'Why does pain impact mood, and vice versa?',
          article: 'article-1p15-why-does-pain-impact-mood-and-vice-versa',
        },
        'the-mind-body-link': { name: 'The mind-body link', article: 'article-1p15-mindbody-link' },
        'the-mind-body-link-continued': {
          name: 'The mind-body link, continued',
          article: 'article-1p15-mindbody-link-continued',
        },
        'diagnosing-the-cause-of-pain': 'Diagnosing the cause of pain',
        'emotional-awareness': 'Emotional awareness',
        'hot-cross-bun-task': 'Hot cross bun task',
      },
    },
    'managing-setbacks': {
      name: 'Managing setbacks',
      progressLabel: 'Step 9 of 13',
      tasks: {
        'managing-setbacks': 'Managing setbacks',
        'what-causes-setbacks': 'What causes setbacks?',
        'self-compassion': {
          name: 'Self-compassion',
          article: 'article-1p15-selfcompassion-and-acceptance',
        },
        'do-enough-but-not-too-much': 'Do enough, but not too much',
        'ideas-to-try-during-a-setback': {
          name: 'Ideas to try during a setback',
          article: 'article-1p15-ideas-to-try-during--setback',
        },
        'managing-setbacks-quiz': 'Managing setbacks quiz',
      },
    },
    'living-our-values-alongside-pain': {
      name: 'Living our values alongside pain',
      progressLabel: 'Step 10 of 13',
      tasks: {
        'what-are-values': 'What are values?',
        'jar-exercise': 'Jar exercise',
        'identifying-our-values': 'Identifying our values',
        'why-are-values-important-when-living-with-chronic-pain':
          'Why are values important when living with chronic pain?',
      },
    },
    'defusion-techniques': {
      name: 'Defusion techniques',
      progressLabel: 'Step 11 of 13',
      canBeSkipped: true,
      tasks: {
        'introduction-to-defusion-techniques': 'Introduction to defusion techniques',
        'defusion-imagery-exercises': 'Defusion imagery exercises',
        'creating-a-character': {
          name: 'Creating a character',
          article: 'article-1p15-creating--character',
        },
      },
    },
    'pain-mindfulness-and-relaxation': {
      name: 'Pain, mindfulness and relaxation',
      progressLabel: 'Step 12 of 13',
      canBeSkipped: true,
      tasks: {
        'pain-and-mindfulness': 'Pain and mindfulness',
      },
    },
    'deciding-what-youll-do-from-here': {
      name: "Deciding what you'll do from here",
      progressLabel: 'Step 13 of 13',
      canBeSkipped: true,
      tasks: {
        'quiz-of-the-course': 'Quiz of the course',
        'deciding-what-youll-do-from-here': "Deciding what you'll do from here",
      },
    },
  },
});
