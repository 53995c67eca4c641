import type { Answer } from '../http/answers';
import type { ClinicRequest } from '../http/request';
import type { Account, Patient } from '../patients/types';
import { signedInAccount } from './tokens';

const personHref = (personId: string) => `/people/${personId}`;

function optionsOf(patient: Patient, request: ClinicRequest) {
  return Object.fromEntries(
    Object.entries(patient.options).map(([key, value]) => {
      const [, id] = /^CONTENT:(.+)$/.exec(key) ?? [];
      if (!id) return [key, value];
      const packageId = value.packageId ?? id.toLowerCase();
      return [key, { ...value, href: request.address('content', `/packages/${packageId}.json`) }];
    }),
  );
}

function embedded({ type, person, userName, patient }: Account, request: ClinicRequest) {
  const { carers, personId } = patient;
  const { logo, address, ...clinic } = patient.clinic;
  const clinicHref = `/clinics/${clinic.clinicId}`;
  const productsHref = `${personHref(personId)}/products`;

  const people = Object.fromEntries(carers.map((carer) => [personHref(carer.personId), carer]));
  const patientResource = {
    personId,
    name: patient.name,
    whenDischarged: patient.whenDischarged,
    links: [
      { rel: 'clinic', href: clinicHref },
      ...carers.map((carer) => ({ rel: 'carer', href: personHref(carer.personId) })),
      { rel: 'assigned-products', href: productsHref },
    ],
  };
  const signedIn = { ...people[personHref(person.personId)], ...person, email: userName };

  return {
    ...people,
    [personHref(personId)]: patientResource,
    [personHref(person.personId)]:
      type === 'PATIENT'
        ? { ...patientResource, ...signedIn }
        : { ...signedIn, links: [{ rel: 'cares-for', href: personHref(personId) }] },
    [clinicHref]: {
      ...clinic,
      address: { display: address },
      links: [{ rel: 'logo', href: request.address('content', `/logos/${logo}.png`) }],
    },
    [productsHref]: {
      products: patient.products.map((product) => ({
        ...product,
        logo: { href: request.address('content', `/logos/${product.id}.png`) },
      })),
      options: optionsOf(patient, request),
    },
  };
}

export function identityDocument(request: ClinicRequest): Answer {
  const account = signedInAccount(request);
  return {
    body: {
      type: account.type,
      links: [{ rel: 'person', href: personHref(account.person.personId) }],
      verifications: { oneSignal: { externalUserIdHash: `hash-of-${account.accountId}` } },
      embedded: embedded(account, request),
    },
  };
}
