import { Text, type TextProps } from './text';

/** In browsers a title gets smaller letters before one of its words is broken. */
export const WholeWords = (inputs: TextProps) => <Text adjustsFontSizeToFit {...inputs} />;
