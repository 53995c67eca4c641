import endPicture from '../../pictures/introduction/QLA_app_intro_end.png';
import libraryPicture from '../../pictures/introduction/QLA_app_intro_library.png';
import healthPicture from '../../pictures/introduction/QLA_app_intro_myhealth.png';
import startPicture from '../../pictures/introduction/QLA_app_intro_start.png';
import todayPicture from '../../pictures/introduction/QLA_app_intro_today.png';
import { card, finalCard } from './card';
import { libraryParagraphs, todayParagraphs } from './cards';

/** For patients who have nothing but the articles about arthritis and a few tools. */
export const arthritisCards = () => [
  card({
    title: 'App Synopsis',
    heading: 'Welcome to Quenlow',
    picture: startPicture,
    paragraphs: ['This app helps you to learn about, understand and track your condition better.'],
  }),
  card({
    title: 'Today',
    heading: 'Today',
    picture: todayPicture,
    paragraphs: todayParagraphs,
  }),
  card({
    title: 'Library',
    heading: 'Library',
    picture: libraryPicture,
    paragraphs: libraryParagraphs(false),
  }),
  card({
    title: 'My Duradu',
    heading: 'My health',
    picture: healthPicture,
    paragraphs: [
      'This is where you find some additional helpful tools.',
      'You can track and manage your condition with tools such as a symptom tracker and fatigue diaries.',
    ],
  }),
  finalCard({
    title: 'Get started',
    heading: 'Get started',
    picture: endPicture,
    paragraphs: ['Begin by exploring the resources in the library.'],
  }),
];
