import { getBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { connectionChange } from '@ql/state/network';
import { createReduxStore } from '@ql/state/store';
import { NavigationContainer } from '@react-navigation/native';
import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../../theme';
import { Page } from './page';
import { readPage } from './read-page';

const container = new Container();
container.bind(COMMON_TYPES.BuildConfiguration, getBuildConfiguration());
setGlobalContainer(container);

const store = createReduxStore();
store.dispatch(connectionChange(true));

/** Words, and in brackets what has a role. */
function outline(node: Node): string {
  if (node instanceof HTMLElement && getComputedStyle(node).display === 'none') return '';
  const inner = Array.from(node.childNodes, outline).join('');
  if (!(node instanceof HTMLElement))
    return node.nodeName === 'svg' ? '' : (node.textContent ?? '');
  const role = node.getAttribute('role');
  const name = node.getAttribute('alt') ?? node.getAttribute('aria-label') ?? '';
  if (node instanceof HTMLImageElement) return name;
  return role ? `[${role}: ${name}${inner}]` : inner;
}

test.each([
  // White space counts once, also across tags, and not at the edges.
  ['<p> Rest \n<b> and </b> sleep<i> </i>well </p>', 'Rest and sleep well'],
  ['One<br> two <br/><br/> <b>three</b><br>', 'One\ntwo\n\nthree'],
  ['Read <a href="#x">this </a>now', 'Read [link: this]\u2060 now'],
  ['<pre>  as\n  written</pre>', '  as\n  written'],
  [
    '<ol start="3"> <li>One<ul><li>Within</li></ul></li> <li>Two</li></ol>',
    '[list: [listitem: 3.One[list: [listitem: •Within]]][listitem: 4.Two]]',
  ],
  ['<table><caption>Walks</caption><tr><th>Day</th><td>One</td></tr></table>', 'WalksDayOne'],
  ['<blockquote><p>One</p> <p>two</p></blockquote>', 'Onetwo'],
  ['<a href="content://p/a"><img src="a.png" alt="A bed"></a>', '[link: A bed]'],
  ['<a href="content://p/a"><img src="a.png"></a>', '[link: Open]'],
  ['<a>No address</a> and <a href="tel:1">one</a>', 'No address and [link: one\u202F]\u2060'],
  ['<articlebody><title>A &lt; B</title><subtitle>C</subtitle></articlebody>', '[heading: A < B]C'],
  [
    '<section><subtitle>D</subtitle><section-subheading>E</section-subheading></section>',
    '[heading: D][heading: E]',
  ],
  [
    '<section title="Open" expandable startsexpanded="true">Text</section>',
    '[heading: [button: Open]]Text',
  ],
  [
    '<section title="Closed" expandable startsexpanded="yes">Text</section>',
    '[heading: [button: Closed]]',
  ],
  ['<section title="" expandable>Text</section>', 'Text'],
  ['<suggest-goal-button sectionid="s"/>After', '[button: Add this goal now]After'],
  [
    '<section><youtube videoid="v" caption="A walk"/></section>',
    '[button: Tap to play video]A walk',
  ],
  ['<bunnynetvideo videoid="v" libraryid="l" caption="A walk"/>', '[progressbar: Loading]A walk'],
])('%s', (html, expected) => {
  const { container: shown } = render(
    <Provider store={store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer>
          <Page parts={readPage(html)} article={{ packageId: 'p', id: 'a' }} />
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
  expect(outline(shown)).toBe(expected);
});
