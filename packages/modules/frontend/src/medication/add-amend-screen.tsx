import { boundClock } from '@ql/core/container';
import { ChronoUnit, ZonedDateTime } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import {
  describeDosagesAndRoutes,
  nameOfMedication,
  requiresQuantity,
  type Administration,
  type MedicationSchedule,
} from '@ql/domain/medication';
import { alert, isConfirmed } from '@ql/platform/dialogs';
import { medicationActions, userMedicationSelector } from '@ql/state/medication';
import type { RootState } from '@ql/state/store';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';

import { useHeldRemoval, routing, type Routes } from '../navigation';
import type { ScreenProps } from '../shell/screen-table';
import { styled } from '../theme';
import {
  AboveKeyboard,
  BasicText,
  ConfirmButton,
  ContentSubHeader,
  defaultLayoutAnimation,
  ScrollViewWithFade,
} from '../widgets';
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

export const MedicationAddEditAdministrationScreenDefaultTitle = 'Add Medication';

type Inputs = ScreenProps<'Medication_AddEditAdministration'>;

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

interface AddAmendScreenInputs extends Pick<Inputs, 'navigation'> {
  readonly medication: MedicationToRecord;
  readonly recordDose: (administration: Administration) => void;
  /** Replaces the schedule of the medication, if it has one. */
  readonly startSchedule: (schedule: MedicationSchedule, now: ZonedDateTime) => void;
  /** Leads back to where the patient came from. */
  readonly onDone: () => void;
}

/** Where the patient says how a medicine is taken, or that it was. */
export function MedicationAddEditAdministrationScreen({
  navigation,
  medication,
  recordDose,
  startSchedule,
  onDone,
}: AddAmendScreenInputs) {
  const { purpose, product, name } = medication;
  const { title, doing, submit } = texts[purpose];
  const [form, setForm] = useState(() => initialForm(medication, boundClock()));
  const [isStarted, setStarted] = useState(purpose !== 'add');
  const [isDone, setDone] = useState(false);
  const { frequency } = form;

  useEffect(() => navigation.setOptions({ title }), [navigation, title]);
  useHeldRemoval(isStarted && !isDone, () =>
    isConfirmed('Confirm', `Are you sure you want to stop ${doing} this medication?`, {
      title: 'Ok',
    }),
  );
  // Only once the guard is off may the screen go.
  const leave = useEffectEvent(onDone);
  useEffect(() => {
    if (isDone) leave();
  }, [isDone]);

  function change(changed: Partial<MedicationForm>) {
    if ('frequency' in changed) {
      defaultLayoutAnimation();
      setStarted(true);
      setForm({ ...form, start: ZonedDateTime.now(boundClock()), weeks: '', ...changed });
    } else setForm({ ...form, ...changed });
  }

  async function submitDose() {
    const clock = boundClock();
    const dose = createAdhocDose(medication, form, clock);
    const text = adhocConfirmation(medication, form, clock);
    if (!(await isConfirmed('Confirm Medication', text, { title: 'Confirm' }))) return;
    recordDose(dose);
    setDone(true);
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
    startSchedule(schedule, now);
    setDone(true);
  }

  async function press() {
    const problem = problemOf(medication, form, boundClock());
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
        </Page>
      </ScrollViewWithFade>
    </AboveKeyboard>
  );
}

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

export function ConnectedMedicationAddEditAdministrationScreen({ navigation, route }: Inputs) {
  const { params } = route;
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  // A late answer of the search, or the end of the schedule, may take it out of the state.
  const [medication] = useState(() => medicationFrom(params, store.getState()));
  const { name, schedule: replaced } = medication;
  return (
    <MedicationAddEditAdministrationScreen
      navigation={navigation}
      medication={medication}
      recordDose={(administration) =>
        dispatch(medicationActions.recordAdhocAdministration.request({ administration, name }))
      }
      startSchedule={(schedule, now) => {
        if (replaced) {
          const ended = { medicationScheduleId: replaced.id, ends: now };
          dispatch(medicationActions.finishSchedule.request(ended));
        }
        dispatch(medicationActions.createSchedule.request({ schedule, name }));
      }}
      onDone={() =>
        'searchResultId' in params
          ? routing(navigation).returnTo(params.screenKeyToNavigateToAfterAddingNewMedication)
          : routing(navigation).navigate('Medication_List')
      }
    />
  );
}
