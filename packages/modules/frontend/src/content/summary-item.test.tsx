import { openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { contentActions } from '@ql/state/content';
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { ContentSummaryItem } from '.';

let clinic: Clinic;
let phone: TestPhone;

beforeAll(async () => {
  clinic = await startClinic();
  clinic.packageVersions['sample-library'] = 2;
  phone = await openTestPhone(clinic, 'summary-items');
  await phone.signIn('everything@example.org');
});

afterEach(cleanup);

afterAll(async () => {
  phone.end();
  await clinic.stop();
});

async function show(id: string, packageId = 'sample-library') {
  const { container } = render(
    <Provider store={phone.store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer>
          <ContentSummaryItem
            location={{ packageId, id }}
            fallbackTitle={{ title: 'Once there' }}
            bookmarkContext="bookmarks-list"
            displayPackageNameIfNecessary
            hideIfPackageNotFound
          />
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
  await act(phone.settle);
  return container;
}

async function press(label: string) {
  fireEvent.click(screen.getByLabelText(label));
  await act(phone.settle);
}

test.each([
  ['article-sleep', 'Living wellRest and sleepSmall habits for the evening'],
  ['collection-everyday', 'Living wellEveryday lifeSleep, rest and movement3 articles'],
  ['link-exercises', 'ExercisesDecline press ups'],
  ['link-nowhere', ''],
  ['gone', 'Living wellOnce thereArticle no longer available'],
])('%s shows "%s"', async (id, text) => {
  expect((await show(id)).textContent).toBe(text);
});

test('a bookmark that was taken away by mistake comes back in its old place', async () => {
  await show('article-sleep');
  await press('add bookmark, Rest and sleep');
  const [before] = phone.state().content.bookmarks;
  await act(() => phone.pass(60));
  await press('remove bookmark, Rest and sleep');
  expect(phone.state().content.bookmarks).toEqual([]);
  await press('add bookmark, Rest and sleep');
  expect(phone.state().content.bookmarks).toEqual([before]);
});

test('an update that fails takes nothing away; a first download can be tried again', async () => {
  async function failToDownload() {
    clinic.faults.push({ path: '*package.zip', times: 1, status: 500 });
    const { assignedProductOptions } = phone.state().common;
    phone.dispatch(contentActions.downloadPackages(assignedProductOptions?.content ?? []));
    await phone.settle();
  }
  await failToDownload();
  expect((await show('article-sleep')).textContent).toContain('Rest and sleep');
  cleanup();

  phone.dispatch(contentActions.reset());
  await failToDownload();
  const container = await show('article-sleep');
  expect(container.textContent).toContain('There was a problem downloading this article.');
  await press('try again');
  expect(container.textContent).toContain('Rest and sleep');
});
