import { definePlan } from '@ql/domain/programmes';

export const lungCancer = definePlan('LUNG-CANCER-GETTING-STARTED-WITH-THE-APP', {
  name: 'Getting started with the app',
  theme: 'teal',
  strapline: 'Get to know the app, and how it helps you to keep active and eat well',
  summary:
    'You will learn how to follow the exercise videos, track your progress, find advice on food and write to your clinic.',
  blurHash: 'L~M7V[oLo1oL~Bf6a|fkWBWVWVWV',
  shouldBeCompletedAtLeastOnce: true,
  articles: { packageId: 'ql-c-lc', prefix: 'article-1p14-' },
  parts: {
    introduction: {
      name: 'Introduction',
      progressLabel: 'Step 1 of 4',
      tasks: {
        'getting-started': 'Getting started',
        'tracking-your-progress': 'Tracking your progress',
        'take-a-break-intro': { name: 'Take a break', article: 'article-1p14-take--break' },
        'whats-in-the-library': {
          name: "What's in the Library?",
          article: 'article-1p14-whats-in-library',
        },
      },
    },
    exercise: {
      name: 'Exercise',
      progressLabel: 'Step 2 of 4',
      tasks: {
        'why-should-i-be-more-active': {
          name: 'Why should I be more active?',
          strapline: 'About the exercise videos that you can follow at home every day',
          article: 'article-1p14-why-should--be-more-active',
        },
        'lets-move': "Let's move",
        'how-do-i-follow-the-exercise-videos': {
          name: 'How do I follow the exercise videos?',
          article: 'article-1p14-how-do--follow-the-daily-exercise-videos',
        },
        'how-often-do-i-follow-the-exercise-videos': {
          name: 'How often do I follow the exercise videos?',
          article: 'article-1p14-how-often-do--do-the-exercise-class-videos',
        },
        'how-can-i-track-my-exercise-and-physical-activity-progress': {
          name: 'How can I track my exercise and physical activity progress?',
          article: 'article-1p14-how-can--track-my-exercise-and-physical-activity-progress',
        },
        'how-do-i-monitor-my-strength-progress': {
          name: 'How do I monitor my strength progress?',
          article: 'article-1p14-how-do--monitor-my-strength-progress',
        },
        'how-do-i-set-myself-goals': {
          name: 'How do I set myself goals?',
          article: 'article-1p14-how-do--set-myself-goals',
        },
        'take-a-break-exercise': { name: 'Take a break', article: 'article-1p14-take--break-2' },
      },
    },
    nutrition: {
      name: 'Nutrition',
      progressLabel: 'Step 3 of 4',
      tasks: {
        'nutrition-task': { name: 'Nutrition', article: 'article-1p14-nutrition' },
        'why-is-good-nutrition-important': 'Why is good nutrition important?',
        'nutrition-content-in-the-library': 'Nutrition content in the Library',
      },
    },
    'nearly-there': {
      name: 'Nearly there',
      progressLabel: 'Step 4 of 4',
      tasks: {
        'communicating-with-your-clinic': {
          name: 'Communicating with your clinic',
          article: 'article-1p14-2way-messaging',
        },
        'youve-finished-the-programme': {
          name: "You've finished the programme",
          strapline: 'Where to go from here',
        },
      },
    },
  },
});
