import { definePlan } from '@ql/domain/programmes';

export const brainFog = definePlan('MORVA-WXL-CORONAVIRUS-BRAIN-FOG', {
  name: 'Brain Fog treatment',
  theme: 'green',
  strapline: 'Ideas for clearer thinking, better concentration and a more reliable memory',
  summary:
    'You will learn what brain fog is and why it happens, and try out ways to help your memory, your attention and your search for words.',
  blurHash: 'L;PPDAWCWBay~ooLj[j[IVj[ofj[',
  articles: { packageId: 'ql-cv-cr', prefix: 'article-1p05--' },
  parts: {
    'welcome-to-the-brain-fog-treatment-programme': {
      name: 'Welcome to the Brain Fog treatment programme',
      progressLabel: 'Introduction',
      tasks: {
        'whats-in-the-programme': "What's in the programme?",
        'working-through-the-sections': 'Working through the sections',
      },
    },
    'section-1-what-is-brain-fog': {
      name: 'Section 1: What is brain fog?',
      progressLabel: 'Section 1 of 5',
      tasks: {
        'in-this-section-1': 'In this section',
        'what-is-brain-fog': 'What is brain fog?',
        'what-causes-brain-fog': 'What causes brain fog?',
        'how-is-brain-fog-affecting-you': 'How is brain fog affecting you?',
        'section-1-activities': 'Section 1 activities',
      },
    },
    'section-2-short-term-memory': {
      name: 'Section 2: Short-term memory',
      progressLabel: 'Section 2 of 5',
      tasks: {
        'in-this-section-2': 'In this section',
        'trouble-remembering-things': 'Trouble remembering things',
        'ideas-to-help-2': 'Ideas to help',
        'section-2-activities': 'Section 2 activities',
      },
    },
    'section-3-concentration-attention-and-slowed-down-thinking': {
      name: 'Section 3: Concentration, attention and slowed down thinking',
      progressLabel: 'Section 3 of 5',
      tasks: {
        'in-this-section-3': 'In this section',
        'why-is-it-so-hard-to-concentrate': 'Why is it so hard to concentrate?',
        'ideas-to-help-3': 'Ideas to help',
        'section-3-activities': 'Section 3 activities',
      },
    },
    'section-4-difficulty-remembering-or-finding-words': {
      name: 'Section 4: Difficulty remembering or finding words',
      progressLabel: 'Section 4 of 5',
      tasks: {
        'in-this-section-4': 'In this section',
        'problems-with-remembering-or-finding-words': 'Problems with remembering or finding words',
        'ideas-to-help-4': 'Ideas to help',
        'section-4-activities': 'Section 4 activities',
      },
    },
    'section-5-deciding-what-to-do-from-here': {
      name: 'Section 5: Deciding what to do from here',
      progressLabel: 'Section 5 of 5',
      tasks: {
        'quiz-of-all-the-sections': 'Quiz of all the sections',
        'how-are-you-doing': 'How are you doing?',
        'choosing-what-to-do-next': 'Choosing what to do next',
      },
    },
  },
});
