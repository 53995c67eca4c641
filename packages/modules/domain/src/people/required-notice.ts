import type { AssignedProduct } from '../products';
import type { User } from './user';

const SAFETY_NOTICE_DOMAINS = ['CANCER', 'BRELL_RESEARCH'];
const SELF_MANAGEMENT_PRODUCT_ID = 'ql-cv-lcsm';

export type RequiredNotice = 'safety' | 'selfManagement';

/** The notice that must be acknowledged before the application may be used. */
export function requiredNotice(
  user: User,
  products: readonly AssignedProduct[],
): RequiredNotice | undefined {
  if (SAFETY_NOTICE_DOMAINS.includes(user.patient.clinic.domain)) return 'safety';
  const selfManaging = products.some(({ id }) => id === SELF_MANAGEMENT_PRODUCT_ID);
  return selfManaging ? 'selfManagement' : undefined;
}
