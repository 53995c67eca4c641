import {
  answeredForm,
  Choice,
  createValidator,
  item,
  ManyChoicesMultipleChoiceQuestion,
  NumericQuestion,
  PlainTextQuestion,
  PointOnScaleQuestion,
  type AnyQuestion,
  type CustomQuestionResponseView,
} from '@ql/domain/questions';
import { alert } from '@ql/platform/dialogs/memory';
import { act, cleanup, createEvent, fireEvent, render, screen } from '@testing-library/react';
import { useState, type ComponentProps } from 'react';
import { afterEach, expect, test, vi } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { DefaultCompletableInlineQuestionsView } from './form';
import { PlainTextQuestionAsSelectWithOtherView } from './texts-with-other';
import { NumericQuestionResponseView } from './typed-answers';

afterEach(cleanup);

type Form = ComponentProps<typeof DefaultCompletableInlineQuestionsView>;

function show(questions: readonly AnyQuestion[], inputs: Partial<Form> = {}) {
  const form = answeredForm(questions.map((question) => item(question)));
  const isValid = vi.spyOn(form.questionResponsesValidator, 'isValid');
  const onComplete = vi.fn<Form['onComplete']>();
  render(
    <ThemeContext value={createTheme(themePrimitives)}>
      <DefaultCompletableInlineQuestionsView
        {...form}
        completeButtonLabel="Record"
        onComplete={onComplete}
        {...inputs}
      />
    </ThemeContext>,
  );
  return {
    onComplete,
    complete: () => fireEvent.click(screen.getByRole('button', { name: 'Record' })),
    answers: () => [...(isValid.mock.lastCall?.[0].values() ?? [])].map(({ value }) => value),
  };
}

test('an answer draws its own question again, and no other', () => {
  const questions = Array.from(
    { length: 30 },
    (_, place) => new NumericQuestion(`Q${place}`, `Question ${place}`, 0),
  );
  const drawn: string[] = [];
  const viewOf =
    (name: string): CustomQuestionResponseView =>
    ({ respond }) => {
      drawn.push(name);
      return <button onClick={() => respond(7)}>{name}</button>;
    };
  const customViews = new Map(
    questions.map(({ identifier }) => [identifier, viewOf(identifier)] as const),
  );
  show(questions, { questionResponseCustomisations: { customViews } });
  drawn.length = 0;
  fireEvent.click(screen.getByText('Q12'));
  expect(drawn).toEqual(['Q12']);
});

test('says what is missing, and completes once until the caller gives the button back', () => {
  const days = ['Mo', 'Tu', 'We'].map((day) => new Choice(day, day));
  const { onComplete, complete, answers } = show([
    new ManyChoicesMultipleChoiceQuestion('Days', 'Which <b>days</b>?', days),
  ]);
  complete();
  expect(alert.shown.at(-1)).toMatchObject({
    title: 'Incomplete',
    message: 'Question 1 was not answered.',
  });

  expect(screen.getByRole('group', { name: 'Which days?' })).toBeTruthy();
  // "Mo" by a trembling hand, "Tu" by one that changes its mind.
  for (const [day, timeStamp] of [
    ['We', 100],
    ['Mo', 600],
    ['Mo', 900],
    ['Tu', 1500],
    ['Tu', 2000],
  ] as const) {
    const box = screen.getByRole('checkbox', { name: day });
    const click = createEvent.click(box);
    fireEvent(box, Object.defineProperty(click, 'timeStamp', { value: timeStamp }));
  }
  expect(answers()).toEqual([['Mo', 'We']]);
  complete();
  complete();
  expect(onComplete).toHaveBeenCalledOnce();
  act(() => onComplete.mock.lastCall?.[1]());
  complete();
  expect(onComplete).toHaveBeenCalledTimes(2);
});

test('nothing is stored while a field holds what is no answer', async () => {
  const OnceShown = (inputs: ComponentProps<typeof NumericQuestionResponseView>) => {
    const [isShown, setShown] = useState(true);
    if (!isShown) return null;
    return (
      <>
        <NumericQuestionResponseView {...inputs} />
        <button onClick={() => setShown(false)}>Hide</button>
      </>
    );
  };
  const { onComplete, complete } = show(
    [
      new NumericQuestion('Glucose', 'Blood <b>glucose</b>', 1, 0, 49),
      new NumericQuestion('Insulin', 'Insulin', 1),
    ],
    {
      questionResponsesValidator: createValidator(() => new Map()),
      questionResponseCustomisations: { customViews: new Map([['Insulin', OnceShown]]) },
    },
  );
  const glucose = screen.getByRole<HTMLInputElement>('textbox', { name: 'Blood glucose' });
  const insulin = screen.getByRole('textbox', { name: 'Insulin' });
  fireEvent.change(insulin, { target: { value: '5,4' } });
  fireEvent.change(glucose, { target: { value: '540' } });
  insulin.focus();
  complete();
  expect(alert.shown.at(-1)).toMatchObject({
    title: 'Incomplete',
    message: 'Blood glucose\nPlease enter a maximum of 49',
  });
  await act(async () => alert.shown.at(-1)?.press());
  expect(document.activeElement).toBe(glucose);
  expect(glucose.value).toBe('540');

  fireEvent.change(glucose, { target: { value: '' } });
  complete();
  expect(alert.shown.at(-1)?.message).toBe('Insulin\nPlease enter a number');
  expect(onComplete).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Hide'));
  complete();
  expect(onComplete).toHaveBeenCalledOnce();
});

test('a scale is answered by a mere touch, by a slide as a whole, and by each key', () => {
  const { answers } = show([new PointOnScaleQuestion('Pain', 'Pain', 0, 1, 0.1)]);
  const slider = screen.getByRole<HTMLInputElement>('slider', { name: 'Pain' });

  fireEvent.pointerDown(slider);
  fireEvent.pointerUp(slider);
  expect(answers()).toEqual([0]);

  fireEvent.pointerDown(slider);
  fireEvent.change(slider, { target: { value: '0.5' } });
  expect(slider.getAttribute('aria-valuetext')).toBe('0.5');
  expect(answers()).toEqual([0]);
  fireEvent.pointerUp(slider);
  expect(answers()).toEqual([0.5]);

  // A phone reports what is a hair beside the choice.
  fireEvent.change(slider, { target: { value: String(3 * 0.1) } });
  expect(answers()).toEqual([0.3]);
});

test('"Someone else..." without a name is no answer', () => {
  const customViews = new Map([
    [
      'Who',
      (inputs: Omit<ComponentProps<typeof PlainTextQuestionAsSelectWithOtherView>, 'options'>) => (
        <PlainTextQuestionAsSelectWithOtherView
          {...inputs}
          options={['Ann', 'Bo']}
          initialResponse="Ann"
          otherLabel="Someone else..."
        />
      ),
    ],
  ]);
  const { answers } = show([new PlainTextQuestion('Who', 'Who was it?', 50)], {
    questionResponseCustomisations: { customViews },
  });
  const choose = (label: string) => {
    const list = screen.getByRole<HTMLSelectElement>('combobox', { name: 'Who was it?' });
    const place = [...list.options].findIndex(({ text }) => text === label);
    fireEvent.change(list, { target: { value: String(place) } });
  };
  const write = (text: string) =>
    fireEvent.change(screen.getByRole('textbox', { name: 'Who was it?' }), {
      target: { value: text },
    });

  expect(answers()).toEqual(['Ann']);
  choose('Someone else...');
  expect(answers()).toEqual([]);
  write(' Cy');
  expect(answers()).toEqual(['Cy']);
  write('  ');
  expect(answers()).toEqual([]);
  choose('Bo');
  expect(answers()).toEqual(['Bo']);
});
