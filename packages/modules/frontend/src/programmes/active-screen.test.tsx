import { phoneOfEachTest } from '@ql/application/testing';
import { ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import type { ProgrammePart, ProgrammePlan, ProgrammeTask } from '@ql/domain/programmes';
import { programmesActions } from '@ql/state/programmes';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';

import type { Routes } from '../navigation';
import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { ActiveProgrammeScreen } from './active-screen';
import { registerProgrammeTaskLook } from './registry';
import { readContentProgrammeTaskLook } from './task-types';

registerProgrammeTaskLook(readContentProgrammeTaskLook);

const { phone } = phoneOfEachTest('everything@example.org');
afterEach(cleanup);

/** The parts whose cards were drawn. */
let drawn: string[] = [];

const partOf = (number: number): ProgrammePart => ({
  id: `part-${number}`,
  get name() {
    drawn.push(this.id);
    return `Part ${number}`;
  },
  progressLabel: `Step ${number}`,
  tasks: [1, 2, 3, 4, 5, 6].map((place) => ({
    id: `task-${number}-${place}`,
    name: `Task ${number}.${place}`,
    canBeSkipped: true,
    task: { type: 'read-content', contentLocation: { packageId: 'package', id: 'article' } },
  })),
});

/** As large as any. */
const plan: ProgrammePlan = {
  id: 'PLAN',
  name: 'Plan',
  strapline: 'Strapline',
  content: { leadImage: { blurHash: 'L~MG@fsooLoL~Ba|fQfkV[WCWVay', source: [] }, summary: '' },
  shouldBeCompletedAtLeastOnce: false,
  parts: Array.from({ length: 13 }, (_, index) => partOf(index + 1)),
};

const { Navigator, Screen } = createNativeStackNavigator<Routes>();

function show() {
  phone().dispatch(programmesActions.start.request(plan));
  const { id } = throwIfUndefined(phone().state().programmes.started[0]);
  render(
    <Provider store={phone().store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer>
          <Navigator>
            <Screen
              name="Programmes_ViewActive"
              component={ActiveProgrammeScreen}
              initialParams={{ id }}
            />
          </Navigator>
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
}

async function drawnBy(change: () => void) {
  drawn = [];
  await act(async () => change());
  return [...new Set(drawn)];
}

const press = (name: string) => () => fireEvent.click(screen.getByText(name));

/** As the state hears of it: storing it would read the names as well. */
function complete(task: ProgrammeTask | undefined) {
  const programmeId = throwIfUndefined(phone().state().programmes.started[0]).id;
  const completedTask = { id: 'record', task: throwIfUndefined(task), when: ZonedDateTime.now() };
  return () =>
    phone().dispatch(programmesActions.completeTask.success({ programmeId, completedTask }));
}

test('of a long programme only those cards are drawn again that have changed', async () => {
  show();
  await drawnBy(press("see what's coming up"));
  expect(await drawnBy(press('Part 7'))).toEqual([]);
  const [first] = plan.parts;
  for (const task of first?.tasks.slice(0, -1) ?? []) {
    expect(await drawnBy(complete(task))).toEqual(['part-1']);
  }
  expect(await drawnBy(complete(first?.tasks.at(-1)))).toEqual(['part-1', 'part-2']);
});

test('a silent login brings the programme anew, and neither moves the page nor closes a task', async () => {
  show();
  const [first] = plan.parts;
  await act(async () => complete(first?.tasks[0])());
  await act(() => phone().pass(1));
  await act(async () => press('show more')());
  await act(async () => press('Task 1.4')());
  const buttons = () => screen.getAllByRole('button', { name: /^Read now/ }).length;
  expect(buttons()).toBe(2);

  const scroll = vi.spyOn(HTMLElement.prototype, 'scroll');
  const { started } = phone().state().programmes;
  const anew = started.map((programme) => ({ ...programme, plan: structuredClone(plan) }));
  await act(async () => phone().dispatch(programmesActions.load.success(anew)));
  await act(() => phone().pass(1));
  expect(buttons()).toBe(2);
  expect(scroll).not.toHaveBeenCalled();
  await act(async () => complete(first?.tasks[1])());
  await act(() => phone().pass(1));
  expect(buttons()).toBe(1);
  expect(scroll).toHaveBeenCalled();
});
