import { definePlan } from '@ql/domain/programmes';

export const bpdIntroduction = definePlan('CORONAVIRUS-BPD-INTRODUCTION', {
  name: 'BPD 1: an introduction',
  theme: 'bpd-yellow',
  strapline: 'Find out what a breathing pattern disorder (BPD) is, and what yours is like',
  summary:
    'You will learn about the causes and signs of a breathing pattern disorder, and look closely at how you breathe. It is the first of three programmes.',
  blurHash: 'L;K.hiaxWBWW_4j?j[j]IVj[oMj[',
  articles: { packageId: 'ql-bpd-programmes', prefix: 'article-1p18-' },
  parts: {
    'getting-started': {
      name: 'Getting started',
      progressLabel: 'Part 1 of 5',
      tasks: {
        welcome: 'Welcome',
        'what-is-a-bpd': {
          name: 'What is a BPD?',
          canBeSkipped: true,
          article: 'article-1p18-what-is--bpd',
        },
      },
    },
    'factors-signs-and-symptoms': {
      name: 'Factors, signs and symptoms',
      progressLabel: 'Part 2 of 5',
      canBeSkipped: true,
      tasks: {
        'impact-of-psychological-factors': {
          name: 'Impact of psychological factors',
          article: 'article-1p18-impact-of-phychological-factors',
        },
        'triggers-and-contributing-factors': 'Triggers and contributing factors',
        'signs-and-symptoms': 'Signs and symptoms',
      },
    },
    'the-cycle': {
      name: 'The cycle',
      progressLabel: 'Part 3 of 5',
      canBeSkipped: true,
      tasks: {
        'biochemical-and-biomechanical-changes': 'Biochemical and biomechanical changes',
        'the-cycle': 'The cycle',
      },
    },
    'self-assessment': {
      name: 'Self-assessment',
      progressLabel: 'Part 4 of 5',
      canBeSkipped: true,
      tasks: {
        'self-evaluation': { name: 'Self-evaluation', article: 'article-1p18-selfevaluation' },
        'self-assessment-of-breathing': 'Self-assessment of breathing',
        'self-assessment-of-breathing-task': {
          name: 'Self-assessment of breathing: task',
          article: 'article-1p18-selfassessment-of-breathing-task',
        },
        'breathing-check-in': {
          name: 'Breathing check-in',
          article: 'article-1p18-breathing-checkin',
        },
        'check-in-task': { name: 'Check-in task', article: 'article-1p18-checkin-task' },
        'keeping-a-diary': { name: 'Keeping a diary', article: 'article-1p18-keeping--diary' },
      },
    },
    'what-to-do-next': {
      name: 'What to do next',
      progressLabel: 'Part 5 of 5',
      canBeSkipped: true,
      tasks: {
        'top-tips': 'Top tips',
        'well-done-for-completing-the-programme': 'Well done for completing the programme',
      },
    },
  },
});
