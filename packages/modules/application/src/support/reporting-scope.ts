import { NotImplementedError } from '@ql/core/errors';
import { reportError, SENTRY_CUSTOM_PROPERTY_NAMES } from '@ql/core/reporting';
import type { Clinic, User } from '@ql/domain/people';
import { reporting } from '@ql/platform/reporting';
import { appInfoActions } from '@ql/state/app-info';
import { assignmentChanged } from '@ql/state/products';
import { userActions } from '@ql/state/user';
import { takeEvery, takeLatest } from 'typed-redux-saga';

import { getDeviceSecurityStatus } from './device-security';

const { tags, user: userFields, contexts } = SENTRY_CUSTOM_PROPERTY_NAMES;

/** Nothing for somebody who is neither the patient nor one of the patient's carers. */
export function createAnalyticsUserType(user: User): 'PATIENT' | 'CARER' | undefined {
  if (user.isPatient) return 'PATIENT';
  return user.isCarer ? 'CARER' : undefined;
}

interface Who {
  readonly clinic: Clinic;
  readonly type: string | undefined;
}

function setTags({ clinic, type }: Partial<Who>) {
  reporting.setTag(tags.CLINIC_ID, clinic?.id);
  reporting.setTag(tags.CLINIC_NAME, clinic?.name);
  reporting.setTag(tags.CLINIC_DOMAIN, clinic?.domain);
  reporting.setTag(tags.USER_TYPE, type);
}

function tellWho(user: User) {
  const { clinic } = user.patient;
  const type = createAnalyticsUserType(user);
  if (!type) reportError(new NotImplementedError('Unhandled user type'));
  reporting.setUser({
    id: user.identity.personId,
    [userFields.CLINIC_ID]: clinic.id,
    [userFields.CLINIC_NAME]: clinic.name,
    [userFields.CLINIC_DOMAIN]: clinic.domain,
    ...(type && { [userFields.TYPE]: type }),
  });
  setTags({ clinic, type });
}

const { name: patientInfo, PRODUCTS } = contexts.PATIENT_INFO;

/** Keeps what all later reports carry up to date. */
export function* followReportingScope() {
  yield* takeLatest(userActions.setUser, function* ({ payload: user }) {
    tellWho(user);
  });
  yield* takeLatest(userActions.clearUser, function* () {
    reporting.setUser(undefined);
    setTags({});
    reporting.setContext(patientInfo, undefined);
  });
  yield* takeEvery(appInfoActions.refresh.success, function* ({ payload: { device } }) {
    reporting.setTag(tags.DEVICE_SECURITY_STATUS, getDeviceSecurityStatus(device.security));
  });
  yield* takeLatest(assignmentChanged, function* ({ payload }) {
    const products = payload.assignedProducts.map(({ id }) => id).toSorted();
    reporting.setContext(patientInfo, { [PRODUCTS]: products });
  });
}
