import { Children, type ReactNode } from 'react';

/** No line ends within "8:00 pm". */
export function unbroken(
  children: ReactNode,
  draw: (text: string) => ReactNode = (text) => text,
): ReactNode {
  const drawn = (child: ReactNode) =>
    typeof child === 'string' ? draw(child.replace(/(\d) (?=[ap]m\b)/g, '$1\u00a0')) : child;
  return Array.isArray(children) ? Children.map(children, drawn) : drawn(children);
}
