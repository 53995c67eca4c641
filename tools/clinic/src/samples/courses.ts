import type { Article, Package } from '../content/packages';
import courses from './courses.json';

const film =
  '<bunnynetvideo videoid="video-1" libraryid="lib-1" caption="A film for this session"></bunnynetvideo>';

const opening = (title: string) => `<p><strong>${title}</strong> is part of your programme.</p>
<p>Read it in your own time, and take a break when you need one. You can come back to it whenever you like.</p>`;

const [think, practise, rest, share] = [
  'Think of a moment in the past week when this mattered to you. What helped? What would you do in the same way again?',
  'Choose one small thing to try today. Small steps that you repeat do more for you than a big one that wears you out.',
  'Some days are harder than others. Do less on those days, and go on when you feel better. You have not lost what you have learned.',
  'It can help to tell somebody close to you what you are trying out. Your clinic is there for you, too, when you have a question.',
].map((text) => `<p>${text}</p>`);

const more = `<section-subheading>Try it out</section-subheading>${practise}${rest}
<section-subheading>You are not alone</section-subheading>${share}${think}
<section-subheading>Before you go on</section-subheading>${rest}${practise}`;

/** The third article of each session on sex and relationships. */
const isFilm = (id: string) => /^article-1p02--.*-3$/.test(id);

/** Every other one fits on a screen; the rest have to be scrolled. */
const article = ([id, title]: readonly [string, string], index: number): Article => ({
  id,
  title,
  sections: [
    {
      id: `section-${id}`,
      html: [opening(title), isFilm(id) ? film : think, index % 2 === 0 ? '' : more].join('\n'),
    },
  ],
});

/** What the programmes of the application read. Library and search leave them out. */
export const courseLibraries: Readonly<Record<string, (version: number) => Package>> =
  Object.fromEntries(
    Object.entries(courses).map(([id, { title, articles }]) => [
      id,
      (version) => ({
        id,
        version,
        title,
        contents: [],
        articles: Object.entries(articles).map(article),
      }),
    ]),
  );
