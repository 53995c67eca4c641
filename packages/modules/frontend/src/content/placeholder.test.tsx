import { ContentPackageDownloadError } from '@ql/domain/content';
import { nothingAssigned } from '@ql/domain/products';
import { appInfoActions } from '@ql/state/app-info';
import { contentActions } from '@ql/state/content';
import { connectionChange } from '@ql/state/network';
import { commonActions } from '@ql/state/products';
import { createReduxStore } from '@ql/state/store';
import { NavigationContainer } from '@react-navigation/native';
import { cleanup, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Action } from 'redux';
import { afterEach, expect, test } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { ContentPlaceholder, NavHeaderBookmarkButton } from '.';

afterEach(cleanup);

const option = { id: '', packageId: 'p', resourceLocation: '' };
const assigned = commonActions.assignedProductsAndOptionsUpdated.success({
  assignedProducts: [],
  newProducts: [],
  options: { ...nothingAssigned, content: [option] },
});
const wanted = contentActions.downloadPackages([option]);
const failed = contentActions.packageDownloadFailure(
  new ContentPackageDownloadError('p', '', new Error('offline')),
);

test.each<[Action[], text: string]>([
  [[], 'No article found'],
  [[connectionChange(true), wanted], 'Downloading content'],
  [
    [wanted],
    'The article cannot be downloaded.Please check your internet connection and try again.',
  ],
  [[assigned, wanted, failed], 'Whoops... There was a problem downloading the article.Please'],
])('an article that is not there says why, and has no bookmark (%#)', (actions, text) => {
  const store = createReduxStore();
  store.dispatch(appInfoActions.toggleFeatureFlag('bookmarks'));
  for (const action of actions) store.dispatch(action);
  const { container, queryByRole } = render(
    <Provider store={store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer>
          <ContentPlaceholder subject="article" packageId="p" />
          <NavHeaderBookmarkButton location={{ packageId: 'p', id: 'a' }} context="article" />
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
  expect(container.textContent).toContain(text);
  expect(queryByRole('button', { name: /bookmark/ })).toBeNull();
});
