import { boundClock } from '@ql/core/container';
import { ChronoUnit, ZonedDateTime } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import {
  describeDosagesAndRoutes,
  nameOfMedication,
  requiresQuantity,
} from '@ql/domain/medication';
import { alert, isConfirmed } from '@ql/platform/dialogs';
import { medicationActions, userMedicationSelector } from '@ql/state/medication';
import type { RootState } from '@ql/state/store';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useStore } from 'react-redux';

import { routing, useUnsaved, type Routes, type ScreenProps } from '../navigation';
import { styled } from '../theme';
import {
  AboveKeyboard,
  BasicText,
  ConfirmButton,
  ContentSubHeader,
  defaultLayoutAnimation,
  ScrollViewWithFade,
  SheetAfterLoss,
  useRequest,
} from '../widgets';
import { getCurrentUserMedication } from './events';
import {
  adhocConfirmation,
  createAdhocDose,
  createSchedule,
  initialForm,
  problemOf,
  scheduleConfirmation,
  type MedicationForm,
  type MedicationToRecord,
} from './form';
import {
  AdhocTimeField,
  DailyFields,
  FrequencyField,
  QuantityField,
  WeeklyStartField,
  WeeksField,
} from './form-fields';
import { ProductIcon } from './form-icon';

const texts = {
  add: { title: 'Add medication', doing: 'adding', submit: 'Confirm medication' },
  record: { title: 'Record medication', doing: 'recording', submit: 'Confirm medication' },
  amend: {
    title: 'Amend medication',
    doing: 'amending',
    submit: 'Amend medication schedule',
  },
};

const Page = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  gap: spacing.default,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: spacing.large,
}));

const Product = styled(View, { flexDirection: 'row', alignItems: 'center' }, (_, theme) => ({
  gap: theme.primitives.spacing.default,
}));

function medicationFrom(
  params: Routes['Medication_AddEditAdministration'],
  state: RootState,
): MedicationToRecord {
  if ('searchResultId' in params) {
    const { searchResultId: id, isExclusivelyAdhocAdministration } = params;
    const result = state.medication.medicationSearch?.results.find((found) => found.id === id);
    if (!result) throw new IllegalArgumentError(`Medication search result not found with ID ${id}`);
    return {
      purpose: isExclusivelyAdhocAdministration ? 'record' : 'add',
      product: result.medicinalProduct,
      name: result.name,
    };
  }
  const userMedication = userMedicationSelector(state);
  if ('scheduleId' in params) {
    const { scheduleId: id } = params;
    const amended = userMedication.find(({ schedule }) => schedule?.id === id);
    if (!amended) {
      throw new IllegalArgumentError(`User medication not found with Medication Schedule ID ${id}`);
    }
    const { product, schedule } = amended;
    return { purpose: 'amend', product, name: nameOfMedication(amended), schedule };
  }
  const { medicinalProductId: id } = params;
  const taken = userMedication.find(({ product }) => product.id === id);
  if (!taken) {
    throw new IllegalArgumentError(`User medication not found with Medicinal Product ID ${id}`);
  }
  return { purpose: 'record', product: taken.product, name: nameOfMedication(taken) };
}

/** Where the patient says how a medicine is taken, or that it was. */
export function MedicationAddEditAdministrationScreen({
  navigation,
  route: { params },
}: ScreenProps<'Medication_AddEditAdministration'>) {
  const store = useStore<RootState>();
  const recordDose = useRequest(medicationActions.recordAdhocAdministration);
  const startSchedule = useRequest(medicationActions.createSchedule);
  // A late answer of the search, or the end of the schedule, may take it out of the state.
  const [medication] = useState(() => medicationFrom(params, store.getState()));
  const { purpose, product, name, schedule: replaced } = medication;
  const { title, doing, submit } = texts[purpose];
  const [form, setForm] = useState(() => initialForm(medication, boundClock()));
  const [isStarted, setStarted] = useState(purpose !== 'add');
  const { frequency } = form;

  useEffect(() => navigation.setOptions({ title }), [navigation, title]);
  const leave = useUnsaved(isStarted, () =>
    isConfirmed('Confirm', `Are you sure you want to stop ${doing} this medication?`, {
      title: 'Ok',
    }),
  );
  const close = () =>
    leave(() =>
      'searchResultId' in params
        ? routing(navigation).returnTo(params.screenKeyToNavigateToAfterAddingNewMedication)
        : routing(navigation).navigate('Medication_List'),
    );

  function change(changed: Partial<MedicationForm>) {
    if ('frequency' in changed) {
      defaultLayoutAnimation();
      setStarted(true);
      setForm({ ...form, start: ZonedDateTime.now(boundClock()), weeks: '', ...changed });
    } else setForm({ ...form, ...changed });
  }

  async function submitDose() {
    const clock = boundClock();
    const administration = createAdhocDose(medication, form, clock);
    const text = adhocConfirmation(medication, form, clock);
    if (!(await isConfirmed('Confirm Medication', text, { title: 'Confirm' }))) return;
    if (await recordDose({ administration, name })) close();
  }

  async function submitSchedule() {
    const clock = boundClock();
    const now = ZonedDateTime.now(clock).truncatedTo(ChronoUnit.SECONDS);
    const schedule = createSchedule(medication, form, now);
    const question =
      purpose === 'amend'
        ? 'Confirm Scheduled Medication Amendment'
        : 'Confirm Scheduled Medication';
    const text = scheduleConfirmation(name, schedule, clock);
    if (!(await isConfirmed(question, text, { title: 'Confirm' }))) return;
    const end = replaced && { medicationScheduleId: replaced.id, ends: now };
    if (await startSchedule({ schedule, name, replaced: end })) close();
  }

  async function press() {
    const problem = problemOf(
      medication,
      form,
      boundClock(),
      getCurrentUserMedication(store.getState()),
    );
    if (problem) await alert(problem.title, problem.message);
    else if (frequency === 'ADHOC') await submitDose();
    else await submitSchedule();
  }

  const field = { medication, form, change };
  return (
    <AboveKeyboard>
      <ScrollViewWithFade keyboardShouldPersistTaps="handled">
        <Page>
          <Product>
            <ProductIcon product={product} />
            <View style={{ flex: 1 }}>
              <ContentSubHeader role="heading">{name}</ContentSubHeader>
              <BasicText>{describeDosagesAndRoutes(product)}</BasicText>
            </View>
          </Product>
          {purpose !== 'record' && <FrequencyField {...field} />}
          {frequency === 'NUMBER_OF_WEEKS' && <WeeksField {...field} />}
          {frequency && requiresQuantity(product) && <QuantityField {...field} />}
          {frequency === 'ADHOC' && <AdhocTimeField {...field} />}
          {frequency === 'DAILY' && <DailyFields {...field} />}
          {(frequency === 'WEEKLY' || frequency === 'NUMBER_OF_WEEKS') && (
            <WeeklyStartField {...field} />
          )}
          <ConfirmButton title={submit} onPress={() => void press()} />
          <SheetAfterLoss keys={form.times.map(String)} />
        </Page>
      </ScrollViewWithFade>
    </AboveKeyboard>
  );
}
