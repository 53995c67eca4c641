import { definePlan } from '@ql/domain/programmes';

export const voiceAndSwallowing = definePlan(
  'SALT-VOICE-SWALLOWING-AND-IRRITABLE-THROAT-PROBLEMS',
  {
    name: 'Voice, Swallowing and Irritable Throat problems',
    theme: 'dark-blue',
    strapline: 'Help for a tired voice, an irritable throat and difficulty with swallowing',
    summary:
      'You will learn how your voice and throat work and what irritates them. Choose the topics that apply to you and leave out the others.',
    blurHash: 'LkGSKGWCflof?wayayj[InofayWC',
    articles: { packageId: 'ql-cv-cr', prefix: 'article-1p17-' },
    parts: {
      'getting-started': {
        name: 'Getting started',
        progressLabel: 'Part 1 of 5',
        tasks: {
          welcome: 'Welcome',
          'where-should-you-start': { name: 'Where should you start?', canBeSkipped: true },
        },
      },
      'voice-and-throat-sensitivity': {
        name: 'Voice and throat sensitivity',
        progressLabel: 'Part 2 of 5',
        canBeSkipped: true,
        tasks: {
          'voice-changes-and-irritable-throat-in-long-covid':
            'Voice changes and irritable throat in Long Covid',
          'common-changes-to-your-voice-and-throat-in-long-covid': {
            name: 'Common changes to your voice and throat in Long Covid',
            article: 'article-1p17-common-changes-in-your-voice-and-throat-in-long-covid',
          },
          'what-if-i-was-in-hospital-with-covid-19': {
            name: 'What if I was in hospital with Covid-19?',
            article: 'article-1p17-what-if--was-in-hospital-with-covid19',
          },
          'will-my-voice-and-throat-return-to-normal': 'Will my voice and throat return to normal?',
          'throat-tightness-and-discomfort': 'Throat tightness and discomfort',
          'why-does-long-covid-affect-your-voice-and-throat':
            'Why does Long Covid affect your voice and throat?',
          'how-your-voicebox-works': 'How your voicebox works',
          'ways-to-improve-your-voice-and-irritable-throat':
            'Ways to improve your voice and irritable throat',
          'what-is-acid-reflux': 'What is acid reflux?',
          'how-other-common-symptoms-in-long-covid-affect-the-voice':
            'How other common symptoms in Long Covid affect the voice',
          'when-to-seek-more-help': 'When to seek more help',
        },
      },
      swallowing: {
        name: 'Swallowing',
        progressLabel: 'Part 3 of 5',
        canBeSkipped: true,
        tasks: {
          swallowing: 'Swallowing',
          'common-changes-in-swallowing-in-long-covid':
            'Common changes in swallowing in Long Covid',
          'why-does-long-covid-affect-my-swallowing': 'Why does Long Covid affect my swallowing?',
          practical: 'Practical tips for swallowing',
          'how-you-can-improve-your-swallowing': 'How you can improve your swallowing',
        },
      },
      'acid-reflux': {
        name: 'Acid reflux',
        progressLabel: 'Part 4 of 5',
        canBeSkipped: true,
        tasks: {
          'whats-in-this-section': "What's in this section?",
          'what-is-reflux': 'What is reflux?',
          'what-are-the-symptoms': 'What are the symptoms?',
          'what-causes-reflux': 'What causes reflux?',
          'how-can-i-protect-my-throat-from-reflux': {
            name: 'How can I protect my throat from reflux?',
            article: 'article-1p17-how-can--protect-my-throat-from-reflux',
          },
        },
      },
      'what-to-do-next': {
        name: 'What to do next',
        progressLabel: 'Part 5 of 5',
        canBeSkipped: true,
        tasks: {
          'well-done-for-finishing-the-programme': 'Well done for finishing the programme',
        },
      },
    },
  },
);
