import { definePlan } from '@ql/domain/programmes';

export const mindfulness = definePlan('MORVA-WXL-CORONAVIRUS-MINDFULNESS-MEDITATIONS', {
  name: 'Mindfulness meditations',
  theme: 'mauve',
  strapline: 'Seven guided meditations to help you to rest, sleep and feel more at ease',
  summary:
    'You will learn what mindfulness is and try it in short meditations. Come back to your favourites as often as you like.',
  blurHash: 'L~M%iqbHWVay~Bayf6f6NGj[oLj[',
  articles: { packageId: 'ql-cv-cr', prefix: 'article-1p03--' },
  parts: {
    'welcome-to-the-mindfulness-meditations-programme': {
      name: 'Welcome to the Mindfulness Meditations programme ',
      progressLabel: 'Section 1 of 1',
      tasks: {
        'what-is-mindfulness': 'What is mindfulness?',
        'meditation-1-the-body-scan': 'Meditation 1: The body scan',
        'meditation-2-you-are-not-your-thoughts': 'Meditation 2: You are not your thoughts',
        'meditation-3-body-scan-for-sleep': 'Meditation 3: Body scan for sleep',
        'meditation-4-compassionate-acceptance': 'Meditation 4: Compassionate acceptance',
        'meditation-5-three-step-breathing-space': {
          name: 'Meditation 5: Three-step breathing space',
          article: 'article-1p03--meditation-5-threestep-breathing-space',
        },
        'meditation-6-noticing-pleasant-experiences': 'Meditation 6: Noticing pleasant experiences',
        'meditation-7-exploring-the-4-bs-of-the-breath': {
          name: "Meditation 7: Exploring the '4Bs' of the breath",
          article: 'article-1p03--meditation-7-exploring-the-4bs-of-the-breath',
        },
        'what-next': 'What next?',
      },
    },
  },
});
