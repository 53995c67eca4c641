import type { Location } from '@ql/domain/content';
import { createContext, useContext, type ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { IconArrowOpen } from '../../drawings';
import { useTheme } from '../../theme';
import { Text } from '../../widgets';
import { lineTags, linkLook } from './line-tags';
import { openLink, readLink } from './links';
import type { Attributes, Part } from './read-page';

/** The one that is read. */
export const ArticleContext = createContext<Location | undefined>(undefined);

interface Look {
  readonly style?: StyleProp<TextStyle>;
  readonly role?: 'heading';
  /** In a narrow place: letters get smaller before a word is broken. */
  readonly adjustsFontSizeToFit?: boolean;
}

const LineLook = createContext<Look>({});

interface LinesInputs extends Look {
  readonly children: ReactNode;
}

/** What all lines within it look like, on top of the look around it. */
export function Lines({ style, children, ...inputs }: LinesInputs) {
  const outer = useContext(LineLook);
  const look = { ...outer, ...inputs, style: [outer.style, style] };
  return <LineLook value={look}>{children}</LineLook>;
}

interface WordsInputs {
  readonly parts: readonly Part[];
  /** Text within text begins anew, so each gets the whole of it. */
  readonly style: StyleProp<TextStyle>;
}

/** What a press on a link does; nothing for one whose address was unsafe. */
export function useLink({ href }: Attributes) {
  const article = useContext(ArticleContext);
  if (!href || !article) return undefined;
  return { open: () => void openLink(href, article), leadsOutside: readLink(href).leadsOutside };
}

interface LinkInputs extends WordsInputs {
  readonly attributes: Attributes;
}

function Link({ attributes, parts, style }: LinkInputs) {
  const theme = useTheme();
  const link = useLink(attributes);
  if (!link) return <Words parts={parts} style={style} />;
  const look = [style, linkLook(theme)];
  return (
    <>
      <Text role="link" style={look} onPress={link.open}>
        <Words parts={parts} style={look} />
        {link.leadsOutside && (
          // No line breaks beside the icon.
          <>
            {'\u202F'}
            <IconArrowOpen width={14} height={14} fill={theme.text.linkColor} />
          </>
        )}
      </Text>
      {/* Where a link is the whole text, a screen reader of iOS would press beside it after scrolling. */}
      {'\u2060'}
    </>
  );
}

function Words({ parts, style }: WordsInputs) {
  const theme = useTheme();
  return parts.map((part, place) => {
    if (typeof part === 'string') return part;
    const { name, parts: within } = part;
    if (name === 'a') return <Link key={place} {...part} style={style} />;
    const look = [style, lineTags[name]?.(theme)];
    return (
      <Text key={place} style={look}>
        <Words parts={within} style={look} />
      </Text>
    );
  });
}

export function Line({ parts }: Pick<WordsInputs, 'parts'>) {
  const look = useContext(LineLook);
  return (
    <Text {...look}>
      <Words parts={parts} style={look.style} />
    </Text>
  );
}
