import { openOutside } from '@ql/application/links';

import { BasicText, ContentLink, ThemedStyledText } from '../../widgets';

interface LinkedParagraphInputs {
  /** May hold `<b>bold</b>`, `<i>italic</i>` and `[a link](its target)`. */
  readonly children: string;
  readonly openLink?: (target: string) => void;
}

export const LinkedParagraph = ({ children, openLink = openOutside }: LinkedParagraphInputs) => (
  <BasicText>
    {children.split(/(\[[^\]]+\]\([^)]+\))/).map((part, place) => {
      const [, text, target] = /^\[(.+)\]\((.+)\)$/.exec(part) ?? [];
      if (!target) return <ThemedStyledText key={place}>{part}</ThemedStyledText>;
      return (
        <ContentLink key={place} role="link" onPress={() => openLink(target)}>
          {text}
        </ContentLink>
      );
    })}
  </BasicText>
);
