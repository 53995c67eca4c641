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
