import { createContext, useContext } from 'react';

import { readMarkup } from '../widgets/markup';

export const withoutMarkup = (text: string) =>
  readMarkup(text)
    .map((span) => span.text)
    .join('');

/** Views of answers never see the question, but whatever answers it bears its text as a name. */
export const QuestionName = createContext('');

export const useQuestionName = () => useContext(QuestionName);
