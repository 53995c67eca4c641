/** Words end at blanks, punctuation, digits and capitals; an apostrophe belongs to its word. */
const wordsOf = (text: string): readonly string[] =>
  text.replace(/['’]/g, '').match(/\p{Lu}?\p{Ll}+|\p{Lu}+(?!\p{Ll})|\p{N}+/gu) ?? [];

/** "taken daily" becomes "Taken daily". */
export const withCapital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

const capitalised = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();

/** "Before you start" becomes "before-you-start". */
export const kebabCase = (text: string) => wordsOf(text).join('-').toLowerCase();

/** "before-you-start" becomes "BeforeYouStart". */
export const pascalCase = (text: string) => wordsOf(text).map(capitalised).join('');

/** "before-you-start" becomes "beforeYouStart". */
export function camelCase(text: string): string {
  const joined = pascalCase(text);
  return joined.charAt(0).toLowerCase() + joined.slice(1);
}

/** "report flare-ups" becomes "Report Flare Ups". */
export const startCase = (text: string) => wordsOf(text).map(withCapital).join(' ');

/** Such as A&E, COVID-19, PSA and PhD. */
const ACRONYM = /^(?:[A-Z]&[A-Z]|[A-Z]+[-.][A-Z0-9]+|[A-Z][A-Z0-9]+|[A-Z]+[a-z][A-Z]+),?$/;

/** "PSA level" stays as it is, "Bowel symptoms" and "WEIGHT LOSS" are put in lower case. */
export function lowercaseExcludingAcronyms(text: string): string {
  const words = text.split(' ');
  const isShouted = words.filter(Boolean).length > 1 && !/[a-z]/.test(text);
  if (isShouted) return text.toLowerCase();
  return words.map((word) => (ACRONYM.test(word) ? word : word.toLowerCase())).join(' ');
}

/** "Record PSA Level" becomes "Record PSA level". */
export const sentenceCase = (text: string) => withCapital(lowercaseExcludingAcronyms(text));
