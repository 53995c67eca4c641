import { definePlan } from '@ql/domain/programmes';

export const anxiety = definePlan('MORVA-WXL-CORONAVIRUS-ANXIETY', {
  name: 'Stress and Anxiety treatment',
  theme: 'blue-green',
  strapline: 'Ten short sections that help you to feel calmer and more in control',
  summary:
    'You will learn what stress and anxiety do to your mind and body, and build a set of tools for difficult moments.',
  blurHash: 'L=KL,FR*jajs_4kCj[j@M|oMayay',
  articles: { packageId: 'ql-cv-cr', prefix: 'article-' },
  parts: {
    'welcome-to-the-stress-and-anxiety-treatment-programme': {
      name: 'Welcome to the Stress and Anxiety treatment programme',
      progressLabel: 'Introduction',
      tasks: {
        'whats-in-the-programme': {
          name: "What's in the programme?",
          strapline: 'Start here to see what the programme holds',
        },
        'overview-of-the-10-sections': {
          name: 'Overview of the 10 sections',
          article: 'article-overview-of-the-sections',
        },
      },
    },
    'section-1-what-anxiety-is': {
      name: 'Section 1: What anxiety is',
      progressLabel: 'Section 1 of 10',
      tasks: {
        'section-1-overview': 'Section 1 overview',
        'covid-19-can-cause-anxiety': {
          name: 'Covid-19 can cause anxiety',
          article: 'article-covid19-can-cause-anxiety',
        },
        'the-anxiety-questionnaire': 'The anxiety questionnaire',
        'what-do-we-mean-by-anxiety': 'What do we mean by anxiety?',
        'anxiety-can-give-you-different-symptoms': 'Anxiety can give you different symptoms',
        'become-your-own-anxiety-coach': 'Become your own anxiety coach',
        'setting-goals': 'Setting goals',
        'section-1-actions': 'Section 1 actions',
        'section-1-quiz': 'Section 1 quiz',
      },
    },
    'section-2-anxiety-first-aid-grounding-techniques': {
      name: 'Section 2: Anxiety first aid—Grounding techniques',
      progressLabel: 'Section 2 of 10',
      tasks: {
        'how-did-section-1-go-for-you': 'How did Section 1 go for you?',
        'section-2-overview': 'Section 2 overview',
        'what-are-grounding-techniques': 'What are grounding techniques?',
        'paying-attention-here-and-now': 'Paying attention here and now',
        '5-4-3-2-1-technique': '5-4-3-2-1 technique',
        'make-a-grounding-kit': {
          name: 'Make a grounding kit',
          article: 'article-make-aa-grounding-kit',
        },
        'practise-your-techniques': 'Practise your techniques',
        'section-2-actions': 'Section 2 actions',
        'section-2-quiz': 'Section 2 quiz',
      },
    },
    'section-3-how-stress-affects-your-body': {
      name: 'Section 3: How stress affects your body',
      progressLabel: 'Section 3 of 10',
      tasks: {
        'how-did-section-2-go-for-you': 'How did Section 2 go for you?',
        'section-3-overview': 'Section 3 overview',
        'your-bodys-response-to-stress': "Your body's response to stress",
        'measuring-your-anxiety-helps': 'Measuring your anxiety helps',
        'the-anxiety-scale': 'The anxiety scale',
        'relaxation-exercises': 'Relaxation exercises',
        'relax-muscle-by-muscle': 'Relax muscle by muscle',
        'section-3-actions': 'Section 3 actions',
        'section-3-quiz': 'Section 3 quiz',
      },
    },
    'section-4-panic-attacks': {
      name: 'Section 4: Panic attacks',
      progressLabel: 'Section 4 of 10',
      tasks: {
        'its-still-early-days': "It's still early days",
        'how-did-section-3-go-for-you': 'How did Section 3 go for you?',
        'section-4-overview': 'Section 4 overview',
        'what-are-panic-attacks': 'What are panic attacks?',
        'what-happens-in-a-panic-attack': {
          name: 'What happens in a panic attack?',
          article: 'article-what-happens-in-aa-panic-attack',
        },
        'panic-attack-diary': 'Panic attack diary',
        'section-4-actions': 'Section 4 actions',
        'section-4-quiz': 'Section 4 quiz',
      },
    },
    'section-5-thinking-and-anxiety': {
      name: 'Section 5: Thinking and anxiety',
      progressLabel: 'Section 5 of 10',
      tasks: {
        'how-did-section-4-go-for-you': 'How did Section 4 go for you?',
        'section-5-overview': 'Section 5 overview',
        'understanding-your-anxiety-symptoms': 'Understanding your anxiety symptoms',
        'the-anxiety-equation': 'The anxiety equation',
        'anxious-thinking': 'Anxious thinking',
        'balancing-thoughts': 'Balancing thoughts',
        'section-5-actions': 'Section 5 actions',
        'section-5-quiz': 'Section 5 quiz',
      },
    },
    'section-6-the-dropping-anchor-technique': {
      name: 'Section 6: The Dropping anchor technique',
      progressLabel: 'Section 6 of 10',
      tasks: {
        'how-did-section-5-go-for-you': 'How did Section 5 go for you?',
        'section-6-overview': 'Section 6 overview',
        'dropping-anchor-technique': 'Dropping anchor technique',
        'section-6-actions': 'Section 6 actions',
        'section-6-quiz': 'Section 6 quiz',
      },
    },
    'section-7-help-with-sleep-and-with-memories': {
      name: 'Section 7: Help with sleep and with memories',
      progressLabel: 'Section 7 of 10',
      tasks: {
        'how-are-all-the-tools-going-so-far': 'How are all the tools going so far?',
        'section-7-overview': 'Section 7 overview',
        'trouble-sleeping': 'Trouble sleeping',
        'sleep-diary': 'Sleep diary',
        memories: 'Memories',
        'section-7-actions': 'Section 7 actions',
        'section-7-quiz': 'Section 7 quiz',
      },
    },
    'section-8-managing-worry': {
      name: 'Section 8: Managing worry',
      progressLabel: 'Section 8 of 10',
      tasks: {
        'how-did-section-7-go-for-you': 'How did Section 7 go for you?',
        'section-8-overview-and-briefly-9-and-10': 'Section 8 overview, and briefly 9 and 10',
        'worry-and-what-you-can-do-about-it': 'Worry, and what you can do about it',
        'the-worry-time-exercise': 'The Worry time exercise',
        'further-help-with-worry': 'Further help with worry',
        'section-8-actions': 'Section 8 actions',
        'section-8-quiz': 'Section 8 quiz',
      },
    },
    'section-9-being-kind-to-yourself': {
      name: 'Section 9: Being kind to yourself',
      progressLabel: 'Section 9 of 10',
      tasks: {
        'how-did-section-8-go-for-you': 'How did Section 8 go for you?',
        'section-9-overview': 'Section 9 overview',
        'how-would-you-talk-to-a-friend': {
          name: 'How would you talk to a friend?',
          article: 'article-how-would-you-talk-to-aa-friend',
        },
        'self-compassion': { name: 'Self-compassion', article: 'article-selfcompassion' },
        'develop-a-compassionate-image': {
          name: 'Develop a compassionate image',
          article: 'article-develop-aa-compassionate-image',
        },
        'section-9-actions': 'Section 9 actions',
        'section-9-quiz': 'Section 9 quiz',
      },
    },
    'section-10-deciding-what-youll-do-from-here': {
      name: "Section 10: Deciding what you'll do from here",
      progressLabel: 'Section 10 of 10',
      tasks: {
        'how-did-section-9-go-for-you': 'How did Section 9 go for you?',
        'quiz-of-all-the-sections': 'Quiz of all the sections',
        'section-10-overview': 'Section 10 overview',
        'going-on-from-here': 'Going on from here',
        'what-works-best-for-you': 'What works best for you?',
        'talk-to-someone': 'Talk to someone',
        'where-else-can-i-get-help-with-anxiety': {
          name: 'Where else can I get help with anxiety?',
          article: 'article-where-else-can-ii-get-help-with-anxiety',
        },
        'choosing-what-to-look-at-next': 'Choosing what to look at next',
      },
    },
  },
});
