import { openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { boundClock, FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import {
  ConcentrationUnit,
  MassUnit,
  registerMeasurementType,
  type Quantity,
} from '@ql/domain/measurements';
import { StoredNotification } from '@ql/persistence/notifications';
import { appState } from '@ql/platform/app-state/memory';
import { availableChartSelector } from '@ql/state/charts';
import { measurementRecords, measuresActions } from '@ql/state/measurements';
import { authenticationActions } from '@ql/state/sign-in';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { createTheme, themePrimitives } from '../theme';
import { todayCardReducer, type TodayCardModel } from '../today';
import { measuresFrontendSaga, psa, weight } from '.';
import { measurementChartCategory } from './chart';
import { registerMeasurementLook } from './registry';

for (const { type, look } of [weight, psa]) {
  registerMeasurementType(type);
  registerMeasurementLook(type, look);
}

let clinic: Clinic;
beforeAll(async () => void (clinic = await startClinic()));
afterAll(() => clinic.stop());

async function openPhone(name: string, username: string) {
  const phone = await openTestPhone(clinic, name, { measures: { run: measuresFrontendSaga } });
  getGlobalContainer().bind(FRONTEND_TYPES.Theme, createTheme(themePrimitives));
  let cards: readonly TodayCardModel[] = [];
  const asked = new Set<string>();
  phone.store.injectReducer('todayCards', (slice, action) => {
    const next = todayCardReducer(slice, action);
    cards = next.current;
    for (const { body } of cards) asked.add(body);
    return next;
  });
  await phone.signIn(username);
  await phone.pass(1);
  return { phone, asked, texts: () => cards.map(({ body }) => body) };
}

const daysAgo = (days: number) => ZonedDateTime.now(boundClock()).minusDays(days);

async function record(
  phone: TestPhone,
  quantity: Quantity,
  { type } = weight,
  whenMeasured = daysAgo(0),
) {
  phone.dispatch(measuresActions.recordMeasurement.request({ type, quantity, whenMeasured }));
  await phone.pass(2);
}

const inGrams = (value: number) => ({ value, unit: MassUnit.GRAM });
const inPounds = (value: number) => ({ value, unit: MassUnit.POUND });
const inNanograms = (value: number) => ({
  value,
  unit: ConcentrationUnit.NANOGRAMS_PER_MILLILITRE,
});

test.each<[typeof weight, Quantity, string | undefined, string?]>([
  [weight, inGrams(6000), undefined, '6kg (6kg 000g)'],
  [weight, inGrams(75_300), undefined, '75.3kg (75kg 300g)'],
  [weight, inGrams(5999.99), 'must not be less than (6000)'],
  [weight, inGrams(399_000.01), 'must not exceed maximum (399000)'],
  [weight, inGrams(75_300.125), 'must not have more than (2) decimal places'],
  [weight, inPounds(160), undefined, '11st 6lb (160lb)'],
  [weight, inPounds(13.99), 'must not be less than (14)'],
  [weight, { value: 75, unit: MassUnit.KILOGRAM }, 'Response of unit kg is not an acceptable unit'],
  [psa, inNanograms(9999.99), undefined, '9999.99 ng/mL\nmeasured on\n9:05 am, 5 March\n\nAfter a'],
  [psa, inNanograms(10_000), 'must not exceed maximum (9999.99)'],
])('$0.look.name of $1.value $1.unit.displayName', ({ type, look }, quantity, refusal, text) => {
  const answer = () => type.question.respond(quantity);
  if (refusal) expect(answer).toThrow(refusal);
  else expect(answer().value).toBe(quantity);
  const when = ZonedDateTime.parse('2024-03-05T09:05Z');
  if (text) expect(look.summarise(quantity, when)).toContain(text);
});

test('measurements reach the clinic in their own units, and one chart in that of the latest', async () => {
  const { phone } = await openPhone('units', 'everything@example.org');
  await record(phone, inGrams(70_000), weight, daysAgo(1));
  await record(phone, inPounds(160));
  await record(phone, inNanograms(4.5), psa);
  const { records } = clinic.account('everything@example.org').patient;
  const received = Object.entries(records).filter(([path]) => path.includes('/measurements/'));
  expect(received.map(([, sent]) => sent)).toMatchObject([
    { type: 'WEIGHT', value: 70_000, unit: 'GRAM' },
    { type: 'WEIGHT', value: 160, unit: 'POUND' },
    { type: 'PROSTATE-SPECIFIC-ANTIGEN', value: 4.5, unit: 'NANOGRAMS_PER_MILLILITRE' },
  ]);
  const known = ({ state }: TestPhone) =>
    measurementRecords.listIn(state()).map(({ id, type, quantity, whenMeasured }) => ({
      id,
      type,
      quantity,
      when: whenMeasured.toString(),
    }));
  const before = known(phone);
  phone.end();

  const { phone: restarted, asked } = await openPhone('units', 'everything@example.org');
  expect(known(restarted)).toEqual(before);
  expect([...asked]).toEqual([]);
  const chart = availableChartSelector(restarted.state(), measurementChartCategory, 'WEIGHT');
  const texts = chart?.getPoints().map((point) => chart.getTooltip(point).split('\n')[0]);
  expect(texts).toEqual(['11st 0.3lb', '11st 6lb']);
  restarted.end();
});

test('a cancer clinic wants the weight every three days, others want it once', async () => {
  const { phone, texts } = await openPhone('followed', 'cancer@example.org');
  const asked = 'You should record your weight every 3 days.\nDo you want to do this now?';
  const reminders = () =>
    phone.database.objects(StoredNotification, { where: { type: 'Measure' } }).map(({ id }) => id);
  expect(texts()).toEqual([asked]);

  await record(phone, inGrams(75_300), weight, daysAgo(1));
  expect(texts()).toEqual([]);
  expect(reminders()).toEqual(['MEASUREMENT-TYPE::WEIGHT']);
  await record(phone, inGrams(80_000), weight, daysAgo(7));
  expect(texts()).toEqual([]);

  appState.moveTo('background');
  vi.setSystemTime(daysAgo(-2).toInstant().toEpochMilli());
  appState.moveTo('front');
  expect(texts()).toEqual([expect.stringContaining(`${asked}\nLatest: 75.3 kg on `)]);

  delete clinic.account('cancer@example.org').patient.options['MEASURE:WEIGHT'];
  phone.dispatch(authenticationActions.automaticLogin.request());
  await phone.pass(1);
  expect([texts(), reminders()]).toEqual([[], []]);
  phone.end();

  clinic.reset();
  const other = await openPhone('once', 'everything@example.org');
  expect(other.texts()).toEqual(['You should record your weight.\nDo you want to do this now?']);
  await record(other.phone, inPounds(160), weight, daysAgo(4));
  expect(other.texts()).toEqual([]);
  other.phone.end();
});
