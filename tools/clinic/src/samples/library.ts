import type { Article, Package } from '../content/packages';
import { courseLibraries } from './courses';

const LIBRARY = 'sample-library';
const EXERCISES = 'ql-msk-general';

const paragraphs = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('\n');

const welcome: Article = {
  id: 'article-welcome',
  title: 'Welcome',
  subtitle: 'Start here',
  pictures: ['leadImage', 'thumbnail'],
  sections: [
    {
      id: 'section-intro',
      title: 'Introduction',
      html: paragraphs(
        'This library was put together by the people who look after you at the clinic.',
        'Take your time with it. Nothing here needs to be read in one go, and you can come back to any page whenever you like.',
      ),
    },
    {
      id: 'section-find-your-way',
      title: 'How to find your way',
      html: `<ul><li>Start with what matters most to you today.</li>
<li>Use the bookmark to keep a page that you want to read again.</li>
<li>Share a page with your family if that helps them to understand.</li></ul>`,
      behaviours: { expandable: { startsExpanded: true } },
    },
    {
      id: 'section-questions',
      title: 'When you have a question',
      html: paragraphs(
        'Write it down when it comes to you, so that it is at hand when we next speak.',
      ),
      behaviours: { expandable: {} },
      subsections: [
        {
          id: 'section-urgent-questions',
          title: 'When it can’t wait',
          html: paragraphs(
            'Please call the clinic. Messages in the app are read on working days only.',
          ),
        },
      ],
    },
    {
      id: 'section-walking',
      title: 'A small first step',
      html: paragraphs(
        'A short walk each day is a good way to begin. Choose a route with a bench, and turn back before you are tired.',
      ),
      behaviours: {
        suggestGoal: {
          title: 'Walk a little every day',
          tasks: [{ title: 'Choose a route with a bench' }, { title: 'Walk for ten minutes' }],
        },
      },
    },
  ],
};

const sleep: Article = {
  id: 'article-sleep',
  title: 'Sleeping better',
  pictures: ['leadImage'],
  behaviours: {
    summarisable: { subtitle: 'Small habits for the evening' },
    relatedAssessments: { 'PHQ-9': { score: { minimum: { inclusive: 10 } } } },
  },
  sections: [
    {
      id: 'section-evening',
      title: 'The hour before bed',
      html: `<p>Try to keep the last hour of the day quiet. Many people find that it helps to:</p>
<ul><li>dim the lights and put the phone in another room,</li>
<li>have a warm drink without caffeine,</li>
<li>go to bed at about the same time each night.</li></ul>`,
    },
    {
      id: 'section-awake',
      title: 'Lying awake',
      html: paragraphs(
        'If you can’t sleep, get up for a while and read something light. Go back to bed when you feel sleepy.',
      ),
    },
  ],
};

const breathing: Article = {
  id: 'article-breathing',
  title: 'Breathing calmly',
  subtitle: 'Five minutes, sitting down',
  sections: [
    {
      id: 'section-breathing',
      html: paragraphs(
        'Sit comfortably with both feet on the floor. Rest one hand on your belly.',
        'Breathe in gently through your nose and feel your hand rise. Breathe out slowly, as if you were cooling soup.',
        'Go on for five minutes. Stop if you feel dizzy.',
      ),
    },
  ],
};

/** Everything that the text of a section can hold. */
const links: Article = {
  id: 'article-links',
  title: 'Links, pictures and films',
  sections: [
    {
      id: 'section-links',
      html: `<section-subheading>Read on</section-subheading>
<p>New here? Begin with the <a href="content://${LIBRARY}/article-welcome">welcome page</a>.
An <a href="content://missing/nothing">older page</a> is no longer part of the library.</p>
<p>These were never right: <a href="content://${LIBRARY}/article-sleep#section-awake">one part of a page</a>,
<a href="#section-links">this part</a>, <a href="content://${LIBRARY}/link-exercises">press ups</a>
and <a href="USER://media-consent/YouTube/manage">films in capitals</a>.</p>
<p>You can answer the <a href="assessment://PHQ-9/start">questionnaire about your mood</a> at any time,
and change what you agreed to about <a href="user://media-consent/YouTube/manage">films from outside</a>.</p>
<section-subheading>Get in touch</section-subheading>
<ul><li><a href="mailto:clinic@example.org?subject=Hello">Write to the clinic</a></li>
<li><a href="tel:01632960000">Call the clinic</a></li>
<li><a href="http://pages.ql.localhost:8100/support">Help with the app</a></li>
<li><a href="http://other-ql.localhost:8100/">A patients’ group nearby</a></li></ul>
<img src="images/picture.png">
<bunnynetvideo videoid="video-1" libraryid="lib-1" caption="Breathing along, one minute"></bunnynetvideo>
<youtube videoid="sample" caption="A walk by the river"></youtube>
<youtube videoid="sample-2" caption="The same walk in winter"></youtube>`,
    },
    {
      id: 'section-more-films',
      title: 'More films',
      html: '<youtube videoid="sample-3" caption="A walk in the rain"></youtube>',
      behaviours: { expandable: {} },
    },
    {
      id: 'section-forms-of-text',
      title: 'Steps, times and words',
      html: `<ol start="3"><li>Stand up slowly.<ol><li>Hold the back of a chair.</li><li>Breathe out.</li></ol></li>
<li>Sit down again.</li></ol>
<table><tr><th>Day</th><th>Walk</th></tr><tr><td>Monday</td><td>10 minutes</td></tr>
<tr><td>Thursday</td><td>15 minutes, with a rest on the bench by the river</td></tr></table>
<blockquote>I only went as far as the gate at first. <em>That was enough.</em></blockquote>
<a href="content://${LIBRARY}/article-welcome"><img src="images/picture.png" alt="The welcome page"></a>
<p>http://other-ql.localhost:8100/a/long/address/without/any/blanks/that/somebody/copied/from/their/browser</p>`,
    },
  ],
};

const illnesses: Article = {
  id: 'article-illnesses',
  title: 'Living with ME or Sjögren’s',
  subtitle: 'A bowel diary, and people who listen',
  sections: [
    {
      id: 'section-bowel-diary',
      title: 'A day in a diary',
      html: `<table><tr><th rowspan="2">Day</th><th colspan="2">What you write down</th></tr>
<tr><th>When</th><th>How it felt</th></tr>
<tr><td rowspan="2">Monday</td><td>8 am</td><td>No trouble</td></tr>
<tr><td>6 pm</td><td>Cramps, after a late lunch</td></tr>
<tr><td>Tuesday</td><td>9 am</td></tr></table>`,
    },
    {
      id: 'section-help',
      title: 'People who listen',
      html: `<ul><li><a href="tel:01632%20960000">Call the help line</a></li>
<li><a href="sms:85258">Text the help line</a></li>
<li><a href="mailto:help@example.org?Subject=Diary">Write to the help line</a></li>
<li><a href="user://nobody/knows">A page that is gone</a></li></ul>`,
    },
  ],
};

/** The second version renames one article, drops another, and has a link that leads nowhere. */
function sampleLibrary(version: number): Package {
  const articles =
    version === 1
      ? [welcome, sleep, breathing, links, illnesses]
      : [welcome, { ...sleep, title: 'Rest and sleep' }, links, illnesses];
  return {
    id: LIBRARY,
    version,
    title: 'Living well',
    subtitle: 'From the team at your clinic',
    contents: [
      'article-welcome',
      'collection-everyday',
      'link-exercises',
      'article-links',
      'article-illnesses',
    ],
    articles,
    collections: [
      {
        id: 'collection-everyday',
        title: 'Everyday life',
        subtitle: 'Sleep, rest and movement',
        pictures: ['leadImage'],
        contents: [
          'article-sleep',
          'article-breathing',
          'article-welcome',
          'link-exercises',
          ...(version === 1 ? [] : ['link-nowhere']),
          // A mistake of the authors that the application has to bear.
          'collection-everyday',
        ],
      },
    ],
    links: [
      {
        id: 'link-exercises',
        target: { packageId: EXERCISES, id: 'article-exercise-decline-press-ups' },
      },
      { id: 'link-nowhere', target: { packageId: 'missing', id: 'nothing' } },
    ],
  };
}

const exercise = (id: string, title: string, ...steps: string[]): Article => ({
  id,
  title,
  pictures: ['leadImage'],
  sections: [{ id: `section-${id}`, html: paragraphs(...steps) }],
});

const exerciseLibrary = (version: number): Package => ({
  id: EXERCISES,
  version,
  title: 'Exercises',
  subtitle: 'To do at home',
  contents: [
    'article-exercise-sit-to-stand',
    'article-exercise-heel-raises',
    'article-exercise-decline-press-ups',
    'article-26-weeks-after-acl-surgery',
  ],
  articles: [
    exercise(
      'article-exercise-sit-to-stand',
      'Sit to stand',
      'Sit on a firm chair with your feet under your knees.',
      'Lean forward, stand up, and sit down again slowly. Use your hands if you need to.',
    ),
    exercise(
      'article-exercise-heel-raises',
      'Heel raises',
      'Stand behind a chair and hold its back.',
      'Rise onto your toes, wait for a moment, and lower your heels slowly.',
    ),
    exercise(
      'article-exercise-decline-press-ups',
      'Decline press ups',
      'Put your feet on a low, steady step and your hands on the floor below your shoulders.',
      'Bend your elbows and lower your chest, then push up again. Keep your back straight.',
    ),
    exercise(
      'article-26-weeks-after-acl-surgery',
      '2-6 weeks after ACL surgery',
      'Your knee may still be swollen at the end of the day. This is common and settles with time.',
      'Raise your leg when you rest, and do the exercises that your physiotherapist showed you.',
    ),
  ],
});

/** For builds without accounts. */
const pinchlyLibrary = (version: number): Package => ({
  id: 'pinchly',
  version,
  title: 'Pelvic floor exercises',
  contents: ['article-getting-started'],
  articles: [
    exercise(
      'article-getting-started',
      'Getting started',
      'Sit, stand or lie down comfortably.',
      'Squeeze and lift as if you were stopping the flow of urine, then let go completely.',
    ),
  ],
});

/** Has no picture of its own, which the library asks for. Nobody has it before a test assigns it. */
const plainLibrary = (version: number): Package => ({
  id: 'plain-library',
  version,
  title: 'Leaflets',
  withoutLeadImage: true,
  contents: ['article-leaflet'],
  articles: [exercise('article-leaflet', 'Your visit', 'Please bring a list of your medicines.')],
});

export const libraries: Readonly<Record<string, (version: number) => Package>> = {
  [LIBRARY]: sampleLibrary,
  [EXERCISES]: exerciseLibrary,
  pinchly: pinchlyLibrary,
  'plain-library': plainLibrary,
  ...courseLibraries,
};
