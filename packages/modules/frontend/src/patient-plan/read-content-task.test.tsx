import { phoneOfEachTest } from '@ql/application/testing';
import { ZonedDateTime } from '@ql/core/dates';
import { readContentTaskType } from '@ql/domain/programmes';
import { alert } from '@ql/platform/dialogs/memory';
import { contentActions } from '@ql/state/content';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { readContentTaskLook as look } from './read-content-task';
import { registerPatientTaskLook } from './registry';

registerPatientTaskLook(look);

const { phone } = phoneOfEachTest('everything@example.org');

test('an article is marked as done once it has arrived', async () => {
  const [library] = phone().state().content.packages.values();
  const contentLocation = { packageId: library?.id, id: 'article-sleep' };
  const task = { type: readContentTaskType, contentLocation };
  const patientTask = { id: 'task', displayName: '', whenCreated: ZonedDateTime.now(), task };
  phone().dispatch(contentActions.reset());
  render(
    <Provider store={phone().store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer>
          <look.SummaryItemComponent patientTask={patientTask} />
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
  const press = () => fireEvent.click(screen.getByText('Mark as done'));
  const titles = () => alert.shown.map(({ title }) => title);
  press();
  expect(titles()).toEqual(['The article has to arrive first']);

  act(() => phone().dispatch(contentActions.packagesLoaded(library ? [library] : [])));
  press();
  expect(titles()[1]).toBe("Let your clinic know that you've done this?");
});
