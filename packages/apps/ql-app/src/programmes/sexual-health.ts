import { definePlan } from '@ql/domain/programmes';

/** Four tasks around a film, the same in each session. */
const session = (number: number, topic: string, name: string) => ({
  [`session-${number}-${topic}`]: {
    name: `Session ${number}: ${name}`,
    progressLabel: `Session ${number} of 8`,
    tasks: {
      [`introduction-${number}`]: {
        name: 'Introduction',
        strapline: 'Welcome to this session',
        article: `article-1p02--${topic}-1`,
      },
      [`session-aims-${number}`]: {
        name: 'Session aims',
        strapline: 'Take a moment to think about this before you watch the video',
        article: `article-1p02--${topic}-2`,
      },
      [`video-${number}`]: {
        name: 'Video',
        strapline: 'Watch the video, together with your partner if you have one',
        article: `article-1p02--${topic}-3`,
      },
      [`summary-${number}`]: {
        name: 'Summary',
        strapline: 'The most important messages to take away',
        article: `article-1p02--${topic}-4`,
      },
    },
  },
});

export const sexualHealth = definePlan('WXL-PELVIC-DURADU-PROSTATE-CANCER-SEXUAL-DURADU', {
  name: 'Sexual Duradu',
  theme: 'pink-red',
  strapline: 'Eight video sessions on sex and relationships after treatment for prostate cancer',
  summary:
    'You will learn how treatment can change your sex life, what can help, and how to talk about it. You can follow the sessions on your own or with a partner.',
  blurHash: 'L~MZ~;sojZjt~Bfjj[j[RkR+WVa|',
  articles: { packageId: 'ql-ph-pc', prefix: 'article-1p02-' },
  parts: {
    introduction: {
      name: 'Introduction',
      progressLabel: 'Introduction',
      tasks: {
        welcome: {
          name: 'Welcome',
          strapline: 'How this programme can help you',
          article: 'article-1p02--introduction',
        },
      },
    },
    ...session(1, 'communication', 'Communication'),
    ...session(2, 'diagnosis-and-asking-for-help', 'Diagnosis and asking for help'),
    ...session(3, 'effects-of-treatment', 'Effects of treatment'),
    ...session(4, 'sex-therapy', 'Sex therapy'),
    ...session(5, 'when-intimacy-changes', 'When intimacy changes'),
    ...session(6, 'erectile-difficulties', 'Erectile difficulties'),
    ...session(7, 'sex-toys', 'Sex Toys'),
    ...session(8, 'lubricants', 'Lubricants'),
    'deciding-what-to-do-from-here': {
      name: 'Deciding what to do from here',
      progressLabel: 'What next',
      tasks: { 'what-next': 'What next?' },
    },
  },
});
