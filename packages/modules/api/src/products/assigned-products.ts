import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import type {
  AssignedProduct,
  ContentProductOption,
  MessagingProductOption,
  ProductOptions,
  ProgrammeProductOption,
} from '@ql/domain/products';
import * as v from 'valibot';

import {
  getMandatoryValueFromJson,
  getOptionalValueFromJson,
  record,
  type JsonRecord,
} from '../requests';

const messagingOptions: ReadonlyMap<string, MessagingProductOption> = new Map([
  ['ONE-WAY', 'UnidirectionalClinicToPatientOnly'],
  ['TWO-WAY', 'Bidirectional'],
  ['TWO-WAY-WITH-PATIENT-ATTACHMENTS', 'BidirectionalAllowingPatientFileAttachmentUploads'],
  ['NONE', 'Disabled'],
]);

/** What follows the prefix in each key that has it. */
const valuesOf = (options: JsonRecord, prefix: string) =>
  Object.keys(options)
    .filter((key) => key.startsWith(`${prefix}:`))
    .map((key) => key.slice(prefix.length + 1));

function readMessaging(options: JsonRecord): MessagingProductOption {
  const [first = 'Disabled'] = valuesOf(options, 'MESSAGE').map((name) => {
    const option = messagingOptions.get(name);
    if (!option) {
      reportError(
        new IllegalStateError(`Unrecognised messaging product option: [MESSAGE:${name}]`),
      );
    }
    return option ?? 'Disabled';
  });
  return first;
}

function readContent(
  options: JsonRecord,
  platformIdentifier: string,
): readonly ContentProductOption[] {
  return valuesOf(options, 'CONTENT').flatMap((id) => {
    const json = options[`CONTENT:${id}`];
    const apps = getOptionalValueFromJson({ json, path: 'apps', kind: v.array(v.unknown()) });
    if (apps && !apps.includes(`APP:${platformIdentifier}`)) return [];
    const packageId = getOptionalValueFromJson({ json, path: 'packageId', kind: v.string() });
    const resourceLocation = getOptionalValueFromJson({ json, path: 'href', kind: v.string() });
    return [
      {
        id,
        packageId: packageId || id.toLowerCase(),
        resourceLocation: resourceLocation ?? '',
      },
    ];
  });
}

// Programmes come with the application; their version and address on the platform don't matter.
const programme = (id: string): ProgrammeProductOption => ({ id, version: 0, href: '' });

function readOptions(options: JsonRecord, platformIdentifier: string): ProductOptions {
  const has = (key: string) => Object.hasOwn(options, key);
  return {
    assessments: valuesOf(options, 'ASSESSMENT'),
    content: readContent(options, platformIdentifier),
    diaries: valuesOf(options, 'DIARY'),
    trackingDiaries: valuesOf(options, 'TRACKING-DIARY'),
    episodes: valuesOf(options, 'EPISODE'),
    exercises: valuesOf(options, 'EXERCISE'),
    goals: has('GOAL:PATIENT-ONLY'),
    involuntaryEvents: valuesOf(options, 'INVOLUNTARY-EVENT'),
    measures: valuesOf(options, 'MEASURE'),
    medication: has('MEDICATION:DMD'),
    messaging: readMessaging(options),
    programmes: valuesOf(options, 'PROGRAMME').map(programme),
    appsWithAccessTo: valuesOf(options, 'APP'),
    qlra: {
      gripStrengthMeasurement: has('QLRA:GRIP-STRENGTH-MEASUREMENT'),
      thermalImage: has('QLRA:THERMAL-IMAGE'),
    },
    pelvicDuradu: { transanalIrrigation: has('PELVIC-DURADU:TRANSANAL-IRRIGATION') },
    mentalDuradu: { cbtSymptomTrackers: has('MENTAL-DURADU:CBT-SYMPTOM-TRACKERS') },
    carers: has('CARERS:CONFIGURED'),
  };
}

const readProduct = (json: unknown): AssignedProduct => ({
  id: getMandatoryValueFromJson({ json, path: 'id', kind: v.string() }),
  name: getMandatoryValueFromJson({ json, path: 'name', kind: v.string() }),
  // No screen shows it: a product without one must not keep anybody from signing in.
  logo: getOptionalValueFromJson({ json, path: 'logo.href', kind: v.string() }) ?? '',
  hidden: getOptionalValueFromJson({ json, path: 'hidden', kind: v.boolean() }) ?? false,
});

const INTRODUCTION_PRODUCT = 'bh';
const INTRODUCTION_PROGRAMME = 'BRENHAW-INTRODUCTION';

export function readAssignedProducts(json: JsonRecord, platformIdentifier: string) {
  const assignedProducts = getMandatoryValueFromJson({
    json,
    path: '$.products',
    kind: v.array(v.unknown()),
  }).map(readProduct);
  const options = readOptions(
    getMandatoryValueFromJson({ json, path: '$.options', kind: record }),
    platformIdentifier,
  );
  const needsIntroduction =
    assignedProducts.some(({ id }) => id === INTRODUCTION_PRODUCT) &&
    !options.programmes.some(({ id }) => id === INTRODUCTION_PROGRAMME);
  const programmes = needsIntroduction
    ? [...options.programmes, programme(INTRODUCTION_PROGRAMME)]
    : options.programmes;
  return { assignedProducts, options: { ...options, programmes } };
}
