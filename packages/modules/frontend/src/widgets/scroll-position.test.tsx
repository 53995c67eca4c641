import { act, cleanup, render, screen } from '@testing-library/react';
import { Animated } from 'react-native';
import { afterEach, expect, test } from 'vitest';

import { createScrollPosition } from './scroll-position';

afterEach(cleanup);

test.each([
  { content: 0, offset: 0, top: 0, bottom: 0 },
  { content: 250, offset: 0, top: 0, bottom: 0 },
  { content: 330, offset: 0, top: 0, bottom: 0.5 },
  { content: 330, offset: 30, top: 0.6, bottom: 0 },
  { content: 900, offset: 200, top: 1, bottom: 1 },
  { content: 900, offset: -40, top: 0, bottom: 1 },
])('$content high in 300, scrolled by $offset', ({ content, offset, top, bottom }) => {
  const position = createScrollPosition();
  render(
    <>
      <Animated.View testID="top" style={{ opacity: position.topOpacity }} />
      <Animated.View testID="bottom" style={{ opacity: position.bottomOpacity }} />
    </>,
  );
  act(() => {
    position.visibleHeight.setValue(300);
    position.contentHeight.setValue(content);
    position.offset.setValue(offset);
  });
  const opacityOf = (edge: string) => Number(screen.getByTestId(edge).style.opacity);
  expect([opacityOf('top'), opacityOf('bottom')]).toEqual([top, bottom]);
});
