import { definePlan } from '@ql/domain/programmes';

export const bpdExercises = definePlan('CORONAVIRUS-BPD-BREATHING-EXERCISES', {
  name: 'BPD 2: breathing exercises',
  theme: 'bpd-yellow',
  strapline: 'Retrain your breathing with exercises for lying, sitting, standing and speaking',
  summary:
    'You will learn what a good breathing pattern feels like, and practise it a little every day. It is the second of three programmes.',
  blurHash: 'L?P64#bIbbay~Voej[jtIpWBayfk',
  articles: { packageId: 'ql-bpd-programmes', prefix: 'article-1p19-' },
  parts: {
    'getting-started': {
      name: 'Getting started',
      progressLabel: 'Part 1 of 12',
      canBeSkipped: true,
      tasks: {
        welcome: { name: 'Welcome', canBeSkipped: false },
        'what-is-breathing-retraining': 'What is breathing retraining?',
        'how-can-breathing-exercises-help': 'How can breathing exercises help?',
      },
    },
    'how-breathing-works': {
      name: 'How breathing works',
      progressLabel: 'Part 2 of 12',
      canBeSkipped: true,
      tasks: {
        'control-and-mechanics-of-breathing': 'Control and mechanics of breathing',
        'control-breathing': 'Control of breathing',
        'mechanics-of-breathing': 'Mechanics of breathing',
      },
    },
    'breathing-patterns': {
      name: 'Breathing patterns',
      progressLabel: 'Part 3 of 12',
      canBeSkipped: true,
      tasks: {
        'what-is-an-optimal-breathing-pattern': 'What is an optimal breathing pattern?',
        'what-is-a-less-optimal-breathing-pattern': {
          name: 'What is a less optimal breathing pattern?',
          article: 'article-1p19-what-is--less-optimal-breathing-pattern',
        },
        'what-is-erratic-irregular-breathing': {
          name: 'What is erratic (irregular) breathing?',
          article: 'article-1p19-what-is-erraticirregular-breathing',
        },
      },
    },
    'air-hunger': {
      name: 'Air hunger',
      progressLabel: 'Part 4 of 12',
      canBeSkipped: true,
      tasks: {
        'what-is-air-hunger': 'What is air hunger?',
        'air-hunger-tasks': 'Air hunger tasks',
      },
    },
    'breathing-control': {
      name: 'Breathing control',
      progressLabel: 'Part 5 of 12',
      canBeSkipped: true,
      tasks: {
        warning: 'Warning',
        'breathing-control': 'Breathing control',
        'breathing-control-task-lying-down': 'Breathing control task: lying down',
      },
    },
    'practice-essentials': {
      name: 'Practice essentials',
      progressLabel: 'Part 6 of 12',
      canBeSkipped: true,
      tasks: {
        'how-often-do-i-practise': {
          name: 'How often do I practise?',
          article: 'article-1p19-how-often-do--practise',
        },
        'what-position-do-i-practise-in': {
          name: 'What position do I practise in?',
          article: 'article-1p19-what-position-do--practise-in',
        },
        'what-if-i-cant-pull-all-the-bits-of-optimal-breathing-together': {
          name: "What if I can't pull all the bits of optimal breathing together?",
          article: 'article-1p19-what-if--cant-pull-all-the-bits-of-optimal-breathing-together',
        },
      },
    },
    'exercise-advice': {
      name: 'Exercise advice',
      progressLabel: 'Part 7 of 12',
      canBeSkipped: true,
      tasks: {
        'what-if-my-breathing-becomes-more-abnormal-while-practising-my-breathing-exercises': {
          name: 'What if my breathing becomes more abnormal while practising my breathing exercises?',
          article:
            'article-1p19-what-if-my-breathing-becomes-more-abnormal-while-practicing-my-breathing-exercises',
        },
        'how-to-delay-the-time-before-you-take-a-deep-breath':
          'How to delay the time before you take a deep breath',
        'how-do-i-stop-or-delay-a-cough': {
          name: 'How do I stop or delay a cough?',
          article: 'article-1p19-how-do--stop-or-delay--cough',
        },
        'how-do-i-decrease-shoulder-movement-during-breathing': {
          name: 'How do I decrease shoulder movement during breathing?',
          article: 'article-1p19-how-do--decrease-shoulder-movement-during-breathing',
        },
        'how-do-i-decrease-upper-apical-chest-movement': {
          name: 'How do I decrease upper (apical) chest movement?',
          article: 'article-1p19-how-do--decrease-upperapical-chest-movement',
        },
      },
    },
    'nose-breathing': {
      name: 'Nose breathing',
      progressLabel: 'Part 8 of 12',
      canBeSkipped: true,
      tasks: {
        'how-do-i-practise-nose-breathing': {
          name: 'How do I practise nose breathing?',
          article: 'article-1p19-how-do--practice-nose-breathing',
        },
        'the-importance-of-nose-breathing': 'The importance of nose breathing',
        'nose-breathing-task-one': 'Nose breathing: task one',
        'nose-breathing-task-two': 'Nose breathing: task two',
        'alternate-nostril-breathing': 'Alternate nostril breathing',
      },
    },
    'exercises-by-position': {
      name: 'Exercises by position',
      progressLabel: 'Part 9 of 12',
      canBeSkipped: true,
      tasks: {
        'for-the-following-exercises': 'For the following exercises',
        'how-to-progress-breathing-exercises-by-position':
          'How to progress breathing exercises by position',
        sitting: 'Sitting',
        standing: 'Standing',
      },
    },
    'speech-exercises': {
      name: 'Speech exercises',
      progressLabel: 'Part 10 of 12',
      canBeSkipped: true,
      tasks: {
        'control-of-breathing-while-speaking': 'Control of breathing while speaking',
        'top-tips': 'Top tips',
        'reading-aloud': 'Reading aloud',
        'counting-exercises': 'Counting exercises',
        'alphabet-exercises': 'Alphabet exercises',
        'speaking-aloud-with-nose-inhalation': 'Speaking aloud with nose inhalation',
      },
    },
    'other-exercises': {
      name: 'Other exercises',
      progressLabel: 'Part 11 of 12',
      canBeSkipped: true,
      tasks: {
        'relaxation-exercises': 'Relaxation exercises',
        'breathing-shapes': 'Breathing shapes',
      },
    },
    'what-to-do-next': {
      name: 'What to do next',
      progressLabel: 'Part 12 of 12',
      canBeSkipped: true,
      tasks: {
        'well-done-for-completing-the-programme': 'Well done for completing the programme',
      },
    },
  },
});
