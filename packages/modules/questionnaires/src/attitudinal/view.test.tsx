import type { Assessment } from '@ql/domain/assessments';
import { createTheme, themePrimitives, ThemeContext } from '@ql/frontend/theme';
import { alert } from '@ql/platform/dialogs/memory';
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';

import { attitudinalAssessmentType } from '.';
import { AttitudinalAssessmentView } from './view';

const onComplete = vi.fn<() => void>();

function Questionnaire() {
  const [assessment, setAssessment] = useState<Assessment>(
    () => new attitudinalAssessmentType.assessment(),
  );
  const { questions, responses, questionResponsesValidator: validator } = assessment;
  return (
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <AttitudinalAssessmentView
          questions={questions}
          responses={responses}
          respond={(response) => setAssessment(assessment.withResponse(response))}
          removeResponse={(response) => setAssessment(assessment.withoutResponse(response))}
          isCompletable={validator.isValid(responses)}
          errors={validator.getErrors(responses)}
          onComplete={onComplete}
        />
      </ThemeContext>
    </SafeAreaInsetsContext>
  );
}

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const slideTo = (value: number) =>
  fireEvent.change(screen.getByRole('slider'), { target: { value } });

test('a word keeps its rating until "Done" confirms another one or "Clear" takes it away', () => {
  render(<Questionnaire />);
  press('Complete');
  expect(alert.shown.at(-1)?.message).toContain('Please choose at least one word.');

  press('fed up');
  press('Done');
  press('fed up');
  slideTo(7);
  press('Done');
  press('fed up, 7');
  press('Done');
  press('fed up, 7');
  slideTo(0);
  press('Done');
  press('Complete');
  expect(onComplete).toHaveBeenCalledOnce();

  press('fed up, 0');
  press('Clear');
  press('Done');
  press('fed up');
});
