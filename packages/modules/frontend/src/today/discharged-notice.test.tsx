import { phoneOfEachTest } from '@ql/application/testing';
import { ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { Patient } from '@ql/domain/people';
import { userActions, userSelector } from '@ql/state/user';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { LayoutAnimation } from 'react-native';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { DischargedNotice } from './discharged-notice';

const { phone } = phoneOfEachTest('discharged@example.org');

test('a patient who is discharged once more is told again', () => {
  vi.spyOn(LayoutAnimation, 'configureNext').mockImplementation((_, onEnd) => onEnd?.());
  render(
    <Provider store={phone().store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <DischargedNotice allowDismissal />
      </ThemeContext>
    </Provider>,
  );
  fireEvent.click(screen.getByText('You have been discharged'));
  fireEvent.click(screen.getByText('I understand'));
  expect(screen.queryByText('You have been discharged')).toBeNull();

  const user = throwIfUndefined(userSelector(phone().state()) ?? undefined);
  const { identity, clinic } = user.patient;
  const patient = new Patient(identity, clinic, ZonedDateTime.now());
  const discharged = user.with({ patient, acknowledgements: {} });
  act(() => phone().dispatch(userActions.setUser(discharged)));
  screen.getByText('You have been discharged');
});
