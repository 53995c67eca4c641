import { definePlan } from '@ql/domain/programmes';

export const assessment = definePlan('MORVA-WXL-CORONAVIRUS-ASSESSMENT', {
  name: 'Your assessment',
  theme: 'orange',
  strapline: 'Tell your clinic how you are, so that they can plan the right care with you',
  summary:
    'You will answer a set of short questionnaires about your symptoms and your daily life. You can take a break after each of them.',
  blurHash: 'L~M7V[WqjZay~BayjtjZV[oea|jt',
  shouldBeCompletedAtLeastOnce: true,
  articles: { packageId: 'morva-wxl-coronavirus-assessment-programme', prefix: 'article-1p04--' },
  parts: {
    welcome: {
      name: 'Welcome',
      progressLabel: 'Welcome',
      tasks: {
        'welcome-to-the-app': 'Welcome to the app',
        'start-by-telling-us-how-you-are': {
          name: 'Start by telling us how you are doing',
          article: 'article-start-by-telling-us-how-you-are',
        },
      },
    },
    'the-questionnaires': {
      name: 'The questionnaires',
      progressLabel: 'Step 2. The questionnaires',
      tasks: {
        'about-you': {
          name: 'About you',
          strapline:
            '5 questions about you and your background.\nWe ask them only once.\nYour answers help to make services better for others.',
          questionnaires: ['MORVA-WXL-DEMOGRAPHICS'],
        },
        fatigue: {
          name: 'Fatigue',
          strapline: '13 questions about how tired you feel',
          questionnaires: ['FACIT-FATIGUE'],
        },
        'gad-7-anxiety': {
          name: 'GAD-7 Anxiety',
          strapline: '7 questions about worry and feeling on edge',
          questionnaires: ['GAD-7'],
        },
        wsas: {
          name: 'WSAS',
          strapline: '6 questions about your work, home and social life',
          questionnaires: ['WSAS'],
        },
        'eq-5-d-5-l-how-your-life-is-affected': {
          name: 'EQ-5D-5L how your life is affected',
          strapline: '6 questions about your health today',
          questionnaires: ['EQ-5D-5L'],
        },
        'brain-fog': {
          name: 'Brain fog',
          strapline: '5 questions about your memory and concentration',
          questionnaires: ['PDQ-5'],
        },
        depression: {
          name: 'Depression',
          strapline: '8 or 9 questions about your mood',
          questionnaires: ['PHQ-9', 'PHQ-8'],
        },
        'mrc-breathlessness-scale': {
          name: 'MRC breathlessness scale',
          strapline: '1 question about how breathlessness limits you',
          questionnaires: ['MRC-DYSPNOEA-SCALE'],
        },
        'breathlessness-the-impact-on-you': {
          name: 'Breathlessness: the impact on you',
          strapline: '12 questions about how breathlessness feels',
          questionnaires: ['DYSPNOEA-12'],
        },
        'covid-recovery': {
          name: 'Covid recovery',
          strapline: '1 question about what you can do again',
          questionnaires: ['MORVA-WXL-COVID-RECOVERY-QUESTIONNAIRE'],
        },
        'service-use': {
          name: 'Service use',
          strapline: '6 questions about your appointments and days off work',
          questionnaires: ['MORVA-WXL-COVID-DURADU-SERVICE-USE'],
        },
      },
    },
    'what-next': {
      name: 'What next',
      progressLabel: 'What next?',
      tasks: {
        'what-next': 'What next?',
      },
    },
  },
});
