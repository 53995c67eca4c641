import { styled, useTheme } from '../theme/styled';
import { readMarkup } from './markup';
import { Text, type TextProps } from './text';

export const Bold = styled(Text, {}, (_, { primitives }) => primitives.font.weight.bold);

export interface ThemedStyledTextProps extends TextProps {
  /** May hold `<b>bold</b>`, `<i>italic</i>` and `<bi>bold italic</bi>`. */
  children: string;
}

export function ThemedStyledText({ children, ...inputs }: ThemedStyledTextProps) {
  const { weight, italic } = useTheme().primitives.font;
  return (
    <Text {...inputs}>
      {readMarkup(children).map((span, index) => {
        if (!span.bold && !span.italic) return span.text;
        // The font has no bold italic cut: the platform slants the bold one.
        const style = span.bold
          ? [weight.bold, span.italic && { fontStyle: 'italic' as const }]
          : italic;
        return (
          <Text key={index} style={style}>
            {span.text}
          </Text>
        );
      })}
    </Text>
  );
}
