import { answerQuestionnaire, openTestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { createEnum } from '@ql/core/enumerations';
import {
  defineAssessment,
  registerAssessmentType,
  registerAssessmentTypeSerialisationConfig,
} from '@ql/domain/assessments';
import { Answer, choice } from '@ql/domain/questions';
import { alert } from '@ql/platform/dialogs/memory';
import { assessmentActions } from '@ql/state/assessments';
import { createNavigationContainerRef } from '@react-navigation/native';
import { afterAll, beforeAll, expect, test } from 'vitest';

import type { Routes } from '../navigation';
import { todayCardReducer, type TodayCardModel } from '../today';
import { createAssessmentsFrontendSaga } from '.';

const YesOrNo = createEnum('YesOrNo', { YES: new Answer('Yes', 'Y'), NO: new Answer('No', 'N') });

function define(key: string, name: string) {
  const { type, serialisationConfig } = defineAssessment({
    key,
    name,
    description: '',
    shouldBeCompletedAtLeastOnce: true,
    items: () => [choice('Well', 'WELL', 'Are you well?', YesOrNo)],
    storedEnums: { YesOrNo },
  });
  registerAssessmentType(type);
  registerAssessmentTypeSerialisationConfig(type, serialisationConfig);
  return type;
}

let clinic: Clinic;
beforeAll(async () => void (clinic = await startClinic()));
afterAll(() => clinic.stop());

async function openPhone() {
  const phone = await openTestPhone(clinic, 'cards', {
    assessments: { create: createAssessmentsFrontendSaga },
  });
  // The questionnaire counts as open already.
  const current = Object.assign(createNavigationContainerRef<Routes>(), {
    isReady: () => true,
    getCurrentRoute: () => ({ key: '', name: 'Assessments_TakeAssessment' as const }),
  });
  getGlobalContainer().rebind(FRONTEND_TYPES.NavigationContainerRef, { current });
  let cards: readonly TodayCardModel[] = [];
  phone.store.injectReducer('todayCards', (slice, action) => {
    const next = todayCardReducer(slice, action);
    cards = next.current;
    return next;
  });
  await phone.signIn('lars@example.org');
  return { phone, cards: () => cards };
}

test('a questionnaire invites until it has been finished once, also after a restart', async () => {
  const type = define('LARS-SCORE', 'First');
  const { phone, cards } = await openPhone();
  expect(cards()).toMatchObject([{ title: '<b>First</b>' }]);
  cards()[0]?.buttons?.at(-1)?.action();
  expect(phone.state().assessments.inProgress).toBeDefined();

  phone.dispatch(assessmentActions.start.request({ assessmentType: define('OTHER', 'Other') }));
  expect(alert.shown.at(-1)).toMatchObject({
    title: 'Other questionnaire',
    message: expect.stringContaining("You're already completing a First questionnaire."),
  });

  answerQuestionnaire(phone, type);
  expect(cards()).toEqual([]);
  phone.end();

  const restarted = await openPhone();
  expect(restarted.cards()).toEqual([]);
  restarted.phone.end();
});
